/*
 * Lists event sessions by day and opens the one that is tapped. The groups become sections of a
 * refreshable list, whose loading, empty view and end-of-list handling come from the caller
 * through the props passed on. The component holds no state: loading more, trying again and
 * refreshing after a booking are all the caller's work, reached through callbacks.
 */
import React, {type ComponentProps, type ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';
import type {EventSessionSummary} from '../../api/myScheduleApi';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkMedButton} from '../../ui/buttons/buttons';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {ItemSeparator, RefreshableSectionList} from '../../ui/states/RefreshableLists';
import {Header3, ParaSmall} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {EventSessionGroup} from '../eventsService';
import {SessionItem} from './SessionItem';

/**
 * The shape that a section list works with: it takes the rows from `data`, while `title` is ours.
 */
interface Section {
  title: string;
  data: EventSessionSummary[];
}

/**
 * Picked from the list's own props, so their types follow the list; they are handed on unchanged.
 */
interface ContentProps extends Pick<
  ComponentProps<typeof RefreshableSectionList<EventSessionSummary, Section>>,
  'apiEffect' | 'emptyViewDetails' | 'onEndReached'
> {
  /**
   * The labels should differ from group to group, because the first heading is recognised by its
   * label.
   */
  groups: EventSessionGroup[];
  /** Over several days: each has its heading. */
  hasHeadings: boolean;
  /**
   * Shows a loader below the last row. It doesn't exclude `retryMore`: with both set, both appear.
   */
  isLoadingMore?: boolean;
  /** Loading more has failed. */
  retryMore?: () => void;
  showDistanceLabel?: boolean;
  showRecommended?: boolean;
  /**
   * Scrolls with the rows, as it is the list's own header.
   */
  header?: ReactElement | null;
  /** Runs when the user comes back from a session that they have booked or cancelled. */
  onBack: () => void;
  /** Before a session opens. */
  willOpen?: () => void;
  /** Room for what floats over the end of the list. */
  bottomRoom?: number;
  /**
   * The start of the analytics ids of the rows and of the retry button.
   */
  screenName: string;
}

/** Sessions to choose from. */
export function Content({
  groups,
  hasHeadings,
  isLoadingMore,
  retryMore,
  showDistanceLabel,
  showRecommended,
  header,
  onBack,
  willOpen,
  bottomRoom = defaultSpacing(SpacingType.Largest),
  screenName,
  ...list
}: ContentProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const navigation = useScreenNavigation();
  // `willOpen` runs before the navigation, while this screen is still in front. The names travel
  // along with the ids, and `onBack` goes as a route parameter for the detail screen to call.
  const open = ({id, eventId, eventName, programme}: EventSessionSummary) => {
    willOpen?.();
    const names = {eventName, programmeName: programme};
    navigation.navigate(Navigation.EventSessionDetail, {eventId, sessionId: id, ...names, onBack});
  };
  // The caller's props are spread first, so the ones set here win. Keys carry the index because a
  // session may occur twice: id 7 at places 0 and 3 gives "7 0" and "7 3". The footer is drawn
  // even with nothing to load or retry, since it also holds the room at the bottom.
  return (
    <RefreshableSectionList<EventSessionSummary, Section>
      {...list}
      sections={groups.map(({dateFullLabel, sessions}) => ({title: dateFullLabel, data: sessions}))}
      keyExtractor={({id}, index) => `${id} ${index}`}
      renderItem={({item}) => (
        <SessionItem
          data={item}
          onPress={() => open(item)}
          showDistanceLabel={showDistanceLabel}
          showRecommended={showRecommended}
          screenName={joinWithDelimiter([screenName, 'Content'])}
        />
      )}
      renderSectionHeader={({section}) =>
        hasHeadings ? <DayHeading {...section} isFirst={section.title === groups[0]?.dateFullLabel} /> : null
      }
      stickySectionHeadersEnabled={false}
      ItemSeparatorComponent={ItemSeparator}
      initialNumToRender={10}
      onEndReachedThreshold={0.1}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      contentContainerStyle={styles.list}
      ListHeaderComponent={header}
      ListFooterComponent={
        <View style={{paddingBottom: bottomRoom}}>
          {isLoadingMore ? (
            <View style={styles.loader}>
              <InlineLoader />
            </View>
          ) : null}
          {retryMore ? (
            <LinkMedButton
              text={t('Global-CTA-PleaseTryAgain')}
              onPress={retryMore}
              layout={styles.retry}
              appAnalyticsId={joinWithDelimiter([screenName, 'Content', 'RetryMore'])}
            />
          ) : null}
        </View>
      }
    />
  );
}

/**
 * The count is that of the sessions loaded for this day so far, so it can grow when more are
 * loaded. The first heading goes without the top margin that sets later days apart from the rows
 * above them.
 */
function DayHeading({title, data, isFirst}: Section & {isFirst: boolean}) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  return (
    <View style={[styles.heading, !isFirst && styles.laterHeading]}>
      <Header3 text={title} weight={FontWeight.ExtraBold} />
      <ParaSmall text={t('Events-Label-FoundEvent', {count: data.length})} weight={FontWeight.SemiBold} />
    </View>
  );
}

/**
 * Only fixed values are here; the footer's padding depends on `bottomRoom` and is set inline.
 */
const styles = StyleSheet.create({
  list: {paddingHorizontal: defaultSpacing(SpacingType.Medium)},
  heading: {marginBottom: defaultSpacing(SpacingType.Small)},
  laterHeading: {marginTop: defaultSpacing(SpacingType.Large)},
  loader: {marginVertical: 20},
  retry: {alignSelf: 'center', marginVertical: 20},
});
