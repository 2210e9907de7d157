/*
 * Lists gallery entries for the text components: the type scale, headers, other scripts, cut and
 * pressable text, bullets and HTML. The type scale and the script sample are generated from the
 * theme's own lists of types and weights, so an addition there shows up without a change here.
 * Links have handlers that do nothing, so they can be pressed without leaving the gallery.
 */
import React from 'react';
import {View} from 'react-native';
import {BulletPara} from '../text/BulletPara';
import {Html} from '../text/Html';
import * as texts from '../text/text';
import {TextWithLabel} from '../text/TextWithLabel';
import {ColorType, defaultColor, FontType, FontWeight} from '../theme/theme';
import type {GalleryItem} from './Gallery';

const sample = 'Take 10,000 steps today';
// The app's fonts hold neither script; headings must look as bold as the English ones.
const otherScripts = '今天走一万步 · இன்று நடங்கள்';
const {Header1, Header2, Header3, Para, ParaMed, UIMode} = texts;

/**
 * Packs the harder cases into one page: a list that starts at 3, a lettered list inside its first
 * item, a superscript, and a table whose last row spans two of three columns (2 + 1 = 3).
 */
const terms = `<h2>Terms</h2><ol start="3"><li><p>Tavrin is free. We use your data to count your activity, and give
you rewards for it.</p><ol type="a"><li>Rewards end 6<sup>th</sup> March.</li><li>Children have an account of their own, which
their parents look after.</li></ol></li><li>A clause.</li></ol>
<table><tr><th>Steps</th><th>Zestcoins</th><th>Days</th></tr><tr><td>5,000</td><td>10</td><td>1</td></tr>
<tr><td colspan="2">10 more for each whole week</td><td>7</td></tr></table>`;

export const text: GalleryItem[] = [
  {
    title: 'Type scale in three weights',
    // One view for each type, with one line for each weight inside it. Keys need to differ only
    // among siblings, so the same weights can serve as keys in every view.
    draw: () =>
      Object.values(FontType).map(type => (
        <View key={type}>
          {Object.values(FontWeight).map(weight => (
            <Para key={weight} type={type} weight={weight} text={`${type} ${weight}`} />
          ))}
        </View>
      )),
  },
  {
    title: 'Headers',
    draw: () => (
      <>
        <Header1 text={sample} weight={FontWeight.ExtraBold} />
        <Header2 text={sample} weight={FontWeight.ExtraBold} />
        <Header3 text={sample} weight={FontWeight.SemiBold} lineHeight={28} />
        <View style={{backgroundColor: defaultColor(ColorType.Base, 1)}}>
          <Header3 text="On a dark ground" weight={FontWeight.ExtraBold} mode={UIMode.Dark} />
        </View>
      </>
    ),
  },
  {
    title: 'Scripts that the phone draws',
    draw: () =>
      Object.values(FontWeight).map(weight => <Header3 key={weight} text={otherScripts} weight={weight} />),
  },
  {
    title: 'One line, cut at its end',
    // Four copies of a 25-character sentence make 100 characters, meant to be too long for the
    // single line allowed.
    draw: () => <ParaMed text={`${sample}. `.repeat(4)} weight={FontWeight.Regular} numberOfLines={1} />,
  },
  {
    title: 'Pressable text',
    // The space after 'our' sits in a string literal because JSX drops white space at the end of a
    // line.
    draw: () => (
      <ParaMed weight={FontWeight.Regular}>
        {'Read our '}
        <ParaMed
          weight={FontWeight.SemiBold}
          text="terms of use"
          textDecorationType="underline"
          onPress={() => undefined}
        />
      </ParaMed>
    ),
  },
  {
    title: 'Bulleted paragraph',
    // The link and the second half bring their own leading spaces; without them the three parts
    // would run together. The bullet is part of the text.
    draw: () => (
      <BulletPara
        type={FontType.ParaMed}
        weight={FontWeight.Regular}
        text="• Wear your tracker for at least ten hours a day. See"
        linkText=" how steps are counted"
        linkOnPress={() => undefined}
        secondHalfText=" for more."
      />
    ),
  },
  {title: 'A page from outside', draw: () => <Html html={terms} onLinkPress={() => undefined} />},
  {
    title: 'Text with label',
    draw: () => <TextWithLabel label="Tracker ID" text="TVR 4821 0093" />,
  },
];
