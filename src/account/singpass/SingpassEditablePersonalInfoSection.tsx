/*
 * Lets the user edit a mobile number, email and marital status. The section hook holds the values
 * and their checks, and this component draws them. It serves two settings: inside a larger form,
 * whose own button submits and whose back-end errors arrive as a prop, or with showUpdateButton,
 * where it sends the update itself.
 */
import React, {useEffect, useEffectEvent} from 'react';
import {View} from 'react-native';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {InfoCircleIcon} from '../../ui/icons/marks';
import {Dropdown} from '../../ui/inputs/Dropdown';
import {UserInput} from '../../ui/inputs/UserInput';
import type {PersonalInformation} from './singpassApi';
import {
  useSingpassEditablePersonalInfoSectionEffect,
  type PersonalInfoChange,
} from './useSingpassEditablePersonalInfoSectionEffect';
import {useUpdatePrimaryInfo} from './useUpdatePrimaryInfo';

/**
 * The value is what the section stores; the label is a translation key, turned into text on each
 * render.
 */
const maritalStatuses = [
  {value: 'married', label: 'PrimaryInformationScreen.Global-InputLabel-MaritalStatus-Married'},
  {value: 'single', label: 'PrimaryInformationScreen.Global-InputLabel-MaritalStatus-Single'},
  {value: 'widowed', label: 'PrimaryInformationScreen.Global-InputLabel-MaritalStatus-Widowed'},
  {value: 'divorced', label: 'PrimaryInformationScreen.Global-InputLabel-MaritalStatus-Divorced'},
] as const;

interface SingpassEditablePersonalInfoSectionProps {
  personalInfo: PersonalInformation | undefined | null;
  /**
   * Handed to the section hook, through which a surrounding form learns the edited person and
   * whether it is valid.
   */
  userPersonalInfoChange: PersonalInfoChange;
  /** The back end's words on the mobile number. */
  mobileNumberAPIValidationError?: string[];
  /**
   * Off by default. Besides the button, it lets the email input submit the update and stops an
   * empty marital status from being marked as missing.
   */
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
  const update = useUpdatePrimaryInfo(section);

  // An effect event sees the latest section without being a dependency. If the effect depended on
  // section, a later edit could run it again and put an old error back.
  const refuseNumber = useEffectEvent((mobileNumber: string[]) => section.refuse({mobileNumber}));
  // Runs when the array itself changes, so a second refusal with the same words counts again if it
  // comes in a new array. A missing or empty array does nothing; it doesn't clear an error already
  // shown.
  useEffect(() => {
    if (mobileNumberAPIValidationError?.length) refuseNumber(mobileNumberAPIValidationError);
  }, [mobileNumberAPIValidationError]);

  // onSubmitEditing stands after the spread email props so that it wins over one of theirs, and it
  // is undefined while the update isn't allowed, matching the disabled button. The dropdown hands
  // over a function from old value to new, like a React state setter, so it is applied to the
  // current status before being stored.
  return (
    <View>
      <UserInput
        label={t('PrimaryInformationScreen.Global-InputLabel-Mobile-Number')}
        inputTestID="personal-mobile"
        keyboardType="numeric"
        {...section.mobileNumberField}
      />
      {section.isNumberEdited ? (
        <NudgeCard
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
        {...section.emailField}
        onSubmitEditing={showUpdateButton && section.canUpdate ? update : undefined}
      />
      <Dropdown
        header={t('PrimaryInformationScreen.Global-InputLabel-MaritalStatus')}
        placeholder={t('PrimaryInformationScreen.Select-Marital-Status')}
        testID="marital-status"
        items={maritalStatuses.map(({value, label}) => ({value, label: t(label)}))}
        value={section.maritalStatus}
        isMissing={!showUpdateButton && !section.maritalStatus}
        setValue={choose => section.setMaritalStatus(choose(section.maritalStatus))}
      />
      {showUpdateButton ? (
        <NormalPrimaryButton
          text={t('PrimaryInformationScreen.Global-CTA-Update')}
          layout={{marginTop: 16}}
          disabled={!section.canUpdate}
          appAnalyticsId="SingPassEditablePersonalInfo-Update"
          onPress={update}
        />
      ) : null}
    </View>
  );
}
