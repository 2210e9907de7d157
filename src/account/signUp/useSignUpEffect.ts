import {useState} from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userService} from '../../api/userService';
import {BannerNotification} from '../../ui/overlays/banners';
import {FullScreenLoader} from '../../ui/overlays/FullScreenLoader';
import * as debounced from '../debouncedValidators';
import {userProfileUtils} from '../userProfileUtils';
import * as validators from '../validators';

const emptyForm = {
  userName: '',
  nric: '',
  mobileNumber: '',
  yearOfBirth: '',
  postalCode: '',
  address: '',
  unitNo: '',
  emergencyContactNumber: '',
};
export type SignUpField = keyof typeof emptyForm;
type Messages = Partial<Record<SignUpField, validators.ValidationResult>>;

interface FieldRule {
  check: (text: string) => validators.ValidationResult;
  checkLater: typeof debounced.debouncedValidateNric;
}
/** The button follows the plain check, the line under a field the later one. */
const rules: Record<SignUpField, FieldRule> = {
  userName: {check: validators.userNameValidator, checkLater: debounced.debouncedValidateUserName},
  nric: {check: validators.nricValidator, checkLater: debounced.debouncedValidateNric},
  mobileNumber: {
    check: validators.mobileNumberValidator,
    checkLater: debounced.debouncedValidateMobileNumber,
  },
  yearOfBirth: {check: validators.yearOfBirthValidator, checkLater: debounced.debouncedValidateYearOfBirth},
  postalCode: {check: validators.postalCodeValidator, checkLater: debounced.debouncedValidatePostalCode},
  address: {check: validators.addressValidator, checkLater: debounced.debouncedValidateAddress},
  unitNo: {check: validators.unitNoValidator, checkLater: debounced.debouncedValidateUnitNo},
  emergencyContactNumber: {
    check: validators.mobileNumberValidator,
    checkLater: debounced.debouncedValidateMobileNumber,
  },
};
const fields = Object.keys(rules) as SignUpField[];
const requiredFields: SignUpField[] = ['mobileNumber', 'nric', 'userName', 'yearOfBirth', 'postalCode'];

/** A change of either number settles it for both. */
const withSameNumberMessages = (messages: Messages): Messages => ({
  ...messages,
  mobileNumber: [
    ...(messages.mobileNumber ?? []),
    'Please enter a number that is different from emergency contact number',
  ],
  emergencyContactNumber: [
    ...(messages.emergencyContactNumber ?? []),
    'Please enter a number that is different from mobile number',
  ],
});

export function useSignUpEffect() {
  const navigation = useScreenNavigation();
  const [form, setForm] = useState(emptyForm);
  const [fieldMessages, setFieldMessages] = useState<Messages>({});
  const [gender, setGender] = useState<'M' | 'F'>();
  const [isTermsAndConditionsAccepted, setIsTermsAndConditionsAccepted] = useState(false);
  const [isSending, setIsSending] = useState(false);

  const [send] = usePostApiEffect(userService.sendUserRegistrationOTP, {
    didReceiveDataHandler(sentCode) {
      FullScreenLoader.hide();
      setIsSending(false);
      if (!sentCode) return BannerNotification.genericError();
      const account = {...form, gender, termsAndConditionsConsent: true};
      navigation.navigate(Navigation.Otp, {...sentCode, ...account, isRegistrationFlow: true});
    },
    didReceiveBusinessErrorHandler({mobileNumber, nric, yearOfBirth}: Messages) {
      FullScreenLoader.hide();
      setIsSending(false);
      if (!mobileNumber && !nric && !yearOfBirth) BannerNotification.genericError();
      setFieldMessages(shown => ({...shown, mobileNumber, nric, yearOfBirth}));
    },
    didReceiveInternalErrorHandler() {
      FullScreenLoader.hide();
      setIsSending(false);
    },
  });

  const change = (field: SignUpField) => (value: string) => {
    setForm(current => ({...current, [field]: value}));
    rules[field].checkLater(value, messages => setFieldMessages(shown => ({...shown, [field]: messages})));
    const knownYear = field === 'nric' && userProfileUtils.nricToYobGenerator(value);
    if (knownYear) change('yearOfBirth')(knownYear);
  };

  const {mobileNumber, emergencyContactNumber} = form;
  const isSameNumber = !!mobileNumber && mobileNumber === emergencyContactNumber;
  const isComplete = requiredFields.every(field => form[field]) && !!gender && isTermsAndConditionsAccepted;
  const isRefused = fields.some(field => rules[field].check(form[field]) || fieldMessages[field]?.length);

  return {
    form,
    messages: isSameNumber ? withSameNumberMessages(fieldMessages) : fieldMessages,
    gender,
    isTermsAndConditionsAccepted,
    yearOfBirthEditable: !userProfileUtils.nricToYobGenerator(form.nric),
    signUpBtnEnable: isComplete && !isRefused && !isSameNumber && !isSending,
    change,
    setGender,
    setIsTermsAndConditionsAccepted,
    signUpBtnHandler() {
      FullScreenLoader.show();
      for (const field of fields) rules[field].checkLater.flush();
      setIsSending(true);
      void send({...form, gender, termsAndConditionsConsent: true});
    },
  };
}
