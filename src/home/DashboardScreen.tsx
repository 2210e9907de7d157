import React, {memo, useEffect, useMemo, useRef, useState} from 'react';
import {Animated, StyleSheet, View, type ScrollView, type ViewStyle} from 'react-native';
import {useAppStateSetters} from '../core/appState';
import {useFeatureFlag} from '../core/featureFlags';
import {featureToggleNames} from '../core/featureToggles';
import type {ScreenProps} from '../core/screenProps';
import {DASHBOARD_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {isBrowser} from '../native/platform';
import {ErrorPage} from '../ui/states/ErrorView';
import {InlineLoader} from '../ui/states/InlineLoader';
import {NavigationBar} from '../ui/page/NavigationBar';
import {IOSRefreshControl, refreshControlOf} from '../ui/states/RefreshableLists';
import {NavigationScreenContainer} from '../ui/page/ScreenContainer';
import {ColorType, defaultColor, defaultSpacing, SpacingType} from '../ui/theme/theme';
import {HomeFetchContext, HomeRecordContext} from './homeContexts';
import type {HomeRecord} from './homeRecord';
import {MessageBell} from './MessageBell';
import {RatingSheet} from './rating/RatingSheet';
import {homeSections} from './sections';
import {SectionFrame} from './sections/SectionFrame';
import {useDashboardEffect} from './useDashboardEffect';
import {greetAgain} from './useRefreshRules';
import {HEADER_CARD_HEIGHT, ZestCoinsHeader} from './ZestCoinsHeader';

declare module '../core/screenProps' {
  interface RouteParams {
    HomeScreen: {
      /** Given by the sign-up of another health programme. */
      vktOnboardingId?: string;
      /** Shown once, in the success banner. */
      notification?: string | null;
    };
  }
}

const SCREEN_NAME = 'HomeScreen';

/** Its rules run anew with each return to home; the page is drawn only when something in it has changed. */
export function DashboardScreen({route}: ScreenProps<'HomeScreen'>) {
  const {home, fetch, ...rating} = useDashboardEffect();
  const {isError, isRefreshing, isNetworkAvailable} = fetch;
  const pageFetch = useMemo(() => fetch, [isError, isRefreshing, isNetworkAvailable]); // eslint-disable-line react-hooks/exhaustive-deps -- that it is loading shows only in parts that read it themselves
  return (
    <HomeRecordContext.Provider value={home}>
      <HomeFetchContext.Provider value={fetch}>
        <Dashboard
          {...rating}
          route={route}
          fetch={pageFetch}
          zestCoins={home.zestCoins}
          rewardsCount={home.rewardsCount}
        />
      </HomeFetchContext.Provider>
    </HomeRecordContext.Provider>
  );
}

type DashboardProps = Omit<ReturnType<typeof useDashboardEffect>, 'home'> &
  Pick<HomeRecord, 'zestCoins' | 'rewardsCount'> &
  Pick<ScreenProps<'HomeScreen'>, 'route'>;

const Dashboard = memo(function Dashboard({
  route,
  fetch,
  isKnown,
  zestCoins,
  rewardsCount,
  sessionToRate,
  isRated,
  setRated,
  hideFeedback,
}: DashboardProps) {
  const setters = useAppStateSetters();
  const list = useRef<ScrollView>(null);
  const [scrollOffset] = useState(() => new Animated.Value(0));
  const [followScrolling] = useState(() =>
    Animated.event([{nativeEvent: {contentOffset: {y: scrollOffset}}}], {useNativeDriver: !isBrowser}),
  );
  const [ratingHeight, setRatingHeight] = useState(0);
  // The folded header lies over the bell.
  const [showTop] = useState(() => () => list.current?.scrollTo({y: 0, animated: false}));

  useEffect(() => {
    // The list that follows the error page starts at its top.
    list.current?.scrollTo({y: 0, animated: false});
    scrollOffset.setValue(0);
  }, [fetch.isError, scrollOffset]);

  const covered = sessionToRate ? ratingHeight : 0;

  const pullToRefresh = () => {
    greetAgain(setters);
    fetch.refresh();
  };

  return (
    <NavigationScreenContainer route={route}>
      <Bar onBellFocus={showTop} />
      {/* Read where it is seen, though it is drawn over the list. */}
      <ZestCoinsHeader
        zestCoins={zestCoins}
        rewardsCount={rewardsCount}
        backgroundColor={barColor}
        animatedValue={scrollOffset}
      />
      {fetch.isError ? (
        <View style={styles.error}>
          <ErrorPage fetch={fetch} screenName={SCREEN_NAME} />
        </View>
      ) : null}
      {/* Stays behind the error page: a tracker may be in the middle of its sync. */}
      <View style={fetch.isError ? styles.unseen : styles.list}>
        <Animated.ScrollView
          ref={list}
          refreshControl={refreshControlOf(fetch, pullToRefresh, HEADER_CARD_HEIGHT)}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={{paddingBottom: END + covered}}
          // A browser scrolls what the keyboard reaches to where it can be seen.
          style={{scrollPaddingBottom: covered} as ViewStyle}
          scrollEventThrottle={1}
          onScroll={followScrolling}
        >
          <View style={styles.underHeader}>
            <IOSRefreshControl refreshing={fetch.isRefreshing} />
          </View>
          {isKnown ? null : <InlineLoader />}
          {/* They ask for what is theirs meanwhile, and come all at once: nothing moves under a finger. */}
          <View style={isKnown ? styles.sections : styles.unseen}>
            {homeSections.map(section => (
              <SectionFrame key={section.id} section={section} screenName={SCREEN_NAME} />
            ))}
          </View>
        </Animated.ScrollView>
      </View>
      {sessionToRate && (isRated || !fetch.isError) ? (
        <RatingSheet
          key={sessionToRate.id}
          session={sessionToRate}
          onRated={setRated}
          hide={hideFeedback}
          onHeight={setRatingHeight}
        />
      ) : null}
    </NavigationScreenContainer>
  );
});

const Bar = memo(function Bar({onBellFocus}: {onBellFocus: () => void}) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const hasBell = useFeatureFlag(featureToggleNames.showNotificationMessageBellToggle);
  return (
    <NavigationBar
      title={t('Home-AppHeader')}
      backgroundColor={barColor}
      hideShadow
      screenName={SCREEN_NAME}
      customNavBarIcon={hasBell ? <MessageBell onKeyFocus={onBellFocus} /> : undefined}
    />
  );
});

const barColor = defaultColor(ColorType.Primary, 0);
/** Below the last section. */
const END = defaultSpacing(SpacingType.Largest);

const styles = StyleSheet.create({
  error: {flex: 1, justifyContent: 'center'},
  list: {flex: 1},
  unseen: {display: 'none'},
  sections: {gap: defaultSpacing(SpacingType.Medium)},
  // The first section follows at the distance of the others.
  underHeader: {
    minHeight: HEADER_CARD_HEIGHT + defaultSpacing(SpacingType.Small),
    marginBottom: defaultSpacing(SpacingType.Medium),
  },
});
