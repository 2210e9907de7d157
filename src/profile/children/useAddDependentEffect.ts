import {useEffect, useState} from 'react';
import {useScreenNavigation} from '../../core/screenProps';
import {
  debouncedValidateBirthCertNo,
  debouncedValidateDependentYearOfBirth,
  debouncedValidateUserName,
} from '../../account/debouncedValidators';
import {userProfileUtils} from '../../account/userProfileUtils';
import {
  birthCertNoValidator,
  dependentYearOfBirthValidator,
  userNameValidator,
  type ValidationResult,
} from '../../account/validators';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {useRefocusEffect} from '../../api/useRefocusEffect';
import {userService} from '../../api/userService';
import {BannerNotification} from '../../ui/overlays/banners';

const OLDEST = 18;

const emptyForm = {name: '', identifier: '', yearOfBirth: '', gender: '', parentConsent: false};
type Field = 'name' | 'identifier' | 'yearOfBirth';
type Errors = Partial<Record<Field, ValidationResult>>;

/** A child's data typed by hand. Messages come half a second after typing; the button follows at once. */
export function useAddDependentEffect() {
  const navigation = useScreenNavigation();
  const [form, setForm] = useState(emptyForm);
  const [errors, setErrors] = useState<Errors>({});
  const {name, identifier, yearOfBirth, gender, parentConsent} = form;
  const change = (changes: Partial<typeof emptyForm>) => setForm(before => ({...before, ...changes}));
  const report = (field: Field) => (result: ValidationResult) =>
    setErrors(before => ({...before, [field]: result}));

  // Kept when a later answer fails.
  const [maxAge, setMaxAge] = useState(OLDEST);
  const [config, fetch] = useGetApiEffect(userService.getDependentConfig);
  useRefocusEffect(fetch.retry);
  useEffect(() => {
    if (!config) return;
    setMaxAge(config.maxAge ?? OLDEST);
  }, [config]);
  useEffect(
    () => debouncedValidateDependentYearOfBirth(yearOfBirth, maxAge, report('yearOfBirth')),
    [yearOfBirth, maxAge],
  );

  const [add, {isLoading}] = usePostApiEffect(userService.addNewDependent, {
    showsLoader: true,
    didReceiveDataHandler(data) {
      if (data) navigation.goBack();
      else BannerNotification.genericError();
    },
    didReceiveBusinessErrorHandler: ({message}) => report('identifier')(message ? [message] : undefined),
  });

  const isComplete = !!(name && identifier && yearOfBirth && gender && parentConsent);
  const isValid =
    !userNameValidator(name) &&
    !birthCertNoValidator(identifier) &&
    !dependentYearOfBirthValidator(yearOfBirth, maxAge);
  const hasMessage = Object.values(errors).some(messages => messages?.length);

  return {
    ...form,
    errors,
    yearOfBirthEditable: !userProfileUtils.nricToYobGenerator(identifier),
    addChildBtnEnable: isComplete && isValid && !hasMessage && !isLoading,
    nameChanged(text: string) {
      change({name: text});
      debouncedValidateUserName(text, report('name'));
    },
    identifierChanged(text: string) {
      const year = userProfileUtils.nricToYobGenerator(text);
      change({identifier: text, ...(year && {yearOfBirth: year})});
      debouncedValidateBirthCertNo(text, report('identifier'));
    },
    yearOfBirthChanged: (text: string) => change({yearOfBirth: text}),
    setGender: (value: string) => change({gender: value}),
    setParentConsent: (value: boolean) => change({parentConsent: value}),
    addChildBtnHandler() {
      debouncedValidateUserName.flush();
      debouncedValidateBirthCertNo.flush();
      debouncedValidateDependentYearOfBirth.flush();
      void add({name, identifier, yearOfBirth, gender});
    },
  };
}
