/*
 * Runs the form for adding a child by hand. The three text fields live in useFields with their
 * checks, while gender and consent are plain state beside them. A submission goes through
 * addChild, and then either leaves the screen or shows the refusal at the identifier.
 */
import {useEffect, useState} from 'react';
import {useScreenNavigation} from '../../core/screenProps';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {userProfileUtils} from '../../account/userProfileUtils';
import {
  birthCertNoValidator,
  dependentYearOfBirthValidator,
  userNameValidator,
} from '../../account/validators';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userService} from '../../api/userService';
import {useFields} from '../../ui/inputs/useFields';
import {BannerNotification} from '../../ui/overlays/banners';
import {addChild} from './childChanges';

/**
 * Holds until the back end has answered, and when its answer names no limit.
 */
const OLDEST = 18;

/** The last limit that the back end gave; a failed question changes nothing. */
function useMaxAge(): number {
  const [maxAge, setMaxAge] = useState(OLDEST);
  const [config, fetch] = useGetApiEffect(userService.getDependentConfig);
  useRefocusEffect(fetch.retry);
  useEffect(() => {
    if (config) setMaxAge(config.maxAge ?? OLDEST);
  }, [config]);
  return maxAge;
}

/** A child's data typed by hand. */
export function useAddDependentEffect() {
  const navigation = useScreenNavigation();
  const maxAge = useMaxAge();
  const [gender, setGender] = useState('');
  const [parentConsent, setParentConsent] = useState(false);

  const [add] = usePostApiEffect(addChild, {
    showsLoader: true,
    // An answer without data doesn't count as a success: the form stays open and the error banner
    // appears.
    didReceiveDataHandler(data) {
      if (data) navigation.goBack();
      else BannerNotification.genericError();
    },
    // Uses form, which is declared only below. That works because the handler runs after a
    // submission, when form has long been set.
    didReceiveBusinessErrorHandler: ({message}) => form.refuse({identifier: message ? [message] : undefined}),
  });
  // The validity of the form says nothing about gender and consent, so both are checked here again
  // and not only for the button.
  const form = useFields(
    {
      name: {check: text => userNameValidator(text)},
      identifier: {check: birthCertNoValidator},
      yearOfBirth: {check: text => dependentYearOfBirthValidator(text, maxAge)},
    },
    {onSubmit: values => gender && parentConsent && void add({...values, gender})},
  );

  const identifier = form.field('identifier');
  return {
    name: form.field('name'),
    identifier: {
      ...identifier,
      onChange(text: string) {
        identifier.onChange(text);
        // A year found in the identifier replaces whatever stood in the year field: T2010010A puts
        // 2020 there. While none can be found, a year typed by hand stays.
        const year = userProfileUtils.nricToYobGenerator(text);
        if (year) form.change('yearOfBirth', year);
      },
    },
    yearOfBirth: {
      ...form.field('yearOfBirth'),
      // It stands in most identifiers.
      editable: !userProfileUtils.nricToYobGenerator(identifier.value),
    },
    gender,
    setGender,
    parentConsent,
    setParentConsent,
    addChildBtnEnable: form.isValid && !!gender && parentConsent,
    addChildBtnHandler: form.submit,
  };
}
