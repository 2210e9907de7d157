import {useInsertionEffect, useRef, type RefObject} from 'react';

/** Holds what the last draw gave, for operations that keep their identity. Not to be read while drawing. */
export function useNewest<Value>(value: Value): RefObject<Value> {
  const newest = useRef(value);
  useInsertionEffect(() => {
    newest.current = value;
  });
  return newest;
}
