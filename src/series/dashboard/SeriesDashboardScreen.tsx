/*
 * Shows one series as an overview, as the user's progress, or with tabs for both once registered.
 * Route parameters give what is known at the start, and the fetched details fill in the rest. The
 * page writes the id and name of the series into the shared series context and reads from there
 * whether it was completed. The join button stands below the overview only, once the details are
 * there.
 */
import React, {useEffect, useState} from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {scrollByKey} from '../../native/keyPress';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {SERIES_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ImageOnDetailScreen} from '../../ui/page/detailBlocks';
import {Page} from '../../ui/page/Page';
import {RefreshableScrollView} from '../../ui/states/RefreshableLists';
import {PageTab} from '../../ui/tabs/PageTab';
import {ProgrammeState} from '../../challenges/programmes/vocabulary';
import {SeriesProgressView} from '../progress/SeriesProgressView';
import {seriesApi} from '../seriesApi';
import {useSeriesContext} from '../SeriesContext';
import {SeriesPageTabTypes} from '../vocabulary';
import {JoinButton} from './JoinButton';
import {lacksHealthDeclaration, type Registration} from './joining';
import {SeriesDetailsView} from './SeriesDetailsView';

export interface SeriesDashboardParams extends Registration {
  id: string;
  /**
   * Shown as the title until the details arrive, and preferred to their name afterwards.
   */
  seriesName?: string;
  programmeState?: ProgrammeState;
  /** Missing counts as true. */
  isEligible?: boolean;
  /** Runs before the user joins: the list that led here is then out of date. */
  refreshProgrammes?: () => void | Promise<void>;
  /**
   * Applied once for each new parameter object; the user can switch tabs afterwards.
   */
  defaultSelectedTab?: SeriesPageTabTypes;
}

declare module '../../core/screenProps' {
  interface RouteParams {
    SeriesDashboardScreen: SeriesDashboardParams;
  }
}

/**
 * The key below is the series id, so another id mounts a new SeriesPage, with fresh state and with
 * the cleanup of the old one run.
 */
type DashboardProps = ScreenProps<'SeriesDashboardScreen'>;

/** An open page can be handed another series: nothing of the one before may stay. */
export const SeriesDashboardScreen = (props: DashboardProps) => (
  <SeriesPage key={props.route.params?.id} {...props} />
);

function SeriesPage({route}: DashboardProps) {
  const params: Partial<SeriesDashboardParams> = route.params ?? {};
  const {id = '', programmeState, isEligible = true, refreshProgrammes} = params;
  const {t} = useTranslation(SERIES_MANAGEMENT);
  const {seriesCompleted, dispatch} = useSeriesContext();
  const [details, fetch] = useGetApiEffect(seriesApi.fetchSeriesDetails, id);
  useNewDayEffect(fetch.refresh, {alsoOnReturn: true});
  // Stays empty until one of the two sources has a name; the effect below then runs again and
  // corrects the context.
  const seriesName = params.seriesName ?? details?.name ?? '';
  useEffect(() => {
    dispatch({type: 'SET_SERIES_DETAILS', payload: {seriesId: id, seriesName}});
  }, [id, seriesName, dispatch]);
  // Runs only when the page goes away. The flag lives in the shared context, so without this the
  // next series would open with the completed banner of this one.
  useEffect(() => () => dispatch({type: 'SET_SERIES_COMPLETED', payload: false}), [dispatch]);

  const hasRegistered = !!params.hasRegistered;
  const [tab, selectTab] = useSelectedTab(route.params);
  // The selected tab starts as Progress for everybody, so registration has to be tested too;
  // someone not registered sees the overview.
  const showsProgress = hasRegistered && tab === SeriesPageTabTypes.Progress;
  // Either source is enough, as the parameter may be missing and the details may still be loading.
  const hasEnded = programmeState === ProgrammeState.ENDED || details?.seriesState === ProgrammeState.ENDED;
  // False while the details load, so that no notice flashes up before the answer is known.
  const needsDeclaration = !!details && !hasEnded && lacksHealthDeclaration(details);
  return (
    <Page
      title={seriesName}
      screenName="SeriesDashboardScreen"
      route={route}
      hasOwnScrolling
      bottom={
        details && !showsProgress ? (
          <JoinButton
            seriesId={id}
            details={details}
            registration={params}
            disabled={needsDeclaration || !isEligible}
            refreshProgrammes={refreshProgrammes}
          />
        ) : null
      }
    >
      {hasRegistered ? (
        <PageTab
          items={[
            {value: SeriesPageTabTypes.Overview, label: t('SeriesOverview-TabLabel-Overview')},
            {value: SeriesPageTabTypes.Progress, label: t('SeriesOverview-TabLabel-Progress')},
          ]}
          selectedValue={tab}
          onSelected={value => selectTab(value as SeriesPageTabTypes)}
          appAnalyticsId="SeriesDashBoard"
        />
      ) : null}
      {showsProgress ? (
        <SeriesProgressView
          seriesId={id}
          seriesName={seriesName}
          details={details}
          needsDeclaration={needsDeclaration}
        />
      ) : (
        <RefreshableScrollView apiEffect={fetch} layout={{flex: 1}} {...scrollByKey(seriesName)}>
          {details ? (
            <>
              <HeroPicture key={details.mainBannerImgUrl} uri={details.mainBannerImgUrl} />
              <SeriesDetailsView
                details={details}
                isEligible={isEligible}
                isSeriesEnded={seriesCompleted}
                needsDeclaration={needsDeclaration}
                hasRegistered={hasRegistered}
              />
            </>
          ) : null}
        </RefreshableScrollView>
      )}
    </Page>
  );
}

/** Quizzes and workouts lead back to "My Progress" of the page that is still open. */
function useSelectedTab(params: SeriesDashboardParams | undefined) {
  const [tab, selectTab] = useState(SeriesPageTabTypes.Progress);
  const [followed, setFollowed] = useState<typeof params>();
  // Compared by identity during render, so the right tab is chosen before anything is drawn. A tab
  // that the user picks stays until new parameters come. Setting followed first is what ends the
  // repetition: without it each render would ask for another.
  if (followed !== params) {
    setFollowed(params);
    // Parameters without a tab leave the present choice alone.
    if (params?.defaultSelectedTab) selectTab(params.defaultSelectedTab);
  }
  return [tab, selectTab] as const;
}

function HeroPicture({uri}: {uri?: string}) {
  // Once loading has failed the picture stays away. The caller uses the address as key, so a new
  // address gets a new attempt.
  const [hasFailed, setHasFailed] = useState(false);
  if (!uri || hasFailed) return null;
  return <ImageOnDetailScreen fullImageUrl={{uri}} onError={() => setHasFailed(true)} />;
}
