/*
 * Frames a caller's cards as a section: a heading with a link beside it, and below them a row that
 * scrolls sideways and ends in a tile with the same target as the link. The cards come as
 * children, so their look and number are the caller's business, as is what happens on a press.
 */
import React, {type ReactNode} from 'react';
import {Image, ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkDefaultButton} from '../../ui/buttons/buttons';
import {Touchable} from '../../ui/buttons/Touchable';
import {ParaSmall} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {SectionHeading} from '../sections/SectionHeading';

interface ScrollViewSectionProps {
  title: string;
  viewAllAction: () => void;
  /**
   * Begins the analytics id of the link and the closing tile, with 'ViewAll' joined to it.
   */
  screenName: string;
  children: ReactNode;
}

/** A row of cards that scrolls sideways, and the way to all of them at both ends. */
export function ScrollViewSection({title, viewAllAction, screenName, children}: ScrollViewSectionProps) {
  const {t} = useTranslation(COMMON);
  // The closing tile takes a quarter of the window: 100 of 400.
  const {width} = useWindowDimensions();
  // Spread into both the link and the closing tile, so the two can't drift apart in what they do
  // or in the id they report.
  const viewAll = {
    appAnalyticsId: joinWithDelimiter([screenName, 'ViewAll']),
    onPress: viewAllAction,
  };
  return (
    <View style={styles.section}>
      <View style={styles.title}>
        <View style={styles.heading}>
          <SectionHeading text={title} />
        </View>
        <LinkDefaultButton {...viewAll} text={t('Global-CTA-ViewAll')} />
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
        {children}
        <Touchable {...viewAll} style={[styles.tile, {width: width / 4}]}>
          <Image
            source={AppAssets.images.icons.rightArrowInsideCircle}
            style={styles.arrow}
            accessibilityIgnoresInvertColors
          />
          <ParaSmall
            weight={FontWeight.ExtraBold}
            text={t('Global-CTA-ViewAll')}
            color={ColorName.CuriousBlue}
            textAlign="center"
          />
        </Touchable>
      </ScrollView>
    </View>
  );
}

/**
 * Used for the title's side padding and the cards' alike, so the first card starts in line with
 * the heading. The cards' padding belongs to the scrolled content, so they can move up to the
 * screen's edge.
 */
const medium = defaultSpacing(SpacingType.Medium);

/**
 * The heading's basis of 40% decides when the title row wraps. With 360 inside the padding it
 * claims 144, so a link that needs more than 216, gap included, moves to the next line.
 */
const styles = StyleSheet.create({
  section: {gap: defaultSpacing(SpacingType.Small)},
  title: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: medium,
    paddingHorizontal: medium,
  },
  // A link that leaves less goes below.
  heading: {flex: 1, flexBasis: '40%'},
  cards: {gap: medium, paddingHorizontal: medium, paddingBottom: 4},
  tile: {alignItems: 'center', justifyContent: 'center', gap: 4},
  arrow: {width: 30, height: 30},
});
