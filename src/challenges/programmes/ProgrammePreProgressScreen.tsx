/*
 * Tells a user who has joined a programme when it will start, in place of its progress. Everything
 * shown comes from the route parameters, without a request, and the type decides between the
 * wording for a series and that for a challenge.
 */
import React from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {CHALLENGE_MANAGEMENT, SERIES_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Page} from '../../ui/page/Page';
import {barColors} from '../barColors';
import {ProgressPlaceholderPage} from '../progress/ProgressPlaceholderPage';
import {ProgrammeType} from './vocabulary';

declare module '../../core/screenProps' {
  interface RouteParams {
    /** The date is shown as it stands. A challenge when the type is missing. */
    ProgrammePreProgress: {name?: string; startDate?: string; type?: string};
  }
}

const SCREEN_NAME = 'ProgrammePreProgressScreen';

/** Joined, but not started yet. */
export function ProgrammePreProgressScreen({route}: ScreenProps<'ProgrammePreProgress'>) {
  // Texts of both kinds are used, so both namespaces are needed whichever type is shown.
  const {t} = useTranslation([CHALLENGE_MANAGEMENT, SERIES_MANAGEMENT]);
  // Empty strings stand in for a missing name or date, so that the texts are filled with nothing
  // rather than undefined.
  const {name = '', startDate = '', type} = route.params ?? {};
  // Any type other than SERIES, an unknown one included, gets the wording for a challenge.
  const isSeries = type === ProgrammeType.SERIES;
  return (
    <Page
      title={isSeries ? t('SeriesProgress-AppHeader') : t('ChallengeProgress-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hasOwnScrolling
      {...barColors}
    >
      <ProgressPlaceholderPage
        title={
          isSeries
            ? t('SeriesProgress-Desc-JoinedSeries', {seriesName: name})
            : t('ChallengeProgress-Desc-JoinedChallenge', {challengeName: name})
        }
        image="celebration"
        description={
          isSeries
            ? t('SeriesProgress-Title-JoinedSeries', {startDate})
            : t('ChallengeProgress-Title-JoinedChallenge', {startDate})
        }
        link={{text: t('Global-CTA-GoToHome'), uri: 'home'}}
        screenName={SCREEN_NAME}
      />
    </Page>
  );
}
