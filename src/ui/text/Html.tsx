import React, {Fragment, useMemo, type ReactNode} from 'react';
import {Image, StyleSheet, Text, View, type TextStyle} from 'react-native';
import {pressByKey} from '../../native/keyPress';
import {
  ColorName,
  defaultTypography,
  FontType,
  FontWeight,
  KTL_MAX_FONT_SIZE_MULTIPLIER,
} from '../theme/theme';
import {numberMark, shifted} from './htmlMarks';
import {HtmlTable} from './HtmlTable';
import {elementsOf, parseHtml, textOf, type HtmlElement, type HtmlNode} from './parseHtml';

const bold = {fontFamily: defaultTypography(FontType.ParaMed, FontWeight.ExtraBold).fontFamily};
const small: TextStyle = {fontSize: 10};
const underlined: TextStyle = {textDecorationLine: 'underline'};

// The allow-list: an element that is in neither table is drawn as a plain block.
const inlineStyles: Record<string, TextStyle> = {
  strong: bold,
  b: bold,
  // The app's own font has no italics; the phone's steps in.
  em: {fontStyle: 'italic', fontFamily: undefined},
  i: {fontStyle: 'italic', fontFamily: undefined},
  u: underlined,
  sup: small,
  sub: small,
  span: {},
  a: {...underlined, color: ColorName.CuriousBlue},
  br: {},
};
const heading = (type: FontType): TextStyle => ({
  ...defaultTypography(type, FontWeight.ExtraBold),
  marginTop: 16,
});
const blockStyles: Record<string, TextStyle> = {
  h1: heading(FontType.Head2),
  h2: heading(FontType.Head3),
  h3: heading(FontType.ParaLarge),
};

const isInline = (node: HtmlNode) => typeof node === 'string' || node.tag in inlineStyles;
const hasText = (nodes: HtmlNode[]) => nodes.some(node => typeof node !== 'string' || node.trim());
const withoutLineBreaks = (text: string) => text.replace(/\s+/g, ' ');

interface HtmlProps {
  html: string;
  onLinkPress: (url: string) => void;
}

/** Draws the texts, lists, links and pictures of a page; its scripts and styles are left out. */
export function Html({html, onLinkPress}: HtmlProps) {
  const nodes = useMemo(() => parseHtml(html), [html]);

  const drawInline = (node: HtmlNode, key: number): ReactNode => {
    if (typeof node === 'string') return withoutLineBreaks(node);
    if (node.tag === 'br') return '\n';
    const signs = (node.tag === 'sup' || node.tag === 'sub') && shifted(textOf(node), node.tag);
    if (signs) return signs;
    const {href} = node.attributes;
    const link = node.tag === 'a' &&
      href && {role: 'link' as const, onPress: () => onLinkPress(href), ...pressByKey('link')};
    return (
      <Text key={key} style={inlineStyles[node.tag]} {...link}>
        {node.children.map(drawInline)}
      </Text>
    );
  };

  /** Texts that follow one another run on as one paragraph. */
  const drawBlocks = (children: HtmlNode[], style?: TextStyle): ReactNode[] => {
    const blocks: ReactNode[] = [];
    let run: HtmlNode[] = [];
    const endRun = () => {
      if (hasText(run)) {
        blocks.push(
          <Text key={blocks.length} {...cap} style={[styles.text, style]}>
            {run.map(drawInline)}
          </Text>,
        );
      }
      run = [];
    };
    for (const node of children) {
      if (isInline(node)) run.push(node);
      else {
        endRun();
        blocks.push(<Fragment key={blocks.length}>{drawBlock(node as HtmlElement, style)}</Fragment>);
      }
    }
    endRun();
    return blocks;
  };

  const drawBlock = ({tag, attributes, children}: HtmlElement, style?: TextStyle): ReactNode => {
    if (tag === 'img') {
      return /^https?:/.test(attributes.src ?? '') ? (
        <Image
          source={{uri: attributes.src}}
          alt={attributes.alt}
          resizeMode="contain"
          style={styles.picture}
        />
      ) : null;
    }
    if (tag === 'table') {
      return (
        <HtmlTable
          table={{tag, attributes, children}}
          drawCell={cell => drawBlocks(cell.children, cell.tag === 'th' ? bold : style)}
        />
      );
    }
    if (tag === 'ul' || tag === 'ol') return drawList({tag, attributes, children}, style);
    return <View>{drawBlocks(children, blockStyles[tag] ?? style)}</View>;
  };

  /** The marks stand in a column of their own, so that the lines of a clause hang below its first one. */
  const drawList = ({tag, attributes, children}: HtmlElement, style?: TextStyle): ReactNode => {
    let number = wholeNumber(attributes.start, 1) - 1;
    return (
      <View>
        {elementsOf(children).map((item, index) => {
          number = wholeNumber(item.attributes.value, number + 1);
          return (
            <View key={index} style={styles.item}>
              <Text {...cap} style={[styles.text, style, styles.mark]}>
                {tag === 'ol' ? numberMark(number, attributes.type) : '•'}
              </Text>
              <View style={styles.clause}>{drawBlocks(item.children, style)}</View>
            </View>
          );
        })}
      </View>
    );
  };

  return <View>{drawBlocks(nodes)}</View>;
}

const wholeNumber = (text: string | undefined, otherwise: number) =>
  text && /^-?\d{1,6}$/.test(text) ? Number(text) : otherwise;

const cap = {maxFontSizeMultiplier: KTL_MAX_FONT_SIZE_MULTIPLIER};

const styles = StyleSheet.create({
  text: {
    ...defaultTypography(FontType.ParaMed, FontWeight.Regular),
    color: ColorName.LinenDarkest,
    marginBottom: 8,
  },
  item: {flexDirection: 'row'},
  mark: {minWidth: 24, marginRight: 4},
  clause: {flex: 1},
  picture: {width: '100%', height: 180},
});
