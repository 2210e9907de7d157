import {isValidElement} from 'react';

/** Whether two elements, or lists of them, draw the same. Each is made anew on every draw. */
export function isSameElement(drawn: unknown, next: unknown): boolean {
  if (Object.is(drawn, next)) return true;
  if (Array.isArray(drawn) && Array.isArray(next)) return hasSameParts(drawn, next);
  if (!isValidElement<object>(drawn) || !isValidElement<object>(next)) return false;
  return drawn.type === next.type && drawn.key === next.key && hasSameParts(drawn.props, next.props);
}

function hasSameParts(drawn: object, next: object): boolean {
  const parts = Object.entries(next);
  const known = drawn as Record<string, unknown>;
  return (
    parts.length === Object.keys(drawn).length &&
    parts.every(([name, part]) => name in drawn && isSameElement(known[name], part))
  );
}
