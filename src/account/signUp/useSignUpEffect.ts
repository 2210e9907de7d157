/*
 * Gathers the sign-up form into one request and decides what follows its reply. The text inputs
 * live in useFields, while gender and the accepted terms are separate state, and canSubmit joins
 * the three. A submit passes that test, then send posts the values; a reply leads on to the Otp
 * route, and a refusal goes back into the fields it names. The nric input is also tied to the year
 * of birth, so typing one can fill in the other.
 */
import {useState} from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {removeSpaces} from '../../core/text';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userService} from '../../api/userService';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {useFields, type FieldRule, type Messages} from '../../ui/inputs/useFields';
import {BannerNotification} from '../../ui/overlays/banners';
import {fieldMessage} from '../fieldMessage';
import {userProfileUtils} from '../userProfileUtils';
import * as validators from '../validators';

export type SignUpField =
  | 'userName'
  | 'nric'
  | 'mobileNumber'
  | 'yearOfBirth'
  | 'postalCode'
  | 'address'
  | 'unitNo'
  | 'emergencyContactNumber';

/** A number, and what else it must differ from. */
const numberUnlike =
  (other: SignUpField, name: string): FieldRule<SignUpField>['check'] =>
  (number, values) =>
    number && number === values[other]
      ? [`Please enter a number that is different from ${name}`]
      : validators.mobileNumberValidator(number);

/** In the order of the form. */
const rules: Record<SignUpField, FieldRule<SignUpField>> = {
  userName: {check: name => validators.userNameValidator(name)},
  nric: {check: validators.nricValidator, clean: removeSpaces},
  mobileNumber: {check: numberUnlike('emergencyContactNumber', 'emergency contact number')},
  yearOfBirth: {check: validators.yearOfBirthValidator},
  postalCode: {check: code => validators.postalCodeValidator(code)},
  address: {check: validators.addressValidator, isOptional: true},
  unitNo: {check: validators.unitNoValidator, isOptional: true},
  emergencyContactNumber: {check: numberUnlike('mobileNumber', 'mobile number'), isOptional: true},
};

export function useSignUpEffect() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const [gender, setGender] = useState<'M' | 'F'>();
  const [isTermsAndConditionsAccepted, setIsTermsAndConditionsAccepted] = useState(false);
  const form = useFields(rules, {
    say: messages => fieldMessage(t, messages),
    // canSubmit and send are declared further down. That works because this callback reads them
    // when a submit happens, after the render has assigned both.
    onSubmit: values => canSubmit && void send({...values, gender, termsAndConditionsConsent: true}),
  });
  // form.isValid knows nothing of gender or the terms, which are kept outside useFields, so they
  // are tested here.
  const canSubmit = form.isValid && !!gender && isTermsAndConditionsAccepted;

  const [send] = usePostApiEffect(userService.sendUserRegistrationOTP, {
    showsLoader: true,
    // An empty reply shows the general error and stays on the form, since the next screen is built
    // from the reply.
    didReceiveDataHandler(sentCode) {
      if (!sentCode) return BannerNotification.genericError();
      const account = {...form.values, gender, termsAndConditionsConsent: true};
      // On equal names the account's values win over the reply's, because they are spread later.
      navigation.navigate(Navigation.Otp, {...sentCode, ...account, isRegistrationFlow: true});
    },
    didReceiveBusinessErrorHandler(refusal: Partial<Record<SignUpField, Messages>> & {message?: string}) {
      const {mobileNumber, nric, yearOfBirth, message} = refusal;
      // The banner appears only when none of the three fields is named; a refusal about the
      // address, say, is told by its message alone.
      if (!mobileNumber && !nric && !yearOfBirth) BannerNotification.genericError(message);
      form.refuse({mobileNumber, nric, yearOfBirth});
    },
  });

  // yearOfBirthEditable is false exactly while the typed nric yields a year, the same test that
  // fills the year in below.
  return {
    gender,
    isTermsAndConditionsAccepted,
    yearOfBirthEditable: !userProfileUtils.nricToYobGenerator(form.values.nric),
    canSubmit,
    setGender,
    setIsTermsAndConditionsAccepted,
    submit: form.submit,
    field(name: SignUpField) {
      const field = form.field(name);
      if (name !== 'nric') return field;
      // The nric is stored first, then the year derived from it. When no year can be derived, the
      // year already entered stays as it is.
      const onChange = (nric: string) => {
        field.onChange(nric);
        const knownYear = userProfileUtils.nricToYobGenerator(nric);
        if (knownYear) form.change('yearOfBirth', knownYear);
      };
      return {...field, onChange};
    },
  };
}
