/*
 * Stacks items in one view, each in its own container, with a separator between neighbours.
 */
import React, {Fragment, type ReactNode} from 'react';
import {View, type StyleProp, type ViewStyle} from 'react-native';

interface ElementListProps {
  /** Empty entries are dropped, so that no two separators meet. */
  items: ReactNode[];
  itemSeparatorComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * Indexes count after the filter: `[a, null, b]` gives a, separator, b. A 0 is dropped too.
 */
export const ElementList = ({items, itemSeparatorComponent, style}: ElementListProps) => (
  <View style={style}>
    {items.filter(Boolean).map((item, index) => (
      <Fragment key={index}>
        {index > 0 ? itemSeparatorComponent : null}
        <View testID="item-container">{item}</View>
      </Fragment>
    ))}
  </View>
);
