/*
 * Shows a card when the lifestyle category, the partner programmes or both have reached their cap,
 * and nothing otherwise. The categories come from the caller, and the text depends on how many of
 * the two are found. Acknowledgements play no part here, so the card stays after the sheet about
 * the same cap has been accepted.
 */
import React from 'react';
import {Image, type StyleProp, type ViewStyle} from 'react-native';
import {useAppState} from '../../core/appState';
import {convertToDateString} from '../../core/dates';
import {ExternalConfigs} from '../../core/externalConfigs';
import type {RewardsCategorySummary} from '../../core/sharedTypes';
import {joinWithDelimiter} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {openLink} from '../../ui/web/openLink';

interface CapExceededNudgeProps {
  screenName: string;
  rewardsCategoriesSummary: RewardsCategorySummary[];
  style?: StyleProp<ViewStyle>;
}

/**
 * These two are matched against the `id` of a category. Categories with another id never bring up
 * the card.
 */
const LIFESTYLE = 1;
const PARTNER_PROGRAMMES = 2;
/**
 * A missing date is passed on as an empty text. The format has day and month but no year.
 */
const dayOf = (date = '') => convertToDateString(date, 'DD MMM');

/** Stands for as long as a category has reached its cap for the year. */
export function CapExceededNudge({screenName, rewardsCategoriesSummary, style}: CapExceededNudgeProps) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const externalConfigs = useAppState('externalConfigs');
  // Gives the category itself rather than a yes or no, because the texts need its name and date.
  // It is undefined when the category is absent or below its cap.
  const reached = (wanted: number) =>
    rewardsCategoriesSummary.find(({id, capExceeded}) => id === wanted && capExceeded);
  const lifestyle = reached(LIFESTYLE);
  const partnerProgrammes = reached(PARTNER_PROGRAMMES);
  // With only category 2 at its cap, `lifestyle` is undefined and this becomes the partner
  // programmes. With both it is the lifestyle one, but the text for two is used then and names
  // each.
  const only = lifestyle ?? partnerProgrammes;
  if (!only) return null;

  const description =
    lifestyle && partnerProgrammes
      ? t('MyRewards-Card-CapExceeded-Description-For-Two-Categories', {
          lifestyleCategoryName: lifestyle.name,
          lifestyleCapExceededAt: dayOf(lifestyle.capExceededAt),
          partnerProgrammesCategoryName: partnerProgrammes.name,
          partnerProgrammesCapExceededAt: dayOf(partnerProgrammes.capExceededAt),
        })
      : t('MyRewards-Card-CapExceeded-Description-For-One-Category', {categoryName: only.name});
  // Also the first part of the link's identifier, so renaming it changes both.
  const appAnalyticsId = joinWithDelimiter([screenName, 'CapExceededNudge']);
  return (
    <NudgeCard
      layout={style}
      icon={
        <Image
          source={AppAssets.images.icons.capExceeded}
          style={{width: 12, height: 12}}
          accessibilityIgnoresInvertColors
        />
      }
      title={t('MyRewards-Card-CapExceeded-Title')}
      description={description}
      link={{
        text: t('MyRewards-Card-CapExceeded-FindOutMore'),
        onPress: () =>
          void openLink(externalConfigs.TAVR_APP_REWARD_FAQ ?? ExternalConfigs.TAVR_APP_REWARD_FAQ),
        appAnalyticsId: joinWithDelimiter([appAnalyticsId, 'FindOutMoreLink']),
      }}
      appAnalyticsId={appAnalyticsId}
    />
  );
}
