import {useEffect, useRef, type RefObject} from 'react';

/** False once the component has gone: what arrives then was meant for another meal. */
export function useIsHere(): RefObject<boolean> {
  const isHere = useRef(true);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);
  return isHere;
}
