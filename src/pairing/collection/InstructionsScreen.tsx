/*
 * Lays out an instruction page from its props: a picture, a heading, the caller's own paragraphs,
 * an optional card, the main button and an optional second one. Props that aren't used for these
 * parts go on to `Page` unchanged. Two small text components, for numbered and bulleted lines, are
 * there for callers to put among the paragraphs, and both share one text style.
 */
import React, {type ComponentProps, type ReactNode} from 'react';
import {Image, StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {LinkMedButton, NormalPrimaryButton} from '../../ui/buttons/buttons';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {Page} from '../../ui/page/Page';
import {BulletPara} from '../../ui/text/BulletPara';
import {Header2, Para} from '../../ui/text/text';
import {defaultSpacing, FontType, FontWeight, SpacingType} from '../../ui/theme/theme';

/**
 * The prop types are borrowed from the components that receive them, so a change to a button or
 * card shows up as a type error at the callers.
 */
interface InstructionsScreenProps extends Pick<
  ComponentProps<typeof Page>,
  'title' | 'screenName' | 'onBack' | 'route'
> {
  pageIcon: ImageSourcePropType;
  header: string;
  /** Paragraphs. */
  instructions: ReactNode;
  nudgeCard?: ComponentProps<typeof NudgeCard>;
  onNext: ComponentProps<typeof NormalPrimaryButton>;
  onCancel?: ComponentProps<typeof LinkMedButton>;
}

/** How something is done, and the way on. */
export const InstructionsScreen = ({
  pageIcon,
  header,
  instructions,
  nudgeCard,
  onNext,
  onCancel,
  ...page
}: InstructionsScreenProps) => (
  <Page {...page}>
    <View style={styles.icon}>
      <Image source={pageIcon} accessibilityIgnoresInvertColors />
    </View>
    <Header2 weight={FontWeight.ExtraBold} text={header} textAlign="center" />
    {instructions}
    {nudgeCard ? <NudgeCard {...nudgeCard} /> : null}
    <NormalPrimaryButton {...onNext} />
    {onCancel ? <LinkMedButton {...onCancel} /> : null}
  </Page>
);

const look = {type: FontType.ParaMed, weight: FontWeight.Regular};

/** A text that begins with its number has it in a column of its own. */
export function NumberPara({text}: {text: string}) {
  // '1. Bring it' gives number '1.' and rest ' Bring it', which is trimmed below. `[^]*` also
  // matches line breaks, which a dot would not, so a text of several lines stays whole. Without a
  // leading number `exec` gives null, the empty array leaves `number` undefined, and the text
  // becomes one plain paragraph.
  const [, number, rest = ''] = /^\s*(\d+\.)([^]*)$/.exec(text) ?? [];
  if (!number) return <Para {...look} text={text.trim()} />;
  return (
    <View style={styles.numbered}>
      <Para {...look} text={number} layout={styles.number} />
      <Para {...look} text={rest.trim()} layout={styles.rest} />
    </View>
  );
}

/**
 * Only the two link props may be added. Type and weight stay out, because they would override
 * `look` in the spread below.
 */
type InstructionBulletProps = Pick<ComponentProps<typeof BulletPara>, 'linkText' | 'linkOnPress'> & {
  text: string;
};

export const InstructionBullet = ({text, ...link}: InstructionBulletProps) => (
  <BulletPara {...look} {...link} text={`•${text}`} />
);

/**
 * `rest` takes the width that the fixed number column leaves, so wrapped lines stay beside the
 * number and don't run under it.
 */
const styles = StyleSheet.create({
  icon: {height: 180, alignItems: 'center', justifyContent: 'center'},
  numbered: {flexDirection: 'row', paddingLeft: defaultSpacing(SpacingType.Small)},
  number: {width: defaultSpacing(SpacingType.Base)},
  rest: {flex: 1},
});
