/*
 * Builds the card and badge samples of the gallery as a list of titles with draw functions. The
 * elements inside a draw function are created when a caller runs it, not at load, which is why
 * these functions can read styles, a const assigned below the list. Shared prop objects are spread
 * into the samples, and a prop written after the spread replaces the shared one. Presses go to a
 * handler that does nothing, so the samples keep no state of their own.
 */
import React from 'react';
import {StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {BadgeType, GeneralBadge} from '../cards/badges';
import {Card, NudeInfoCard} from '../cards/Card';
import {CardWrapper, InfoType} from '../cards/CardWrapper';
import {AppIconCard, IllustrationCard, LogoCard} from '../cards/imageCards';
import {NudgeCard} from '../cards/NudgeCard';
import {PlainCard} from '../cards/PlainCard';
import {ElementList} from '../cards/ElementList';
import {InfoCircleIcon, WarningIcon} from '../icons/marks';
import {ParaMed} from '../text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';
import type {GalleryItem} from './Gallery';

const analytics = {appAnalyticsId: 'Gallery'};
const press = () => undefined;
/**
 * One element, created at load and reused by several samples. React elements are plain
 * descriptions, so the same one can stand in many trees, and even twice in the ElementList below.
 */
const content = <ParaMed text="Walk 30 minutes a day" weight={FontWeight.SemiBold} />;
const icons = AppAssets.images.icons;

/**
 * Base props of the three NudgeCard samples. The spread is shallow: a sample that wants a status
 * replaces the whole behaviour object, and nothing inside this one is merged into it.
 */
const nudge = {
  ...analytics,
  behaviour: {status: undefined},
  icon: <InfoCircleIcon />,
  title: 'Your tracker needs a charge',
  description: '• Two days are left\n\n• Charging takes an hour',
  link: {text: 'How to charge', onPress: press, appAnalyticsId: 'Gallery'},
};
/**
 * Holds what the four picture and plain card samples have in common; the image source, badge or
 * disabled flag is added where the card is drawn.
 */
const pictured = {
  ...analytics,
  behaviour: {onPress: press},
  title: 'A walk every day',
  description: 'Meals, steps and sleep for the whole family, week by week.',
};

export const cards: GalleryItem[] = [
  {
    title: 'Card',
    draw: () => (
      <View style={styles.list}>
        <Card {...analytics} onPress={press}>
          {content}
        </Card>
        <Card {...analytics} onPress={press} disabled>
          {content}
        </Card>
      </View>
    ),
  },
  {title: 'NudeInfoCard', draw: () => <NudeInfoCard {...analytics}>{content}</NudeInfoCard>},
  {
    title: 'Status of a notice',
    // Runs over the values of InfoType, so a status added there gets its sample without a change
    // here. The value is key, status and visible text at once, so the values have to be distinct.
    draw: () => (
      <View style={styles.list}>
        {Object.values(InfoType).map(status => (
          <CardWrapper key={status} {...analytics} behaviour={{status}}>
            <ParaMed text={status} weight={FontWeight.SemiBold} />
          </CardWrapper>
        ))}
      </View>
    ),
  },
  {
    title: 'Pressable, with a border',
    draw: () => (
      <CardWrapper
        {...analytics}
        behaviour={{onPress: press}}
        borderColor={defaultColor(ColorType.Primary, 0)}
      >
        {content}
      </CardWrapper>
    ),
  },
  {
    title: 'Selectable: chosen, not chosen, disabled',
    // The first two objects leave disabled out, so it arrives as undefined. The index can serve as
    // key because the list is fixed and its order does not change.
    draw: () => (
      <View style={styles.list}>
        {[{selected: true}, {selected: false}, {selected: false, disabled: true}].map(
          ({selected, disabled}, index) => (
            <CardWrapper
              key={index}
              {...analytics}
              disabled={disabled}
              behaviour={{selected, onStateChange: press}}
            >
              {content}
            </CardWrapper>
          ),
        )}
      </View>
    ),
  },
  {
    title: 'NudgeCard',
    // The overrides must follow the spread. Placed before it, the warning status and icon would be
    // overwritten by those of nudge.
    draw: () => (
      <View style={styles.list}>
        <NudgeCard {...nudge} label={<GeneralBadge text="New" type={BadgeType.Warning} />} />
        <NudgeCard {...nudge} behaviour={{status: InfoType.Warning}} icon={<WarningIcon />} />
        <NudgeCard {...nudge} disabled />
      </View>
    ),
  },
  {
    title: 'PlainCard',
    draw: () => <PlainCard {...pictured} badge={<GeneralBadge text="Joined" type={BadgeType.Success} />} />,
  },
  {title: 'AppIconCard', draw: () => <AppIconCard {...pictured} imageSource={icons.tavrin} />},
  {
    title: 'IllustrationCard, disabled',
    draw: () => <IllustrationCard {...pictured} imageSource={icons.celebration} disabled />,
  },
  {
    title: 'LogoCard, without its picture',
    draw: () => (
      <LogoCard
        {...pictured}
        imageSource={{uri: ''}}
        badge={<GeneralBadge text="Partner" type={BadgeType.Info} />}
      />
    ),
  },
  {
    title: 'Badges',
    draw: () => (
      <View style={styles.badges}>
        {Object.values(BadgeType).map(type => (
          <GeneralBadge key={type} text={type} type={type} weight={FontWeight.SemiBold} />
        ))}
      </View>
    ),
  },
  {
    title: 'ElementList',
    // The items may include undefined, as a caller gets from a conditional element; here one
    // stands between two real items, next to a separator one unit high.
    draw: () => (
      <ElementList
        items={[content, undefined, content]}
        itemSeparatorComponent={<View style={styles.line} />}
      />
    ),
  },
];

const styles = StyleSheet.create({
  list: {gap: defaultSpacing(SpacingType.Small)},
  badges: {flexDirection: 'row', flexWrap: 'wrap', gap: defaultSpacing(SpacingType.Small)},
  line: {height: 1, backgroundColor: defaultColor(ColorType.Base, 3)},
});
