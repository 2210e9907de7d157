/*
 * Merges the joined challenges and series of the dashboard into one row of tiles, the latest
 * registration first. Before that it settles what stands there instead, in a fixed order: a loader
 * during a reload, then a card to try again if either part has failed, then nothing if no
 * programme is left. Only after these checks are the tiles built, with the helpers at the end
 * choosing each one's placeholder and period.
 */
import React from 'react';
import {StyleSheet} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {sha256Hex} from '../../core/signing';
import {joinWithDelimiter} from '../../core/text';
import {AppAssets} from '../../assets/AppAssets';
import {ChallengeType} from '../../challenges/challenge';
import {programmeDate} from '../../challenges/detail/viewChallengeProgress';
import {programmeOnPressHandler} from '../../challenges/programmes/openProgramme';
import {ProgrammeTabs, type ProgrammeItem} from '../../challenges/programmes/programme';
import {DASHBOARD_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {EmptyView, EmptyViewType} from '../../ui/states/EmptyView';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {ParaSmallest} from '../../ui/text/text';
import {defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {DashboardDataStatus, type DashboardSection} from '../dashboardData';
import {ProgrammeTile} from './ProgrammeTile';
import {ScrollViewSection} from './ScrollViewSection';

interface MyProgrammesSectionProps {
  /**
   * A section that is missing, or has no data, counts as having no programmes and not as a
   * failure.
   */
  challenges?: DashboardSection<ProgrammeItem[]>;
  series?: DashboardSection<ProgrammeItem[]>;
  /**
   * While it is true, the loader takes the place of the tiles and of the error card alike.
   */
  isReloading: boolean;
  retry: () => void;
  screenName: string;
}

/**
 * Date.parse gives NaN for a missing or unreadable date, and NaN would upset the comparison when
 * sorting. As 0 it counts as the start of 1970, so such a programme ends up behind those with a
 * later date.
 */
const joinedAt = ({registeredAt = ''}: ProgrammeItem): number => Date.parse(registeredAt) || 0;

/** The newest first; of those joined together, challenges come before series. */
const newestFirst = (programmes: readonly ProgrammeItem[]): ProgrammeItem[] =>
  [...programmes].sort((a, b) => joinedAt(b) - joinedAt(a));

export function MyProgrammesSection({
  challenges,
  series,
  isReloading,
  retry,
  screenName,
}: MyProgrammesSectionProps) {
  const {t} = useTranslation(DASHBOARD_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  const id = joinWithDelimiter([screenName, 'MyProgrammesSection']);
  if (isReloading) return <InlineLoader />;
  // One failed section is enough: the other's programmes are held back too, so that half a list
  // doesn't pass for the whole.
  if ([challenges, series].some(section => section?.status === DashboardDataStatus.ERROR)) {
    return (
      <EmptyView
        type={EmptyViewType.CARD}
        title={t('DashboardMyProgramme-Empty-Title')}
        actionText={t('Global-CTA-TryAgain')}
        action={retry}
        layout={styles.error}
        screenName={joinWithDelimiter([id, 'EmptyView'])}
      />
    );
  }
  // Challenges go in first and the sort is stable, which is what keeps them ahead on equal dates.
  // A challenge joined on 1 March and a series joined on 5 March come out as series, challenge.
  const programmes = newestFirst([challenges, series].flatMap(section => section?.data ?? []));
  // Without this, the heading and the links to all programmes would stand around an empty row.
  if (!programmes.length) return null;
  return (
    <ScrollViewSection
      title={t('Home-Programmes-Heading')}
      viewAllAction={() => navigate(Navigation.Programmes, {defaultSelectedTab: ProgrammeTabs.Joined})}
      screenName={id}
    >
      {programmes.map((programme, index) => (
        <ProgrammeTile
          key={`${programme.type}-${programme.id}`}
          width={212}
          pictureHeight={114}
          pictureUrl={programme.dashboardImageUrl}
          placeholder={pictureOf(programme)}
          // An icon, which would be blown up.
          placeholderMode="center"
          name={programme.name}
          onPress={() => programmeOnPressHandler(programme, navigate)}
          appAnalyticsId={joinWithDelimiter([id, 'Programme', `Card${index + 1}`])}
          appAnalyticsParams={{programmeId: sha256Hex(programme.id), type: programme.challengeType}}
        >
          <Period {...programme} />
        </ProgrammeTile>
      ))}
    </ScrollViewSection>
  );
}

/**
 * A type other than NTVO_CHALLENGE, or none, gets the second icon, so there is a placeholder in
 * each case.
 */
const pictureOf = ({challengeType}: ProgrammeItem) =>
  challengeType === ChallengeType.NTVO_CHALLENGE
    ? AppAssets.images.icons.ntvoChallenge
    : AppAssets.images.icons.pedoraChallenge;

/**
 * Needs both dates: a programme with only one of them shows no period rather than half of it.
 */
const Period = ({startDate, endDate}: ProgrammeItem) =>
  startDate && endDate ? (
    <ParaSmallest
      weight={FontWeight.SemiBold}
      text={`${programmeDate(startDate)} - ${programmeDate(endDate)}`}
    />
  ) : null;

const styles = StyleSheet.create({error: {marginHorizontal: defaultSpacing(SpacingType.Medium)}});
