/*
 * Draws personal details as labelled text that can't be edited. The caller gives a person and a
 * grid of field names; each name picks its label from one table and its text from
 * getValueFromPersonalInfo, so masking and dashes for missing values are decided there. The
 * section is the same grid with a fixed set of rows.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {TextWithLabel} from '../../ui/text/TextWithLabel';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {getValueFromPersonalInfo, type ShownField} from './personalInformation';
import type {PersonalInformation} from './singpassApi';

/**
 * PersonalInfoRows looks labels up by ShownField, so a field added to that type needs an entry
 * here as well.
 */
const labels = {
  userName: 'PrimaryInformationScreen.Global-InputLabel-Name',
  nric: 'PrimaryInformationScreen.Global-InputLabel-NRICorFIN',
  dateOfBirth: 'PrimaryInformationScreen.Global-InputLabel-DOB',
  gender: 'PrimaryInformationScreen.Global-InputLabel-Sex',
  ethnicity: 'PrimaryInformationScreen.Global-InputLabel-Race',
  unitNo: 'PrimaryInformationScreen.Global-InputLabel-UnitNumber',
  postalCode: 'PrimaryInformationScreen.Global-InputLabel-Postal-Code',
  address: 'PrimaryInformationScreen.Global-InputLabel-Address',
  email: 'PrimaryInformationScreen.Global-InputLabel-Title-Email',
  mobileNumber: 'PrimaryInformationScreen.Global-InputLabel-Mobile-Number',
  maritalStatus: 'PrimaryInformationScreen.Global-InputLabel-MaritalStatus',
} as const;

interface PersonalInfoRowsProps {
  personalInfo: PersonalInformation | null | undefined;
  /** Fields of one row stand side by side. */
  rows: ShownField[][];
}

/**
 * A row's key is its joined names, such as "nric,dateOfBirth", so two rows must not hold the same
 * list. Without a person the labels still appear, each with a dash.
 */
export function PersonalInfoRows({personalInfo, rows}: PersonalInfoRowsProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  return (
    <View>
      {rows.map(fields => (
        <View key={fields.join()} style={styles.row}>
          {fields.map(field => (
            <TextWithLabel
              key={field}
              label={t(labels[field])}
              text={getValueFromPersonalInfo(field, personalInfo)}
              layout={styles.field}
            />
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * Email, mobile number and marital status are left out because the editable section has inputs for
 * them.
 */
const nonEditableRows: ShownField[][] = [
  ['userName'],
  ['nric', 'dateOfBirth'],
  ['gender', 'ethnicity'],
  ['unitNo', 'postalCode'],
  ['address'],
];

export const SingpassNonEditablePersonalInfoSection = ({
  personalInfo,
}: Pick<PersonalInfoRowsProps, 'personalInfo'>) => (
  <PersonalInfoRows personalInfo={personalInfo} rows={nonEditableRows} />
);

/**
 * Equal flex splits a row evenly between its fields, and a lone field gets the full width.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: defaultSpacing(SpacingType.Small)},
  field: {flex: 1},
});
