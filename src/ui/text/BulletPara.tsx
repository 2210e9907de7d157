import React from 'react';
import {StyleSheet, View} from 'react-native';
import {Para, type ParaProps} from './text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

const BULLET = '•';
// The back end sends some texts with the bullet in its escaped form.
const ANY_BULLET = /•|\\u2022/g;

interface BulletParaProps extends ParaProps {
  text: string;
  /** The link and the second half show only in a text with a bullet. */
  linkText?: string;
  linkOnPress?: () => void;
  secondHalfText?: string;
  secondHalfTextWeight?: FontWeight;
}

export function BulletPara({
  text,
  linkText,
  linkOnPress,
  secondHalfText,
  secondHalfTextWeight,
  ...para
}: BulletParaProps) {
  if (text.search(ANY_BULLET) < 0) return <Para {...para} text={text} />;
  return (
    <View style={styles.row}>
      <Para {...para} text={BULLET} layout={[para.layout, styles.bullet]} testID={undefined} />
      <View style={styles.column}>
        <Para {...para}>
          {text.replace(ANY_BULLET, '').trim()}
          {linkText && linkOnPress ? (
            <>
              {/* The blanks around a link belong to the sentence: they aren't underlined. */}
              {/^\s*/.exec(linkText)?.[0]}
              <Para
                type={para.type}
                weight={para.weight}
                text={linkText.trim()}
                color={ColorName.CuriousBlue}
                textDecorationType="underline"
                onPress={linkOnPress}
                accessibilityRole="link"
              />
              {/\s*$/.exec(linkText)?.[0]}
            </>
          ) : null}
          {secondHalfText ? (
            <Para
              type={para.type}
              weight={secondHalfTextWeight ?? para.weight}
              color={para.color}
              text={secondHalfText}
            />
          ) : null}
        </Para>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  bullet: {marginRight: defaultSpacing(SpacingType.Small)},
  column: {flex: 1},
});
