import {useEffect, useState} from 'react';

/** A parsed document in the Bodymovin format, or how to load one. */
export type AnimationSource = object | (() => Promise<{default: object}>);

/** Missing while the document is on its way. */
export function useAnimationDocument(source: AnimationSource): object | undefined {
  const [loaded, setLoaded] = useState<{source: AnimationSource; document: object}>();
  useEffect(() => {
    if (typeof source !== 'function') return;
    let isCurrent = true;
    void (source as () => Promise<{default: object}>)().then(
      ({default: document}) => isCurrent && setLoaded({source, document}),
    );
    return () => {
      isCurrent = false;
    };
  }, [source]);
  if (typeof source !== 'function') return source;
  return loaded?.source === source ? loaded.document : undefined;
}
