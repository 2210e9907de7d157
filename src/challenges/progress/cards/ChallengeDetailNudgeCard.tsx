/*
 * Draws a small card that leads from a progress page to the details of the challenge. Its title
 * and link are fixed, while the description depends on the subject of the page, found by putting
 * the given key into pascal case and looking it up in a table. Where the link goes is up to the
 * caller.
 */
import React from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {joinWithDelimiter, pascalCase} from '../../../core/text';
import {CHALLENGE_MANAGEMENT} from '../../../i18n/namespaces';
import type {TextKey} from '../../../i18n/textKeys';
import {useTranslation} from '../../../i18n/useTranslation';
import {InfoType} from '../../../ui/cards/CardWrapper';
import {NudgeCard} from '../../../ui/cards/NudgeCard';

/** By what a page is about. The back end writes it as "mealLog", "MEAL_LOG" or "Meal Log". */
const descriptions: Partial<Record<string, TextKey<typeof CHALLENGE_MANAGEMENT>>> = {
  Steps: 'ChallengeDetail-NudgeCard-About-Desc-Step',
  Mvpa: 'ChallengeDetail-NudgeCard-About-Desc-MVPA',
  Sleep: 'ChallengeDetail-NudgeCard-About-Desc-Sleep',
  Scans: 'ChallengeDetail-NudgeCard-About-Desc-Scan',
  Ntvo: 'ChallengeDetail-NudgeCard-About-Desc-NTVO',
  MealLog: 'ChallengeDetail-NudgeCard-About-Desc-Meal-Log',
  ThisWeek: 'ChallengeDetail-NudgeCard-About-Desc-This-Week',
  LastWeek: 'ChallengeDetail-NudgeCard-About-Desc-Last-Week',
};

/**
 * The key is optional, and so is the layout; the action is required, as the card always shows its
 * link.
 */
interface ChallengeDetailNudgeCardProps {
  descriptionKey?: string;
  action: () => void;
  layout?: StyleProp<ViewStyle>;
  screenName: string;
}

/** Closes every page about a challenge's progress. */
export function ChallengeDetailNudgeCard({
  descriptionKey,
  action,
  layout,
  screenName,
}: ChallengeDetailNudgeCardProps) {
  // The table holds translation keys, so a language change needs no change there; the text is only
  // resolved here, at render.
  const {t} = useTranslation(CHALLENGE_MANAGEMENT);
  // The lookup sees one spelling for each subject: "This Week" and "thisWeek" both become
  // "ThisWeek". Table keys therefore have to be in pascal case to be found. A subject without an
  // entry gives undefined, which the check further down passes on instead of translating, so the
  // card appears without a description.
  const description = descriptions[pascalCase(descriptionKey)];
  return (
    <NudgeCard
      behaviour={{status: InfoType.Default}}
      title={t('ChallengeDetail-NudgeCard-About-Title')}
      description={description && t(description)}
      link={{
        text: t('Global-CTA-ViewMore'),
        onPress: action,
        appAnalyticsId: joinWithDelimiter([screenName, 'ViewMore-Link']),
      }}
      layout={layout}
      appAnalyticsId={joinWithDelimiter([screenName, 'About-Card'])}
    />
  );
}
