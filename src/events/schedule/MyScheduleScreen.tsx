import React, {useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import type {ScreenProps} from '../../core/screenProps';
import {Navigation} from '../../core/routeNames';
import {joinWithDelimiter, removeSpaces} from '../../core/text';
import {useAppStateEffect} from '../../core/useAppStateEffect';
import {useNewDayEffect} from '../../core/useNewDayEffect';
import {myScheduleApi, type EventSessionSummary} from '../../api/myScheduleApi';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {WarningIcon} from '../../ui/icons/marks';
import {Page} from '../../ui/page/Page';
import {Opening} from '../../ui/states/Opening';
import {ItemSeparator, RefreshableFlatList} from '../../ui/states/RefreshableLists';
import {PageTab} from '../../ui/tabs/PageTab';
import {Header3, ParaSmall} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {MySessionItem} from './MySessionItem';

type MySessionType = 'upcoming' | 'attended';

const SCREEN_NAME = 'MyScheduleScreen';

/** What the user has booked, and where they have been. */
export function MyScheduleScreen({navigation, route}: ScreenProps<'MySchedule'>) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const [schedule, fetch] = useGetApiEffect(myScheduleApi.fetchMyScheduleData);
  // On a session's page people cancel, and hear what the organiser has changed.
  useNewDayEffect(() => fetch.refresh(true), {alsoOnReturn: true});
  // A session may have ended meanwhile. The page can't know: its times are texts to show.
  useAppStateEffect({onForeground: () => navigation.isFocused() && fetch.refresh(true)});
  const [type, setType] = useState<MySessionType>('upcoming');
  const sessions = schedule?.[type] ?? [];
  const {title, text, nothing} = texts[type];
  const tab = (value: MySessionType) => ({
    value,
    label: `${schedule?.[value].length ?? 0} ${t(texts[value].title)}`,
  });
  const barColor = defaultColor(ColorType.Secondary, 0);

  return (
    <Page
      title={t('MySchedule-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      hasOwnScrolling
      hideShadow
      backgroundColor={barColor}
    >
      <PageTab
        items={[tab('upcoming'), tab('attended')]}
        selectedValue={type}
        onSelected={value => setType(value as MySessionType)}
        backgroundColor={barColor}
        appAnalyticsId={SCREEN_NAME}
      />
      <RefreshableFlatList
        data={sessions}
        keyExtractor={({id}) => id}
        apiEffect={fetch}
        contentContainerStyle={styles.list}
        ItemSeparatorComponent={ItemSeparator}
        emptyViewDetails={{
          show: !sessions.length,
          icon: <Image source={AppAssets.images.event.calendarEmpty} />,
          title: t(nothing),
          actionText: t('Global-CTA-BrowseActivitiesNow'),
          action: () => navigation.navigate(Navigation.ExploreEvents),
          screenName: 'SessionList-Empty-View',
        }}
        ListHeaderComponent={
          <View style={styles.header}>
            <Header3 text={t(title)} weight={FontWeight.ExtraBold} />
            <ParaSmall text={t(text)} weight={FontWeight.SemiBold} />
            {type === 'upcoming' && sessions.some(({status}) => status !== 'canceled') ? (
              // It stands there whenever the list does: no news.
              <Opening>
                <PenaltyWarning />
              </Opening>
            ) : null}
          </View>
        }
        renderItem={({item}) => (
          <MySessionItem
            item={item}
            userGAQStatus={schedule?.userGAQHealthDeclaration?.status}
            screenName={joinWithDelimiter([SCREEN_NAME, 'SessionList', shortName(item)])}
          />
        )}
      />
    </Page>
  );
}

const texts = {
  upcoming: {
    title: 'MySchedule-Upcoming-Title',
    text: 'MySchedule-Upcoming-Desc',
    nothing: 'MySchedule-Upcoming-Empty-Title',
  },
  attended: {
    title: 'MySchedule-Attended-Title',
    text: 'MySchedule-Attended-Desc',
    nothing: 'MySchedule-Attended-Empty-Title',
  },
} as const;

/** "Morning Yoga - East" counts as "MorningYoga" in the analytics. */
const shortName = ({eventName}: EventSessionSummary) => removeSpaces(eventName.split('-')[0]!);

function PenaltyWarning() {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  return (
    <NudgeCard
      icon={<WarningIcon />}
      title={t('MySchedule-Upcoming-NudgeCard-WarningCancelBooking-Title')}
      description={t('MySchedule-Upcoming-NudgeCard-WarningCancelBooking-Desc')}
      behaviour={{status: InfoType.Warning}}
      appAnalyticsId={`${SCREEN_NAME}-CancelBooking-WarningCard`}
      layout={styles.warning}
    />
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  list: {padding: medium},
  header: {gap: defaultSpacing(SpacingType.Smallest), marginBottom: medium},
  warning: {marginTop: medium},
});
