import React from 'react';
import {StyleSheet} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {CheckBoxWithText} from '../../ui/inputs/checkBoxes';
import {RadioBox} from '../../ui/inputs/radioButtons';
import {InfoCircleIcon} from '../../ui/icons/marks';
import {KeyboardAwareScrollView} from '../../ui/inputs/KeyboardAwareScrollView';
import {UserInput} from '../../ui/inputs/UserInput';
import {NavigationBar} from '../../ui/page/NavigationBar';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {Header2, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {fieldMessage} from '../fieldMessage';
import {useSignUpEffect, type SignUpField} from './useSignUpEffect';

interface FieldLook {
  field: SignUpField;
  label: string;
  maxLength?: number;
  isNumeric?: boolean;
  /** Its messages are keys; the other fields speak English only. */
  isTranslated?: boolean;
}

const requiredFields: FieldLook[] = [
  {field: 'userName', label: 'Name'},
  {field: 'nric', label: 'NRIC or FIN', maxLength: 9, isTranslated: true},
  {field: 'mobileNumber', label: 'Mobile number', maxLength: 8, isNumeric: true, isTranslated: true},
  {field: 'yearOfBirth', label: 'Year of birth', maxLength: 4, isNumeric: true},
  {field: 'postalCode', label: 'Postal Code', maxLength: 6, isNumeric: true},
];
const optionalFields: FieldLook[] = [
  {field: 'address', label: 'Address (Optional)', maxLength: 255},
  {field: 'unitNo', label: 'Unit Number (Optional)', maxLength: 250},
  {
    field: 'emergencyContactNumber',
    label: 'Emergency Contact (Optional)',
    maxLength: 8,
    isNumeric: true,
    isTranslated: true,
  },
];

const SCREEN_NAME = 'SignUpScreen';

/** Signing up without Singpass: a testers' aid, and in English only. */
export function SignUpScreen({navigation}: ScreenProps<'SignUp'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const signUp = useSignUpEffect();

  const draw = ({field, label, maxLength, isNumeric, isTranslated}: FieldLook) => (
    <UserInput
      key={field}
      label={label}
      inputTestID={`sign-up-${field}`}
      maxLength={maxLength}
      keyboardType={isNumeric ? 'numeric' : 'default'}
      formatUserInput={false}
      editable={field !== 'yearOfBirth' || signUp.yearOfBirthEditable}
      value={signUp.form[field]}
      onChange={signUp.change(field)}
      errors={isTranslated ? fieldMessage(t, signUp.messages[field]) : signUp.messages[field]}
    />
  );
  const sex = (value: 'M' | 'F', text: string) => ({
    text,
    checked: signUp.gender === value,
    onPress: () => signUp.setGender(value),
    appAnalyticsId: `${SCREEN_NAME}-Gender-${value}`,
  });

  return (
    <ScreenContainer>
      <NavigationBar title="Sign Up" showBackButton screenName={SCREEN_NAME} />
      <KeyboardAwareScrollView contentContainerStyle={styles.content}>
        <Header2 weight={FontWeight.ExtraBold} text={'Get started with\nTavrin'} />
        <ParaMed
          weight={FontWeight.SemiBold}
          text="Join the diverse community and grow healthier everyday."
        />
        {requiredFields.map(draw)}
        <RadioBox title="Sex" radioButtons={[sex('M', 'Male'), sex('F', 'Female')]} />
        <NudgeCard
          behaviour={{}}
          icon={<InfoCircleIcon />}
          title="Address and Emergency Contact"
          description="Providing this information allows us to provide support during an emergency when participating in an activity."
          appAnalyticsId={`${SCREEN_NAME}-AddressAndEmergencyContactCard`}
          link={{
            text: 'Learn more',
            appAnalyticsId: `${SCREEN_NAME}-AddressAndEmergencyContactCard-LearnMore`,
            onPress: () => navigation.navigate(Navigation.EmergencyConsentLearnMore),
          }}
        />
        {optionalFields.map(draw)}
        <CheckBoxWithText
          text="I agree to the "
          linkText="Terms and Conditions"
          linkOnPress={() => navigation.navigate(Navigation.SignUpTermsScreen)}
          checked={signUp.isTermsAndConditionsAccepted}
          appAnalyticsId={`${SCREEN_NAME}-IAgreeTermsAndConditionsCheck`}
          onPress={() => signUp.setIsTermsAndConditionsAccepted(!signUp.isTermsAndConditionsAccepted)}
        />
        <NormalPrimaryButton
          text="Sign up"
          disabled={!signUp.signUpBtnEnable}
          appAnalyticsId={`${SCREEN_NAME}-SignUp`}
          onPress={signUp.signUpBtnHandler}
        />
      </KeyboardAwareScrollView>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  content: {padding: defaultSpacing(SpacingType.Medium), gap: defaultSpacing(SpacingType.Small)},
});
