import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {defaultSpacing, Opacity, SpacingType} from '../theme/theme';
import {CardDescription, CardTitle, CardUrl, DisabledLayer} from './cardParts';
import {CardWrapper, type CardWrapperProps} from './CardWrapper';

export interface NudgeCardLink {
  text: string;
  onPress?: () => void;
  color?: string;
  appAnalyticsId: string;
  disabled?: boolean;
}

export interface NudgeCardProps extends CardWrapperProps {
  icon?: ReactNode;
  title?: string;
  /** Stands at the end of the title's row. */
  label?: ReactNode;
  description?: string;
  link?: NudgeCardLink;
}

// The layer over a disabled card fades the link and takes its touches, but not the keyboard's presses.
const outOfReach = {disabled: true, opacity: Opacity.Enabled};

export function NudgeCard({icon, title, label, description, link, children, ...card}: NudgeCardProps) {
  const {testID, disabled, borderRadius} = card;
  return (
    <CardWrapper message={title || description} {...card}>
      <View style={styles.row} testID={testID ? `${testID}-card-container` : 'card-container'}>
        {icon ? <View style={styles.icon}>{icon}</View> : null}
        <View style={[styles.column, styles.text]}>
          {title ? (
            <View style={[styles.row, styles.head]}>
              <CardTitle text={title} layout={[styles.column, styles.title]} />
              {label}
            </View>
          ) : null}
          {description ? (
            <View style={title ? styles.below : undefined}>
              <CardDescription text={description} />
            </View>
          ) : null}
          {children}
          {link?.text ? (
            <View style={[styles.below, styles.link]}>
              <CardUrl
                {...link}
                testID={testID ? `${testID}-link-text` : 'link-text'}
                {...(disabled && outOfReach)}
              />
            </View>
          ) : null}
        </View>
      </View>
      {disabled ? <DisabledLayer borderRadius={borderRadius} /> : null}
    </CardWrapper>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  // A label keeps its own height beside a title of two lines, and goes below one that lacks room.
  head: {flexWrap: 'wrap', alignItems: 'flex-start', gap: defaultSpacing(SpacingType.Small)},
  title: {minWidth: 150},
  icon: {marginTop: 2, marginRight: defaultSpacing(SpacingType.Small)},
  column: {flex: 1},
  // Beside a higher icon.
  text: {justifyContent: 'center'},
  below: {marginTop: defaultSpacing(SpacingType.Small)},
  link: {alignItems: 'flex-start'},
});
