/*
 * Draws the sign-up form from two lists of fields and leaves values, checks and sending to
 * useSignUpEffect. Each list entry becomes an input, joined with what the hook returns for that
 * field. The sex and the consent to the terms are set through the hook as well, and its canSubmit
 * alone decides whether the button works.
 */
import React from 'react';
import {StyleSheet} from 'react-native';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {CheckBoxWithText} from '../../ui/inputs/checkBoxes';
import {RadioBox} from '../../ui/inputs/radioButtons';
import {InfoCircleIcon} from '../../ui/icons/marks';
import {UserInput} from '../../ui/inputs/UserInput';
import {Page} from '../../ui/page/Page';
import {Header2, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {useSignUpEffect, type SignUpField} from './useSignUpEffect';

/**
 * How one input looks; its state comes from the hook under the same field name.
 */
interface FieldLook {
  field: SignUpField;
  label: string;
  maxLength?: number;
  isNumeric?: boolean;
}

/**
 * The order here is the order on the page. The lists stay inside this module, so moving an entry
 * changes its place but not what canSubmit asks for.
 */
const requiredFields: FieldLook[] = [
  {field: 'userName', label: 'Name'},
  {field: 'nric', label: 'NRIC or FIN', maxLength: 9},
  {field: 'mobileNumber', label: 'Mobile number', maxLength: 8, isNumeric: true},
  {field: 'yearOfBirth', label: 'Year of birth', maxLength: 4, isNumeric: true},
  {field: 'postalCode', label: 'Postal Code', maxLength: 6, isNumeric: true},
];
/**
 * "Optional" is written into each label by hand, so a new entry needs it too.
 */
const optionalFields: FieldLook[] = [
  {field: 'address', label: 'Address (Optional)', maxLength: 255},
  {field: 'unitNo', label: 'Unit Number (Optional)', maxLength: 250},
  {
    field: 'emergencyContactNumber',
    label: 'Emergency Contact (Optional)',
    maxLength: 8,
    isNumeric: true,
  },
];

/**
 * Forms the start of the analytics ids below, so a new value renames them together.
 */
const SCREEN_NAME = 'SignUpScreen';

/** Signing up without Singpass: a testers' aid, and in English only. */
export function SignUpScreen({navigation}: ScreenProps<'SignUp'>) {
  const signUp = useSignUpEffect();

  // The hook's props are spread last and win over those above them, such as editable. The test
  // finds an input by its id: nric gives sign-up-nric.
  const draw = ({field, label, maxLength, isNumeric}: FieldLook) => (
    <UserInput
      key={field}
      label={label}
      inputTestID={`sign-up-${field}`}
      maxLength={maxLength}
      keyboardType={isNumeric ? 'numeric' : 'default'}
      formatUserInput={false}
      editable={field !== 'yearOfBirth' || signUp.yearOfBirthEditable}
      {...signUp.field(field)}
    />
  );
  // Builds one radio button. Both compare with the single gender in the hook, so they can't be on
  // together, and any other value leaves both off.
  const sex = (value: 'M' | 'F', text: string) => ({
    text,
    checked: signUp.gender === value,
    onPress: () => signUp.setGender(value),
    appAnalyticsId: `${SCREEN_NAME}-Gender-${value}`,
  });

  return (
    <Page title="Sign Up" screenName={SCREEN_NAME} contentStyle={styles.content}>
      <Header2 weight={FontWeight.ExtraBold} text={'Get started with\nTavrin'} />
      <ParaMed weight={FontWeight.SemiBold} text="Join the diverse community and grow healthier everyday." />
      {requiredFields.map(draw)}
      <RadioBox title="Sex" radioButtons={[sex('M', 'Male'), sex('F', 'Female')]} />
      <NudgeCard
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
        disabled={!signUp.canSubmit}
        appAnalyticsId={`${SCREEN_NAME}-SignUp`}
        onPress={signUp.submit}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: {gap: defaultSpacing(SpacingType.Small)},
});
