import {useEffect, useState} from 'react';

export interface TabOption {
  /** What is reported when the tab is chosen. */
  value: string;
  label: string;
  testID?: string;
}

/** The control's own copy of the choice: it redraws at once after a tap, and follows the caller's changes. */
export function useChoice<Value>(given: Value) {
  const choice = useState(given);
  const [, choose] = choice;
  useEffect(() => choose(given), [given, choose]);
  return choice;
}
