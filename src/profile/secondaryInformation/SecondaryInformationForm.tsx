/*
 * Draws the fields of the secondary information and wires each to the state that
 * useSecondaryInfoEffect holds, keeping none of its own. A typed text goes through onChange into
 * that state, and the next render brings back the value and its messages. The organisation fields
 * also report the names found and the moment they are left, since a new name counts only once a
 * search has found it. The same state decides whether the address, the body-mass index and an
 * enabled Update button appear.
 */
import React, {type ReactNode} from 'react';
import {StyleSheet, View, type KeyboardTypeOptions} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import type {UserProfile} from '../../api/userApi';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {InfoIcon} from '../../ui/icons/marks';
import {UserInput} from '../../ui/inputs/UserInput';
import {Header2, Header3} from '../../ui/text/text';
import {TextWithLabel} from '../../ui/text/TextWithLabel';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {organizationsApi} from './organizationsApi';
import {OrganisationInput} from './OrganisationInput';
import {bmiText, hasAddressBlock, type FormField} from './secondaryForm';
import {useSecondaryInfoEffect} from './useSecondaryInfoEffect';

const SCREEN_NAME = 'SecondaryInformationScreen';

/**
 * The literal types from "as const" let field pass as an OrganisationField. The order here is the
 * order on the screen and also the stacking: three entries get the z-indices 3, 2 and 1.
 */
const organisations = [
  {
    field: 'workplace',
    label: 'SecondaryInformationScreen.Global-InputLabel-Workplace',
    search: organizationsApi.fetchWorkplaces,
    analyticsName: 'SelectWorkplace',
  },
  {
    field: 'workplaceCluster',
    label: 'SecondaryInformationScreen.Global-InputLabel-SelectWorkplace',
    search: organizationsApi.fetchWorkplaceClusters,
    analyticsName: 'SelectWorkplaceCluster',
  },
  {
    field: 'educationInstitute',
    label: 'SecondaryInformationScreen.Global-InputLabel-Education',
    search: organizationsApi.fetchEducationInstitutes,
    analyticsName: 'SelectEducation',
  },
] as const;

interface SecondaryInformationFormProps {
  /**
   * Read once, when the form mounts: the hook builds its state from it, so another user passed
   * later does not reset the texts.
   */
  user: UserProfile;
  scrollToTop: () => void;
}

export function SecondaryInformationForm({user, scrollToTop}: SecondaryInformationFormProps) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  const info = useSecondaryInfoEffect(user, scrollToTop);
  // Depends on the saved profile, not on what is typed. Anything but true for isSingpassVerified,
  // undefined included, shows the address.
  const hasAddress = hasAddressBlock(info.form);
  // Follows the texts before they are saved: 70 kg and 175 cm give "22.9". Without a finite result
  // the text is empty, and the label is left out with it.
  const bmi = bmiText(info.form.texts);
  const card = hasAddress ? 'AddressEmergencyContact' : 'EmergencyContact';

  // A function called during the render, not a component: a component declared here would be a new
  // type on each render, so React would remount the field and it would lose its focus at every
  // letter.
  const input = (name: FormField, label: string, maxLength: number, keyboardType?: KeyboardTypeOptions) => {
    const {errors, ...field} = info.field(name);
    return (
      <UserInput
        {...field}
        label={label}
        errors={errors?.map(message => t(message))}
        maxLength={maxLength}
        keyboardType={keyboardType}
        formatUserInput={name === 'emergencyContactNumber'}
      />
    );
  };

  // A half-typed organisation carries no message until it is left, so Update can still be enabled
  // then. The press marks the shown fields as left, which brings up the message and keeps the form
  // from being sent.
  return (
    <>
      <NudgeCard
        behaviour={{status: InfoType.Default}}
        icon={<InfoIcon />}
        title={t(`SecondaryInformationScreen.PersonalInfo-NudgeCard-${card}-Title`)}
        description={t(`SecondaryInformationScreen.PersonalInfo-NudgeCard-${card}-Desc`)}
        appAnalyticsId={`${SCREEN_NAME}-EmergencyContactInfoCard`}
        link={{
          text: t('SecondaryInformationScreen.Global-CTA-LearnMore'),
          onPress: () => navigate(Navigation.ProfileEmergencyConsentLearnMore),
          appAnalyticsId: `${SCREEN_NAME}-EmergencyContactInfoCard-LearnMore`,
        }}
      />
      <Header2
        weight={FontWeight.ExtraBold}
        text={t('SecondaryInformationScreen.PersonalInfo-Title-PrimaryInfo')}
      />
      {input(
        'emergencyContactNumber',
        t('SecondaryInformationScreen.Global-InputLabel-EmergencyContact'),
        8,
        'numeric',
      )}
      {hasAddress ? (
        <Block heading={t('PrimaryInformationScreen.Global-InputLabel-Address')}>
          {input('postalCode', t('PrimaryInformationScreen.Global-InputLabel-Postal-Code'), 6, 'numeric')}
          {input('addressLine', t('PrimaryInformationScreen.Global-InputLabel-Address'), 255)}
          {input('unitNumber', t('PrimaryInformationScreen.Global-InputLabel-UnitNumber'), 10)}
        </Block>
      ) : null}
      <Block heading={t('SecondaryInformationScreen.Global-InputLabel-Biometrics')}>
        <View style={styles.pair}>
          <View style={styles.half}>
            {input('weight', t('SecondaryInformationScreen.Global-InputLabel-Weight'), 6, 'numeric')}
          </View>
          <View style={styles.half}>
            {input('height', t('SecondaryInformationScreen.Global-InputLabel-Height'), 6, 'numeric')}
          </View>
        </View>
        <View style={styles.pair}>
          <View style={styles.half}>
            {input('weightGoal', t('SecondaryInformationScreen.Global-InputLabel-WeightGoal'), 6, 'numeric')}
          </View>
          <View style={styles.half}>
            {bmi ? (
              <TextWithLabel label={t('SecondaryInformationScreen.Global-InputLabel-BMI')} text={bmi} />
            ) : null}
          </View>
        </View>
      </Block>
      <Block heading={t('SecondaryInformationScreen.Global-InputLabel-MoreInfo')}>
        {organisations.map(({field, label, search, analyticsName}, index) => (
          // Each list of suggestions lies over the fields that follow.
          <View key={field} style={{zIndex: organisations.length - index}}>
            <OrganisationInput
              {...info.field(field)}
              label={t(label)}
              placeholder={t('SecondaryInformationScreen.Global-InputLabel-SelectOthers')}
              search={search}
              onFound={names => info.organisationsFound(field, names)}
              onInputBlurred={() => info.organisationInputBlurred(field)}
              appAnalyticsId={`${SCREEN_NAME}-Autocomplete-${analyticsName}`}
            />
          </View>
        ))}
      </Block>
      <NormalPrimaryButton
        text={t('SecondaryInformationScreen.Global-CTA-Update')}
        disabled={!info.updateBtnEnable}
        appAnalyticsId="Users-SecondaryInformationScreen-Update"
        onPress={info.updateBtnHandler}
      />
    </>
  );
}

/**
 * Stands outside the form for the same reason that input is a function: its type must not change
 * between renders.
 */
const Block = ({heading, children}: {heading: string; children: ReactNode}) => (
  <View style={styles.block}>
    <Header3 weight={FontWeight.ExtraBold} text={heading} color={ColorName.LinenDarkest} />
    {children}
  </View>
);

/**
 * The zIndex of a block lifts it over siblings without one, such as the Update button, so that
 * suggestions reaching out of the last block are not covered. Both halves of a pair are rendered
 * even without a body-mass index, which keeps the weight goal at half the width.
 */
const styles = StyleSheet.create({
  block: {zIndex: 1},
  pair: {flexDirection: 'row', gap: defaultSpacing(SpacingType.Medium)},
  half: {flex: 1},
});
