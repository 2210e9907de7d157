import {useCallback, useState} from 'react';
import {isDeepEqual} from '../core/equality';

/** State for a part of an answer. The same said again, which is another object each time, draws nothing. */
export function useAnswerState<Value>(first: Value): [Value, (value: Value) => void] {
  const [value, setValue] = useState(first);
  const tell = useCallback((next: Value) => setValue(known => (isDeepEqual(known, next) ? known : next)), []);
  return [value, tell];
}
