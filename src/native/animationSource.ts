import {useEffect, useState} from 'react';

/** A parsed document in the Bodymovin format, or how to load one. */
export type AnimationSource = object | (() => Promise<{default: object}>);

/** Stands in for a document that can't be loaded: whoever waits for the animation's end goes on. */
const nothingToSee = {v: '5.7.0', fr: 30, ip: 0, op: 1, w: 1, h: 1, layers: []};

/** Missing while the document is on its way. */
export function useAnimationDocument(source: AnimationSource): object | undefined {
  const [loaded, setLoaded] = useState<{source: AnimationSource; document: object}>();
  useEffect(() => {
    if (typeof source !== 'function') return;
    let isCurrent = true;
    void (source as () => Promise<{default: object}>)()
      .catch(() => ({default: nothingToSee}))
      .then(({default: document}) => isCurrent && setLoaded({source, document}));
    return () => {
      isCurrent = false;
    };
  }, [source]);
  if (typeof source !== 'function') return source;
  return loaded?.source === source ? loaded.document : undefined;
}
