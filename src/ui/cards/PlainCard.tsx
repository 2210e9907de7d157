/*
 * Shows a title with an optional badge beside it and a description below, inside a `CardWrapper`
 * that gets the remaining props.
 */
import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {defaultSpacing, SpacingType} from '../theme/theme';
import {CardDescription, CardTitle} from './cardParts';
import {CardWrapper, type CardWrapperProps} from './CardWrapper';

interface PlainCardProps extends CardWrapperProps {
  title: string;
  badge?: ReactNode;
  description?: string;
}

/**
 * `layout` is taken out of the rest to be merged after the card's own style, so a caller's padding
 * wins over the one here. A `message` among the other props replaces the title.
 */
export const PlainCard = ({title, badge, description, layout, ...card}: PlainCardProps) => (
  <CardWrapper message={title} {...card} layout={[styles.card, layout]}>
    <View style={styles.head}>
      <CardTitle text={title} layout={styles.title} />
      {badge}
    </View>
    {description ? <CardDescription text={description} /> : null}
  </CardWrapper>
);

const styles = StyleSheet.create({
  card: {flexDirection: 'column', padding: defaultSpacing(SpacingType.Medium)},
  head: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    minHeight: 18,
    marginBottom: defaultSpacing(SpacingType.Smallest),
  },
  title: {flex: 1},
});
