// The text fields of a form: what they hold, what is wrong with them, and the way from one to the next.
import {useEffect, useRef, useState} from 'react';
import type {TextInput, TextInputProps} from 'react-native';

export type Messages = string[] | undefined;

export interface FieldRule<Name extends string> {
  initial?: string;
  /** What is wrong with a text, if anything. An empty field that is required needs no message for that. */
  check?: (text: string, values: Record<Name, string>) => Messages;
  isOptional?: boolean;
  /** Applied to all that is typed or pasted. */
  clean?: (text: string) => string;
}

interface FormOptions<Name extends string> {
  /** Runs for the action and for Enter in the last field, only while all is right. */
  onSubmit?: (values: Record<Name, string>) => void;
  /** Puts messages into the app's language. */
  say?: (messages: Messages) => Messages;
  /** Shows what is wrong with a field from the start. For forms that come filled in. */
  speaksAtOnce?: boolean;
}

interface Refusal<Name extends string> {
  messages: Partial<Record<Name, Messages>>;
  /** A change of one field settles it for all. A banner tells it as well. */
  isShared?: boolean;
}

/** Who is still typing isn't interrupted. */
const PAUSE_MS = 500;

/**
 * `form.field(name)` goes into a `UserInput`. The rules may change from draw to draw; the order of the fields
 * is theirs. What was typed stays until `reset`, whatever becomes of a request.
 */
export function useFields<Name extends string>(
  rules: Record<Name, FieldRule<NoInfer<Name>>>,
  {onSubmit, say = messages => messages, speaksAtOnce = false}: FormOptions<NoInfer<Name>> = {},
) {
  const names = Object.keys(rules) as Name[];
  const record = <Value>(valueOf: (name: Name) => Value) =>
    Object.fromEntries(names.map(name => [name, valueOf(name)])) as Record<Name, Value>;

  const [values, setValues] = useState(() => record(name => rules[name].initial ?? ''));
  /** Those whose messages are shown: left, or paused in. */
  const [settled, setSettled] = useState<Partial<Record<Name, boolean>>>({});
  const [refusal, setRefusal] = useState<Refusal<Name>>({messages: {}});

  const typing = useRef<{name?: Name; pause?: ReturnType<typeof setTimeout>}>({});
  useEffect(() => () => clearTimeout(typing.current.pause), []);

  const inputs = useRef<Partial<Record<Name, TextInput | null>>>({});
  const focusNext = (name: Name) =>
    names
      .slice(names.indexOf(name) + 1)
      .map(next => inputs.current[next])
      .find(input => !!input)
      ?.focus();

  const settle = (name: Name) => setSettled(now => (now[name] ? now : {...now, [name]: true}));
  const checked = (name: Name): Messages => rules[name].check?.(values[name], values);
  const wrong = (name: Name): Messages => refusal.messages[name] ?? checked(name);
  const isValid = names.every(name => (rules[name].isOptional || values[name]) && !wrong(name)?.length);

  const change = (name: Name, typed: string) => {
    const text = rules[name].clean?.(typed) ?? typed;
    setValues(now => ({...now, [name]: text}));
    setRefusal(now => ({...now, messages: now.isShared ? {} : {...now.messages, [name]: undefined}}));
    const {name: before, pause} = typing.current;
    if (before && before !== name) settle(before);
    clearTimeout(pause);
    typing.current = {name, pause: setTimeout(() => settle(name), PAUSE_MS)};
  };
  const submit = () => {
    setSettled(record(() => true));
    if (isValid) onSubmit?.(values);
  };

  return {
    values,
    /** Every required field is filled, and nothing stands against any of them. */
    isValid,
    change,
    submit,
    /** What the back end has against the fields. Each message stays until its field changes. */
    refuse(messages: Partial<Record<Name, Messages>>, {isShared = false} = {}) {
      setRefusal({messages, isShared});
      // It may stand out of sight, far above the button that was pressed.
      const first = names.find(name => messages[name]?.length);
      if (first && !isShared) inputs.current[first]?.focus();
    },
    reset(fresh: Partial<Record<Name, string>> = {}) {
      clearTimeout(typing.current.pause);
      typing.current = {};
      setValues(record(name => fresh[name] ?? ''));
      setSettled({});
      setRefusal({messages: {}});
    },
    field(name: Name) {
      const isLast = name === names.at(-1);
      return {
        ref: (input: TextInput | null) => {
          inputs.current[name] = input;
        },
        value: values[name],
        onChange: (text: string) => change(name, text),
        onBlur: () => values[name] && settle(name),
        errors: say(refusal.messages[name] ?? (speaksAtOnce || settled[name] ? checked(name) : undefined)),
        areErrorsTold: refusal.isShared && !!refusal.messages[name],
        returnKeyType: (isLast ? 'done' : 'next') as TextInputProps['returnKeyType'],
        // The keyboard stays up on the way to the next field.
        submitBehavior: (isLast ? 'blurAndSubmit' : 'submit') as TextInputProps['submitBehavior'],
        onSubmitEditing: () => (isLast ? submit() : focusNext(name)),
      };
    },
  };
}

export type Fields<Name extends string> = ReturnType<typeof useFields<Name>>;
