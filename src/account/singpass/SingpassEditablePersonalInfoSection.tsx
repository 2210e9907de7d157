import React, {useEffect} from 'react';
import {View} from 'react-native';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {InfoCircleIcon} from '../../ui/icons/marks';
import {Dropdown} from '../../ui/inputs/Dropdown';
import {UserInput} from '../../ui/inputs/UserInput';
import {fieldMessage} from '../fieldMessage';
import {maskMobileNumber} from '../otp/maskedNumber';
import type {PersonalInformation} from './singpassApi';
import {
  useSingpassEditablePersonalInfoSectionEffect,
  type PersonalInfoChange,
} from './useSingpassEditablePersonalInfoSectionEffect';
import {useUpdatePrimaryInfo} from './useUpdatePrimaryInfo';

const maritalStatuses = [
  {value: 'married', label: 'PrimaryInformationScreen.Global-InputLabel-MaritalStatus-Married'},
  {value: 'single', label: 'PrimaryInformationScreen.Global-InputLabel-MaritalStatus-Single'},
  {value: 'widowed', label: 'PrimaryInformationScreen.Global-InputLabel-MaritalStatus-Widowed'},
  {value: 'divorced', label: 'PrimaryInformationScreen.Global-InputLabel-MaritalStatus-Divorced'},
] as const;

interface SingpassEditablePersonalInfoSectionProps {
  personalInfo: PersonalInformation | undefined | null;
  userPersonalInfoChange: PersonalInfoChange;
  /** The back end's words on the mobile number. */
  mobileNumberAPIValidationError?: string[];
  showUpdateButton?: boolean;
}

export function SingpassEditablePersonalInfoSection({
  personalInfo,
  userPersonalInfoChange,
  mobileNumberAPIValidationError,
  showUpdateButton = false,
}: SingpassEditablePersonalInfoSectionProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const section = useSingpassEditablePersonalInfoSectionEffect(personalInfo, userPersonalInfoChange);
  const {userPersonalInfo, mobileNoEdited, setMobileNumberErrors, onFieldChange} = section;
  const update = useUpdatePrimaryInfo(section);

  useEffect(() => {
    if (mobileNumberAPIValidationError?.length) setMobileNumberErrors(mobileNumberAPIValidationError);
  }, [mobileNumberAPIValidationError, setMobileNumberErrors]);

  const mobileNumber = userPersonalInfo?.mobileNumber ?? '';
  return (
    <View>
      <UserInput
        label={t('PrimaryInformationScreen.Global-InputLabel-Mobile-Number')}
        inputTestID="personal-mobile"
        keyboardType="numeric"
        // The mask fills the field: a limit would keep the first keystroke out.
        maxLength={mobileNoEdited ? 8 : undefined}
        value={mobileNoEdited ? mobileNumber : maskMobileNumber(mobileNumber)}
        onChange={text => onFieldChange('mobileNumber', text)}
        errors={fieldMessage(t, section.mobileNumberErrors)}
      />
      {mobileNoEdited ? (
        <NudgeCard
          behaviour={{}}
          icon={<InfoCircleIcon />}
          description={t('PrimaryInformationScreen.PersonalInfo-Card-MobileUseForFutureLogins')}
          appAnalyticsId="SingPassEditablePersonalInfo-MobileNote"
          accessibilityRole="text"
        />
      ) : null}
      <UserInput
        label={t('PrimaryInformationScreen.Global-InputLabel-Email')}
        inputTestID="personal-email"
        keyboardType="email-address"
        value={userPersonalInfo?.email ?? ''}
        onChange={text => onFieldChange('email', text)}
        errors={fieldMessage(t, section.emailErrors)}
      />
      <Dropdown
        header={t('PrimaryInformationScreen.Global-InputLabel-MaritalStatus')}
        placeholder={t('PrimaryInformationScreen.Select-Marital-Status')}
        testID="marital-status"
        items={maritalStatuses.map(({value, label}) => ({value, label: t(label)}))}
        value={section.maritalStatus}
        setValue={choose => onFieldChange('maritalStatus', choose(section.maritalStatus))}
      />
      {showUpdateButton ? (
        <NormalPrimaryButton
          text={t('PrimaryInformationScreen.Global-CTA-Update')}
          layout={{marginTop: 16}}
          disabled={!section.isChanged}
          appAnalyticsId="SingPassEditablePersonalInfo-Update"
          onPress={update}
        />
      ) : null}
    </View>
  );
}
