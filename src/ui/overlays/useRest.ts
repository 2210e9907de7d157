import {useEffect, useState} from 'react';

const REST_MS = 300;

/**
 * For a button that means something new after each press: `rest` turns it off for a moment. Otherwise the
 * second tap of a double tap would answer what the user has not read yet. A button that appears where another
 * one was pressed begins with a rest.
 */
export function useRest(beginsWithRest = false) {
  const [isResting, setIsResting] = useState(beginsWithRest);
  useEffect(() => {
    if (!isResting) return;
    const timer = setTimeout(() => setIsResting(false), REST_MS);
    return () => clearTimeout(timer);
  }, [isResting]);
  return {isResting, rest: () => setIsResting(true)};
}
