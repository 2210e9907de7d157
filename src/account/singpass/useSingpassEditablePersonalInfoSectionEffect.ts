import {useEffect, useMemo, useState} from 'react';
import {removeSpaces} from '../../core/text';
import {useNewest} from '../../core/useNewest';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {useFields} from '../../ui/inputs/useFields';
import {withoutCountryCode} from '../../ui/inputs/phoneNumber';
import {fieldMessage} from '../fieldMessage';
import {isMaskedField, maskMobileNumber, typedOverMask} from '../otp/maskedNumber';
import {emailValidator, mobileNumberValidator} from '../validators';
import type {PersonalInformation} from './singpassApi';

/** Called with the record as edited, and whether it can't be sent yet. */
export type PersonalInfoChange = (person?: PersonalInformation, isInvalid?: boolean) => void;

type Given = PersonalInformation | undefined | null;

export type EditableField = 'mobileNumber' | 'email' | 'maritalStatus';

const MOBILE_LENGTH = 8;

/** Singpass and older accounts may lack any of the three. */
const editable = (person: Given) => ({
  mobileNumber: person?.mobileNumber ?? '',
  email: person?.email ?? '',
});

export function useSingpassEditablePersonalInfoSectionEffect(given: Given, onChange: PersonalInfoChange) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const [maritalStatus, setMaritalStatus] = useState(given?.maritalStatus ?? '');
  const [isNumberEdited, setIsNumberEdited] = useState(false);
  /** Since the last save; also what was changed back: after a lost answer, nobody knows what is saved. */
  const [changed, setChanged] = useState<EditableField[]>([]);
  const noteChanged = (field: EditableField) => setChanged(before => [...new Set([...before, field])]);
  const form = useFields(
    {
      mobileNumber: {
        initial: editable(given).mobileNumber,
        check: number => (isMaskedField(number) ? undefined : mobileNumberValidator(number, true)),
      },
      email: {initial: editable(given).email, check: email => emailValidator(email), isOptional: true},
    },
    {say: messages => fieldMessage(t, messages), speaksAtOnce: !!given},
  );

  // A record that has been saved comes back as a new one.
  const [taken, setTaken] = useState(given);
  if (given !== taken) {
    setTaken(given);
    setMaritalStatus(given?.maritalStatus ?? '');
    form.reset(editable(given));
  }

  const {values, isValid} = form;
  const person = useMemo(
    () => (given ? {...given, ...values, maritalStatus} : undefined),
    [given, values, maritalStatus],
  );
  const newestOnChange = useNewest(onChange);
  useEffect(() => {
    if (person) newestOnChange.current(person, !isValid || !person.maritalStatus);
    else newestOnChange.current();
  }, [person, isValid, newestOnChange]);

  const mobileNumberField = form.field('mobileNumber');
  const mask = maskMobileNumber(values.mobileNumber);
  const emailField = form.field('email');
  return {
    person,
    isNumberEdited,
    mobileNumberField: {
      ...mobileNumberField,
      value: isNumberEdited ? values.mobileNumber : mask,
      // The mask fills the field: a limit would keep the first keystroke out.
      maxLength: isNumberEdited ? MOBILE_LENGTH : undefined,
      onChange(typed: string) {
        const number = isNumberEdited ? typed : withoutCountryCode(typedOverMask(mask, removeSpaces(typed)));
        setIsNumberEdited(true);
        noteChanged('mobileNumber');
        mobileNumberField.onChange(number.slice(0, MOBILE_LENGTH));
      },
    },
    emailField: {
      ...emailField,
      onChange(email: string) {
        noteChanged('email');
        emailField.onChange(email);
      },
    },
    maritalStatus: maritalStatus.toLowerCase(),
    setMaritalStatus(status: string) {
      noteChanged('maritalStatus');
      setMaritalStatus(status);
    },
    changed,
    /** Something was changed, and nothing stands against any field. */
    canUpdate: changed.length > 0 && isValid,
    markSaved: () => setChanged([]),
    refuse: form.refuse,
  };
}
