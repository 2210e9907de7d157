// The box around each row of a list. A list draws all of them again whenever it adds a row: this one knows whether
// its own has changed.
import React, {memo} from 'react';
import {View, type CellRendererProps} from 'react-native';
import {isSameElement} from '../../core/sameElement';

export const Cell = memo(
  function Cell({cellKey: _key, index: _index, item: _item, ...view}: CellRendererProps<unknown>) {
    return <View {...view} />;
  },
  (drawn, next) => isSameElement(drawn.children, next.children),
);
