// What the detail pages of challenges, programmes, events and rewards are made of.
import React, {type ReactNode} from 'react';
import {Image, StyleSheet, useWindowDimensions, View, type ImageResizeMode} from 'react-native';
import {Header3, ParaMed, ParaSmall} from '../text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';
import {Touchable} from '../buttons/Touchable';

/**
 * The title alone is required. The other parts are tested for truth before drawing, so an empty
 * string in `text` leaves no gap behind.
 */
interface HeaderSectionProps {
  title: string;
  text?: string;
  icon?: ReactNode;
  action?: ReactNode;
}

/**
 * The title sits between icon and action in one row, the text below it. It may shrink (`beside`):
 * React Native doesn't shrink row children by default, so a long title would otherwise push the
 * action out. Screen readers get the title in lower case.
 */
export const HeaderSection = ({title, text, icon, action}: HeaderSectionProps) => (
  <View style={styles.headerSection}>
    <View style={styles.row}>
      {icon ? <View style={styles.smallGap}>{icon}</View> : null}
      <ParaSmall
        weight={FontWeight.SemiBold}
        text={title}
        color={ColorName.LinenDark}
        accessibilityText={title.toLowerCase()}
        layout={styles.beside}
      />
      {action ? <View style={styles.action}>{action}</View> : null}
    </View>
    {text ? <ParaMed weight={FontWeight.SemiBold} text={text} layout={styles.below} /> : null}
  </View>
);

/**
 * The same row without action and text, with a larger title and the smallest margin below, so that
 * it stays close to what follows it.
 */
export const HeaderTextSection = ({title, icon}: Pick<HeaderSectionProps, 'title' | 'icon'>) => (
  <View style={[styles.row, styles.headerText]}>
    {icon ? <View style={styles.smallGap}>{icon}</View> : null}
    <ParaMed
      weight={FontWeight.SemiBold}
      text={title}
      color={ColorName.LinenDark}
      accessibilityText={title.toLowerCase()}
      layout={styles.beside}
    />
  </View>
);

interface ContentSectionProps {
  title?: string;
  text?: string;
  children?: ReactNode;
}

/**
 * Title, then text, then children, whichever are there. The large margin at the bottom remains
 * even if none of them is.
 */
export const ContentSection = ({title, text, children}: ContentSectionProps) => (
  <View style={styles.contentSection}>
    {title ? <Header3 weight={FontWeight.ExtraBold} text={title} layout={styles.contentTitle} /> : null}
    {text ? <ParaMed weight={FontWeight.Regular} text={text} color={ColorName.LinenDark} /> : null}
    {children}
  </View>
);

interface ActionSectionProps {
  onPress: () => void;
  icon?: ReactNode;
  text: string;
  /**
   * Draws a line under the row; when it is false or missing, React Native skips that entry of the
   * style array.
   */
  separator?: boolean;
  testID?: string;
  /** The analytics identifier as it stands. */
  screenName: string;
}

/**
 * The whole row is the press target, icon included. The text may shrink, so a long one wraps
 * beside the icon.
 */
export const ActionSection = ({onPress, icon, text, separator, testID, screenName}: ActionSectionProps) => (
  <Touchable
    onPress={onPress}
    testID={testID}
    appAnalyticsId={screenName}
    style={[styles.actionSection, separator && styles.separator]}
  >
    {icon ? <View style={styles.mediumGap}>{icon}</View> : null}
    <ParaMed weight={FontWeight.SemiBold} text={text} color={ColorName.CuriousBlue} layout={styles.beside} />
  </Touchable>
);

interface ImageOnDetailScreenProps {
  /** Width and height are the picture's own. */
  fullImageUrl: {uri: string; width?: number; height?: number};
  /** The caller may then stop showing the picture. */
  onError?: () => void;
  id?: string;
  resizeMode?: ImageResizeMode;
}

/**
 * Width over height, for pictures that come without their size.
 */
const USUAL_RATIO = 1.5;

/**
 * Fills the window's width and derives the height from the ratio, so the room is fixed before the
 * picture has loaded and the content below doesn't jump.
 */
export function ImageOnDetailScreen({fullImageUrl, onError, id, resizeMode}: ImageOnDetailScreenProps) {
  // The hook renders again when the window changes, for instance on rotation, and the height
  // follows.
  const {width: windowWidth} = useWindowDimensions();
  const {uri, width, height} = fullImageUrl;
  // Both sizes must be there and not zero, else the division would give no usable height. In a
  // window 390 wide, a picture of 1200 by 800 gets a height of 260, and so does one of unknown
  // size.
  const ratio = width && height ? width / height : USUAL_RATIO;
  return (
    <Image
      testID={id}
      source={{uri}}
      onError={onError}
      resizeMode={resizeMode}
      style={{width: windowWidth, height: Math.round(windowWidth / ratio)}}
    />
  );
}

/**
 * Read once when the module loads and shared by the styles below.
 */
const smallest = defaultSpacing(SpacingType.Smallest);
const small = defaultSpacing(SpacingType.Small);
const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  beside: {flexShrink: 1},
  smallGap: {marginRight: smallest},
  mediumGap: {marginRight: small},
  action: {marginLeft: small},
  below: {marginTop: smallest},
  headerSection: {marginBottom: medium},
  headerText: {marginBottom: smallest},
  contentSection: {marginBottom: defaultSpacing(SpacingType.Large)},
  contentTitle: {marginBottom: small},
  actionSection: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: medium,
    paddingHorizontal: smallest,
  },
  separator: {borderBottomWidth: 1, borderBottomColor: ColorName.Linen},
});
