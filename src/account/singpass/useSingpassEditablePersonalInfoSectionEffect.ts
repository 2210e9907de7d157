import {useEffect, useState} from 'react';
import {useNewest} from '../../core/useNewest';
import {emailValidator, mobileNumberValidator, type ValidationResult} from '../validators';
import type {PersonalInformation} from './singpassApi';

type EditableField = 'mobileNumber' | 'email' | 'maritalStatus';

/** Called with the record as edited, and whether it can't be sent yet. */
export type PersonalInfoChange = (person?: PersonalInformation, isInvalid?: boolean) => void;

export function useSingpassEditablePersonalInfoSectionEffect(
  given: PersonalInformation | undefined | null,
  onChange: PersonalInfoChange,
) {
  const [userPersonalInfo, setUserPersonalInfo] = useState(given ?? undefined);
  const [mobileNoEdited, setMobileNoEdited] = useState(false);
  const [mobileNumberErrors, setMobileNumberErrors] = useState<ValidationResult>();
  const [emailErrors, setEmailErrors] = useState<ValidationResult>();
  const [isChanged, setIsChanged] = useState(false);
  useEffect(() => setUserPersonalInfo(given ?? undefined), [given]);

  const maritalStatus = userPersonalInfo?.maritalStatus.toLowerCase() ?? '';

  const newestOnChange = useNewest(onChange);
  useEffect(() => {
    if (!userPersonalInfo) return newestOnChange.current();
    const {mobileNumber, email} = userPersonalInfo;
    const isInvalid =
      !!mobileNumberValidator(mobileNumber, true) ||
      !!emailValidator(email) ||
      !userPersonalInfo.maritalStatus ||
      !!mobileNumberErrors;
    newestOnChange.current(userPersonalInfo, isInvalid);
  }, [userPersonalInfo, mobileNumberErrors, newestOnChange]);

  const onFieldChange = (field: EditableField, typed: string) => {
    if (!userPersonalInfo) return;
    // The first keystroke replaces the masked number, and is dropped with it.
    const isFirstEdit = field === 'mobileNumber' && !mobileNoEdited;
    const value = isFirstEdit && given?.mobileNumber ? '' : typed;
    if (isFirstEdit) setMobileNoEdited(true);
    // Another field may have changed since this one was drawn: a press acts with a delay.
    setUserPersonalInfo(current => current && {...current, [field]: value});

    const messages =
      field === 'mobileNumber'
        ? mobileNumberValidator(value, true)
        : field === 'email'
          ? emailValidator(value)
          : undefined;
    if (field === 'mobileNumber') setMobileNumberErrors(messages);
    if (field === 'email') setEmailErrors(messages);
    setIsChanged(!messages);
  };

  return {
    userPersonalInfo,
    mobileNoEdited,
    mobileNumberErrors,
    setMobileNumberErrors,
    emailErrors,
    setEmailErrors,
    maritalStatus,
    /** Something was changed to a value that can be sent. */
    isChanged,
    setIsChanged,
    onFieldChange,
  };
}
