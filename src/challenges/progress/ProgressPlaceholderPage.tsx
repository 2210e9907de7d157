/*
 * Shows a centred message in place of progress: a title and a description, with an optional
 * picture, link and note. It holds no state and draws what the configuration says. A tap on the
 * link runs followLink behind the full-screen loader, and a banner appears when nothing could be
 * opened.
 */
import React from 'react';
import {Image, ScrollView, StyleSheet} from 'react-native';
import {joinWithDelimiter, pascalCase} from '../../core/text';
import {scrollByKey} from '../../native/keyPress';
import {routeLink} from '../../api/links';
import {AppAssets} from '../../assets/AppAssets';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {InfoCircleIcon} from '../../ui/icons/marks';
import {BannerNotification} from '../../ui/overlays/banners';
import {whileLoading} from '../../ui/overlays/FullScreenLoader';
import {pictureByName} from '../../ui/progress/cardSettings';
import {Header1, ParaMed} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {ProgressPlaceholderConfig} from './progressApi';

/** Stands where there is no progress yet. */
export function ProgressPlaceholderPage({
  title,
  image,
  description,
  link,
  info,
  screenName,
}: ProgressPlaceholderConfig & {screenName?: string}) {
  // The configuration names the picture by a string, which is looked up among the bundled icons.
  // When there is no match the picture is left out and the text moves up, rather than leaving a
  // gap.
  const picture = pictureByName(AppAssets.images.icons, image ?? '');
  // Builds the ids of the link and the note from one common beginning. A link reading "Find out
  // more" adds its pascal-cased text as the last part, so the id changes with the wording that the
  // back end sends.
  const analyticsId = (...parts: string[]) =>
    joinWithDelimiter([screenName, 'ProgressPlaceHolder', ...parts]);
  return (
    <ScrollView contentContainerStyle={styles.page} {...scrollByKey(title)}>
      <Header1 weight={FontWeight.ExtraBold} text={title} textAlign="center" layout={styles.title} />
      {picture ? <Image source={picture} style={styles.picture} accessibilityIgnoresInvertColors /> : null}
      <ParaMed
        weight={FontWeight.SemiBold}
        text={description}
        textAlign="center"
        layout={styles.description}
      />
      {link?.text ? (
        <LinkMedButton
          text={link.text}
          accessibilityText={link.text}
          onPress={() => void whileLoading(() => followLink(link.uri))}
          appAnalyticsId={analyticsId(pascalCase(link.text))}
          testID="progress-placeholder-link"
        />
      ) : null}
      {info ? (
        <NudgeCard
          behaviour={{status: InfoType.Default}}
          icon={<InfoCircleIcon />}
          title={info.title}
          description={info.description}
          layout={styles.info}
          appAnalyticsId={analyticsId('ProgressInfo', 'NudgeCard')}
        />
      ) : null}
    </ScrollView>
  );
}

/** Without a network the app can't tell whether the link may open. */
const followLink = (path: string) =>
  routeLink(path, {}, {onNothingOpened: () => BannerNotification.genericError()});

/**
 * The common gap below the title and the picture and above the note, kept in one place so that
 * they stay equal.
 */
const base = defaultSpacing(SpacingType.Base);

/**
 * Growing rather than taking a fixed height lets the content fill the screen, so that short
 * content is centred vertically, while long content can still exceed the screen and scroll. The
 * page centres its children horizontally, which would shrink the note to its content; stretching
 * the note alone gives it the full width. The picture is capped at the page's width and scaled to
 * fit, so a large one is neither cropped nor distorted.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    justifyContent: 'center',
    alignItems: 'center',
    padding: defaultSpacing(SpacingType.Medium),
  },
  title: {marginBottom: base},
  picture: {maxWidth: '100%', marginBottom: base, resizeMode: 'contain'},
  description: {marginBottom: defaultSpacing(SpacingType.Large)},
  info: {alignSelf: 'stretch', marginTop: base},
});
