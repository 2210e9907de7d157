import React, {Fragment, useMemo, type ReactNode} from 'react';
import {Image, StyleSheet, Text, View, type TextStyle} from 'react-native';
import {
  ColorName,
  defaultTypography,
  FontType,
  FontWeight,
  KTL_MAX_FONT_SIZE_MULTIPLIER,
} from '../theme/theme';
import {parseHtml, type HtmlElement, type HtmlNode} from './parseHtml';

const bold = {fontFamily: defaultTypography(FontType.ParaMed, FontWeight.ExtraBold).fontFamily};
const underlined: TextStyle = {textDecorationLine: 'underline'};

// The allow-list: an element that is in neither table is drawn as a plain block.
const inlineStyles: Record<string, TextStyle> = {
  strong: bold,
  b: bold,
  // The app's own font has no italics; the phone's steps in.
  em: {fontStyle: 'italic', fontFamily: undefined},
  i: {fontStyle: 'italic', fontFamily: undefined},
  u: underlined,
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
    const {href} = node.attributes;
    const link = node.tag === 'a' && href && {role: 'link' as const, onPress: () => onLinkPress(href)};
    return (
      <Text key={key} style={inlineStyles[node.tag]} {...link}>
        {node.children.map(drawInline)}
      </Text>
    );
  };

  /** Texts that follow one another run on as one paragraph; `mark` leads the first. */
  const drawBlocks = (children: HtmlNode[], style?: TextStyle, mark = ''): ReactNode[] => {
    const blocks: ReactNode[] = [];
    let run: HtmlNode[] = [];
    const endRun = () => {
      if (hasText(run)) {
        blocks.push(
          <Text
            key={blocks.length}
            style={[styles.text, style]}
            maxFontSizeMultiplier={KTL_MAX_FONT_SIZE_MULTIPLIER}
          >
            {mark}
            {run.map(drawInline)}
          </Text>,
        );
        mark = '';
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
    if (tag === 'ul' || tag === 'ol') {
      const items = children.filter(item => typeof item !== 'string') as HtmlElement[];
      return (
        <View style={styles.list}>
          {items.map((item, index) => (
            <View key={index}>
              {drawBlocks(item.children, style, tag === 'ol' ? `${index + 1}. ` : '• ')}
            </View>
          ))}
        </View>
      );
    }
    return <View>{drawBlocks(children, blockStyles[tag] ?? style)}</View>;
  };

  return <View>{drawBlocks(nodes)}</View>;
}

const styles = StyleSheet.create({
  text: {
    ...defaultTypography(FontType.ParaMed, FontWeight.Regular),
    color: ColorName.LinenDarkest,
    marginBottom: 8,
  },
  list: {paddingLeft: 16},
  picture: {width: '100%', height: 180},
});
