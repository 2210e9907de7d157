// The box around each row of a list. A list draws all of them again whenever it adds a row: this one knows whether
// its own has changed.
import React, {isValidElement, memo} from 'react';
import {View, type CellRendererProps} from 'react-native';

export const Cell = memo(
  function Cell({cellKey: _key, index: _index, item: _item, ...view}: CellRendererProps<unknown>) {
    return <View {...view} />;
  },
  (drawn, next) => isAlike(drawn.children, next.children),
);

function hasSameParts(drawn: object, next: object): boolean {
  const parts = Object.entries(next);
  const known = drawn as Record<string, unknown>;
  return (
    parts.length === Object.keys(drawn).length &&
    parts.every(([name, part]) => name in drawn && isAlike(known[name], part))
  );
}

/** An element is made anew each time, and so is a list of elements. */
function isAlike(drawn: unknown, next: unknown): boolean {
  if (drawn === next) return true;
  if (Array.isArray(drawn) && Array.isArray(next)) return hasSameParts(drawn, next);
  if (!isValidElement<object>(drawn) || !isValidElement<object>(next)) return false;
  return drawn.type === next.type && drawn.key === next.key && hasSameParts(drawn.props, next.props);
}
