import {useState} from 'react';
import {Navigation} from '../../app/core/routeNames';
import {useScreenNavigation} from '../../app/core/screenProps';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userService} from '../../api/userService';
import {BannerNotification} from '../../ui/banners';
import {FullScreenLoader} from '../../ui/FullScreenLoader';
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
type SignUpForm = typeof emptyForm;
type Messages = Partial<Record<SignUpField, string[]>>;

const required: SignUpField[] = ['mobileNumber', 'nric', 'userName', 'yearOfBirth', 'postalCode'];

const isSameNumber = ({mobileNumber, emergencyContactNumber}: SignUpForm) =>
  !!mobileNumber && mobileNumber === emergencyContactNumber;

/** What stands against each field right now. */
export function checkSignUpForm(form: SignUpForm): Messages {
  const isSame = isSameNumber(form);
  const withSameNumber = (number: string, message: string) => {
    const messages = [...(validators.mobileNumberValidator(number) ?? []), ...(isSame ? [message] : [])];
    return messages.length ? messages : undefined;
  };
  return {
    userName: validators.userNameValidator(form.userName),
    nric: validators.nricValidator(form.nric),
    mobileNumber: withSameNumber(
      form.mobileNumber,
      'Please enter a number that is different from emergency contact number',
    ),
    emergencyContactNumber: withSameNumber(
      form.emergencyContactNumber,
      'Please enter a number that is different from mobile number',
    ),
    yearOfBirth: validators.yearOfBirthValidator(form.yearOfBirth),
    postalCode: validators.postalCodeValidator(form.postalCode),
    address: validators.addressValidator(form.address),
    unitNo: validators.unitNoValidator(form.unitNo),
  };
}

export function useSignUpEffect() {
  const navigation = useScreenNavigation();
  const [form, setForm] = useState(emptyForm);
  const [messages, setMessages] = useState<Messages>({});
  const [gender, setGender] = useState<'M' | 'F'>();
  const [isTermsAndConditionsAccepted, setIsTermsAndConditionsAccepted] = useState(false);
  const [isSending, setIsSending] = useState(false);
  const knownYear = userProfileUtils.nricToYobGenerator(form.nric);

  const [send] = usePostApiEffect(userService.sendUserRegistrationOTP, {
    didReceiveDataHandler(challenge) {
      FullScreenLoader.hide();
      setIsSending(false);
      if (!challenge) return BannerNotification.genericError();
      const account = {...form, gender, termsAndConditionsConsent: true};
      navigation.navigate(Navigation.Otp, {...challenge, ...account, isRegistrationFlow: true});
    },
    didReceiveBusinessErrorHandler(refused: Messages) {
      FullScreenLoader.hide();
      setIsSending(false);
      const {mobileNumber, nric, yearOfBirth} = refused;
      if (!mobileNumber && !nric && !yearOfBirth) BannerNotification.genericError();
      setMessages(shown => ({...shown, mobileNumber, nric, yearOfBirth}));
    },
    didReceiveInternalErrorHandler() {
      FullScreenLoader.hide();
      setIsSending(false);
    },
  });

  const change = (field: SignUpField) => (value: string) => {
    const year = field === 'nric' ? userProfileUtils.nricToYobGenerator(value) : undefined;
    const next = {...form, [field]: value, ...(year && {yearOfBirth: year})};
    setForm(next);
    // Half a second after the last keystroke, every message is brought up to date.
    debounced.debouncedValidateUserName(next.userName, () => setMessages(checkSignUpForm(next)));
  };

  const stands = Object.values(checkSignUpForm(form)).some(Boolean) || Object.values(messages).some(Boolean);
  const isComplete = required.every(field => form[field]) && !!gender && isTermsAndConditionsAccepted;

  return {
    form,
    messages,
    gender,
    isTermsAndConditionsAccepted,
    yearOfBirthEditable: !knownYear,
    signUpBtnEnable: isComplete && !stands && !isSending,
    change,
    setGender,
    setIsTermsAndConditionsAccepted,
    signUpBtnHandler() {
      FullScreenLoader.show();
      debounced.debouncedValidateUserName.flush();
      setIsSending(true);
      void send({...form, gender, termsAndConditionsConsent: true});
    },
  };
}
