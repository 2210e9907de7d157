import {useEffect} from 'react';
import {hearSystemLinks} from './systemLinks';

/** Mounted once at the root. Phones draw alerts themselves; what they bring are links. */
export function SystemHost() {
  useEffect(hearSystemLinks, []);
  return null;
}
