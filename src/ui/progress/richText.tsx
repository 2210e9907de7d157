// Texts of server-driven cards. They may hold <strong style='dark'>…</strong> and, between runs of text,
// <icon marginLeft='4'>name</icon>. A tag that spans lines is no tag.
import React from 'react';
import {
  Image,
  StyleSheet,
  View,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {ParaSmallest, ParaTiniest} from '../text/text';
import {ColorName, FontWeight} from '../theme/theme';
import {pictureByName} from './cardSettings';

export interface RichTextFont {
  normal?: FontWeight;
  strong?: FontWeight;
}

export interface RichTextItem {
  content?: string;
  order?: number;
  font?: RichTextFont;
  /** "tiniest" counts only without a strong part. */
  paraType?: string;
  layout?: TextStyle;
  /** Of the row that texts and icons share. */
  containerLayout?: ViewStyle;
}

/**
 * A normal run has no `color`; `strongText` tells the two kinds apart by that.
 */
interface Run {
  text: string;
  weight: FontWeight;
  /** Of a strong run. */
  color?: string;
}

/**
 * The lazy middle group ends at the first closing tag, so two strong parts in a text stay two. The
 * dot doesn't match a line break, and `matchAll` throws without the `g` flag.
 */
const STRONG = /<strong([^>]*)>(.*?)<\/strong>/g;
const ICON = /<icon([^>]*)>(.*?)<\/icon>/g;
const usualFont = {normal: FontWeight.SemiBold, strong: FontWeight.ExtraBold};

/**
 * An array, because `strongText` first asks for its length and then passes it on to be walked
 * through.
 */
export const strongTagsIn = (text: string): RegExpMatchArray[] => [...text.matchAll(STRONG)];

/**
 * Cuts the text into normal and strong runs. The tags must come from this very text, as their
 * indexes are used to slice it.
 */
export function parseRichComponents(
  text: string,
  strongTags: readonly RegExpMatchArray[],
  font: RichTextFont = {},
): Run[] {
  // A font that names one weight keeps the usual one for the other.
  const {normal, strong} = {...usualFont, ...font};
  const runs: Run[] = [];
  let end = 0;
  for (const {0: tag, 1: attributes = '', 2: inside = '', index = 0} of strongTags) {
    runs.push({text: text.slice(end, index), weight: normal});
    // The style is a list of words: 'big dark' holds "dark" and gives the darkest shade, 'light'
    // or no style the usual one.
    const words = /style='([^']*)'/.exec(attributes)?.[1]?.split(' ') ?? [];
    const color = words.includes('dark') ? ColorName.LinenDarkest : ColorName.LinenDark;
    runs.push({text: inside, weight: strong, color});
    // Continues behind the closing tag. In "Walk <strong>5</strong>" the tag starts at 5 and is 18
    // long, so the next run starts at 23.
    end = index + tag.length;
  }
  runs.push({text: text.slice(end), weight: normal});
  // Empty runs arise where a tag opens or ends the text or follows another directly.
  return runs.filter(run => run.text);
}

/**
 * A text without strong parts becomes one element. Otherwise the runs are nested in a common
 * frame, from which normal ones, as bare strings, take their look. If both weights are equal,
 * strong runs go in as bare strings too.
 */
export function strongText(item: RichTextItem, layout?: StyleProp<TextStyle>, testID?: string) {
  const {content = '', font, paraType} = item;
  const {normal, strong} = {...usualFont, ...font};
  const strongTags = strongTagsIn(content);
  const frame = {weight: normal, color: ColorName.LinenDark, layout, testID};
  if (!strongTags.length) {
    const Text = paraType === 'tiniest' ? ParaTiniest : ParaSmallest;
    return <Text {...frame} text={content} />;
  }
  return (
    <ParaSmallest {...frame}>
      {parseRichComponents(content, strongTags, font).map(({text, weight, color}, index) =>
        color && strong !== normal ? (
          <ParaSmallest key={index} weight={weight} color={color} text={text} />
        ) : (
          text
        ),
      )}
    </ParaSmallest>
  );
}

interface ImageStrongTextProps {
  item: RichTextItem;
  layout?: StyleProp<TextStyle>;
  containerLayout?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * Without icons this is just `strongText`, and `containerLayout` has no effect. With icons, texts
 * and pictures alternate in a row, which then takes over `layout` and `testID`.
 */
export function ImageStrongText({item, layout, containerLayout, testID}: ImageStrongTextProps) {
  const {content = ''} = item;
  const tags = [...content.matchAll(ICON)];
  if (!tags.length) return strongText(item, layout, testID);

  // Each stretch is parsed on its own, so a strong part must open and close between the same two
  // icons. The start offset serves as key, as no two stretches share it.
  const textRun = (from: number, to?: number) => {
    const text = content.slice(from, to);
    return text ? (
      <React.Fragment key={from}>{strongText({...item, content: text}, styles.run)}</React.Fragment>
    ) : null;
  };
  // No tag means the start of the text, which suits the first stretch. In "Earn <icon>coin</icon>
  // now" the tag starts at 5 and is 17 long: the stretches are 0 to 5 and 22 to the end.
  const endOf = (tag?: RegExpMatchArray) => (tag ? tag.index! + tag[0].length : 0);
  return (
    <View style={[styles.row, layout as StyleProp<ViewStyle>, containerLayout]} testID={testID}>
      {tags.map((tag, index) => [
        textRun(endOf(tags[index - 1]), tag.index),
        <InlineIcon key={`icon ${index}`} name={tag[2]} attributes={tag[1]} />,
      ])}
      {textRun(endOf(tags.at(-1)))}
    </View>
  );
}

/**
 * A name that leads to no picture draws nothing; the texts around it stay.
 */
function InlineIcon({name, attributes = ''}: {name?: string; attributes?: string}) {
  const picture = pictureByName(AppAssets.images.icons, name);
  return picture ? (
    <Image source={picture} style={[styles.icon, marginsOf(attributes)]} accessibilityIgnoresInvertColors />
  ) : null;
}

/** The later one of two wins, also over a margin of all sides. */
function marginsOf(attributes: string): ImageStyle {
  const margins = {marginTop: 0, marginRight: 0, marginBottom: 0, marginLeft: 0};
  for (const part of attributes.split(' ')) {
    // Reads whole points, with a minus sign if there is one. Parts that don't match, such as the
    // empty one before the first attribute, leave `side` undefined and are passed over, so the NaN
    // in `value` is never used.
    const [, side, points] = /(margin|marginLeft|marginRight)='(-?\d+)/.exec(part) ?? [];
    const value = Number(points);
    // "margin='2' marginLeft='6'" ends with 6 at the left and 2 elsewhere; the other way round,
    // all four are 2.
    if (side === 'margin')
      Object.assign(margins, {marginTop: value, marginRight: value, marginBottom: value, marginLeft: value});
    else if (side) Object.assign(margins, {[side]: value});
  }
  return margins;
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  run: {flexShrink: 1},
  icon: {width: 12, height: 12, resizeMode: 'contain'},
});
