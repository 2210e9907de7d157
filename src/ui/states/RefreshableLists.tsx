// Lists bound to a request: they show its loader, error or empty view, and refresh it when pulled down.
import React, {memo, useState, type ReactElement, type Ref} from 'react';
import {
  FlatList,
  ScrollView,
  SectionList,
  StyleSheet,
  View,
  type FlatListProps,
  type ListRenderItem,
  type ListRenderItemInfo,
  type ScrollViewProps,
  type SectionListProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {AnimationPlayer} from '../../native/animationPlayer';
import {isBrowser, platformUtils} from '../../native/platform';
import {RefreshControl} from '../../native/refreshControl';
import type {EmptyViewDetails} from './EmptyView';
import {FetchHandlerScreen} from './FetchHandlerScreen';
import type {ApiFetchState} from './fetchState';
import {defaultSpacing, SpacingType} from '../theme/theme';
import {Cell} from './listCell';
import {Opening} from './Opening';
import {useIsLate} from './useIsLate';

interface RefreshableProps {
  /** The state that the screen's `useGetApiEffect` gives. */
  apiEffect?: ApiFetchState;
  emptyViewDetails?: EmptyViewDetails;
  /** Of the box around the list. */
  layout?: StyleProp<ViewStyle>;
}

/** `progressViewOffset` is how much of the list's top something else covers. */
export const refreshControlOf = (
  apiEffect?: ApiFetchState,
  onRefresh = apiEffect?.refresh,
  progressViewOffset?: number,
) => (
  <RefreshControl
    progressViewOffset={progressViewOffset}
    refreshing={apiEffect?.isRefreshing ?? false}
    onRefresh={onRefresh}
    tintColor="transparent"
    colors={['transparent']}
    style={styles.refreshControl}
  />
);

interface FrameProps extends RefreshableProps {
  hidesStates?: boolean;
  children: ReactElement;
}

function RefreshableFrame({apiEffect, emptyViewDetails, layout, hidesStates, children}: FrameProps) {
  const stateView = hidesStates ? null : FetchHandlerScreen({fetch: apiEffect, emptyViewDetails});
  const reload = useReload(!!stateView, apiEffect);
  return (
    <View style={[styles.frame, layout, reload === 'another' && styles.outdated]}>
      {stateView && !reload ? (
        stateView
      ) : (
        <>
          <IOSRefreshControl refreshing={apiEffect?.isRefreshing} />
          <Opening>
            <Held isHeld={!!reload}>{children}</Held>
          </Opening>
        </>
      )}
    </View>
  );
}

/**
 * For a moment, content that is on the screen stays as it is while it loads afresh, place and all, instead of flashing
 * away for an answer that comes at once. Tells whether the same is asked once more, or another question.
 */
function useReload(hasStateView: boolean, fetch?: ApiFetchState): 'same' | 'another' | undefined {
  const {isLoading = false, retryCount = 0} = fetch ?? {};
  /** How often the content on the screen had been asked for anew; null without content. */
  const [drawnAt, setDrawnAt] = useState<number | null>(null);
  const newest = hasStateView ? null : retryCount;
  if (!isLoading && drawnAt !== newest) setDrawnAt(newest);
  const isLate = useIsLate(isLoading);
  if (!hasStateView || !isLoading || drawnAt === null || isLate) return undefined;
  return drawnAt === retryCount ? 'another' : 'same';
}

interface HeldProps {
  isHeld: boolean;
  children: ReactElement;
}
/** Isn't drawn anew while it is held: its data is gone already. */
const Held = memo(
  ({children}: HeldProps) => children,
  (_drawn, {isHeld}) => isHeld,
);

type RowProps<Item> = ListRenderItemInfo<Item> & {draw: ListRenderItem<Item> | null | undefined};
/** Draws a row only when the list draws it, not whenever the list asks for it. */
const Row = <Item,>({draw, ...info}: RowProps<Item>) => draw?.(info);

type RefreshableFlatListProps<Item> = FlatListProps<Item> &
  RefreshableProps & {flatListRef?: Ref<FlatList<Item>>};

export const RefreshableFlatList = <Item,>({
  apiEffect,
  emptyViewDetails,
  layout,
  flatListRef,
  renderItem,
  ListFooterComponent = ListEnd,
  ...list
}: RefreshableFlatListProps<Item>) => (
  <RefreshableFrame apiEffect={apiEffect} emptyViewDetails={emptyViewDetails} layout={layout}>
    <FlatList
      {...PACE}
      {...list}
      ref={flatListRef}
      renderItem={info => <Row {...info} draw={renderItem} />}
      CellRendererComponent={Cell}
      ListFooterComponent={ListFooterComponent}
      refreshControl={refreshControlOf(apiEffect)}
      scrollIndicatorInsets={INDICATOR_INSETS}
    />
  </RefreshableFrame>
);

export const RefreshableScrollView = ({
  apiEffect,
  emptyViewDetails,
  layout,
  ...scrollView
}: ScrollViewProps & RefreshableProps & {ref?: Ref<ScrollView>}) => (
  <RefreshableFrame apiEffect={apiEffect} emptyViewDetails={emptyViewDetails} layout={layout}>
    <ScrollView
      scrollIndicatorInsets={INDICATOR_INSETS}
      {...scrollView}
      refreshControl={apiEffect && refreshControlOf(apiEffect)}
    />
  </RefreshableFrame>
);

type RefreshableSectionListProps<Item, Section> = SectionListProps<Item, Section> &
  RefreshableProps & {
    /** Off: the list is shown whatever the request's state. */
    isFetchHandlerScreenRequired?: boolean;
    /** In place of the request's own refresh. */
    onRefreshHandler?: () => void;
  };

export const RefreshableSectionList = <Item, Section>({
  apiEffect,
  emptyViewDetails,
  layout,
  isFetchHandlerScreenRequired = true,
  onRefreshHandler,
  ListFooterComponent = ListEnd,
  ...list
}: RefreshableSectionListProps<Item, Section>) => (
  <RefreshableFrame
    apiEffect={apiEffect}
    emptyViewDetails={emptyViewDetails}
    layout={layout}
    hidesStates={!isFetchHandlerScreenRequired}
  >
    <SectionList
      {...PACE}
      {...list}
      CellRendererComponent={Cell}
      ListFooterComponent={ListFooterComponent}
      refreshControl={refreshControlOf(apiEffect, onRefreshHandler)}
      scrollIndicatorInsets={INDICATOR_INSETS}
    />
  </RefreshableFrame>
);

export const ItemSeparator = memo(() => <View style={styles.separator} />);

const ListEnd = () => <View style={styles.listEnd} />;

/** The three dots that show where a list is pulled down. */
export const IOSRefreshControl = ({refreshing = false}: {refreshing?: boolean}) =>
  refreshing && platformUtils.isiOS() ? (
    <AnimationPlayer source={AppAssets.images.animations.threeDotsThreeColours} style={styles.dots} />
  ) : null;

// In a browser, drawing rows holds up the scrolling: so a few at a time, until there are one and a half screens of them
// before and after what is seen. Phones scroll by themselves, and would run into blank rows. The list hears of the
// scrolling in every frame: by default it does every third, too late for a quick finger's rows.
const PACE = isBrowser
  ? {windowSize: 4, maxToRenderPerBatch: 4, updateCellsBatchingPeriod: 80, scrollEventThrottle: 16}
  : {};

// Without it, iOS now and then draws the scroll indicator in the middle of the screen.
const INDICATOR_INSETS = {right: 1};

const styles = StyleSheet.create({
  // As a scroll view sizes itself: fills a screen, and takes its content's height inside another list.
  frame: {flexGrow: 1, flexShrink: 1},
  // The rows of one day must not open under the heading of the next.
  outdated: {pointerEvents: 'none'},
  refreshControl: {backgroundColor: 'transparent'},
  separator: {height: defaultSpacing(SpacingType.Small)},
  listEnd: {height: defaultSpacing(SpacingType.Largest)},
  dots: {position: 'absolute', top: 8, width: '100%', height: 24},
});
