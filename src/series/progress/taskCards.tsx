// What today's task looks like, by its status.
import React, {type ReactNode} from 'react';
import {Image, StyleSheet, View, type ImageSourcePropType} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {SERIES_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LinkDefaultButton} from '../../ui/buttons/buttons';
import {RemotePicture} from '../../ui/cards/RemotePicture';
import {BalanceHeartIcon} from '../../ui/icons/marks';
import {ParaLarge, ParaSmall} from '../../ui/text/text';
import {defaultSpacing, FontWeight, Radius, SpacingType} from '../../ui/theme/theme';
import {QuizIcon} from '../timeline/taskIcons';
import {TaskType} from '../vocabulary';

/**
 * All but the type may be missing, as they come from a task whose details can be incomplete.
 */
interface TaskCardProps {
  imageUrl?: string;
  taskName?: string;
  taskType: TaskType;
  zestCoins?: number;
}

/**
 * Missing coins count as 0, and 0 shows no chip. A reward of 10 gives a chip with "10" and the
 * translated label.
 */
export function TaskCard({imageUrl, taskName, taskType, zestCoins = 0}: TaskCardProps) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  // The placeholder goes along because the address may be undefined. The type chips are two
  // separate checks, so a type that is neither of them gets no chip instead of a wrong one.
  return (
    <View style={styles.card}>
      <RemotePicture
        source={{uri: imageUrl}}
        placeholder={AppAssets.images.activityChallengeDashboard.heroImage}
        resizeMode="cover"
        style={styles.picture}
      />
      <ParaLarge weight={FontWeight.ExtraBold} text={taskName} textAlign="center" />
      <View style={styles.chips}>
        {taskType === TaskType.QUIZ ? (
          <Chip icon={<QuizIcon />} text={t('SeriesProgress-InfoCard-TaskType-Quiz')} />
        ) : null}
        {taskType === TaskType.WORKOUT ? (
          <Chip
            icon={<Image source={AppAssets.images.series.workoutDark} style={styles.icon} />}
            text={t('SeriesProgress-InfoCard-TaskType-Workout')}
          />
        ) : null}
        {zestCoins > 0 ? (
          <Chip
            icon={<BalanceHeartIcon width={16} height={16} />}
            text={`${zestCoins} ${t('Global-Label-Zestcoins')}`}
          />
        ) : null}
      </View>
    </View>
  );
}

/**
 * Takes a finished icon, so that drawn icons and bitmap images fit the same chip.
 */
const Chip = ({icon, text}: {icon: ReactNode; text: string}) => (
  <View style={styles.chip}>
    {icon}
    <ParaSmall weight={FontWeight.SemiBold} text={text} />
  </View>
);

/**
 * What the status cards below have in common; each of them only chooses the picture and the texts.
 */
interface StatusCardProps {
  picture: ImageSourcePropType;
  title: string;
  /**
   * Each line is also its React key, so the lines of one card have to differ from each other.
   */
  lines?: string[];
  /**
   * Stands below the lines; the link to try again goes here.
   */
  children?: ReactNode;
}

/**
 * Without lines the card is a picture and a title, as for a completed series.
 */
const StatusCard = ({picture, title, lines = [], children}: StatusCardProps) => (
  <View style={styles.card}>
    <Image source={picture} style={styles.statusPicture} accessibilityIgnoresInvertColors />
    <ParaLarge weight={FontWeight.ExtraBold} text={title} textAlign="center" />
    {lines.map(line => (
      <ParaSmall key={line} weight={FontWeight.SemiBold} text={line} textAlign="center" />
    ))}
    {children}
  </View>
);

/**
 * One card for both an attempted and a completed task; isCompleted tells them apart.
 */
interface TaskAttemptedCardProps {
  isCompleted: boolean;
  sourceTaskType: TaskType;
  /**
   * Missing when the section is disabled or the type can't be opened, and then no second try is
   * offered.
   */
  onTryAgain?: () => void;
}

export function TaskAttemptedCard({isCompleted, sourceTaskType, onTryAgain}: TaskAttemptedCardProps) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  // One flag for both the line that speaks of another try and the link that starts it, so neither
  // can show without the other. Workouts never get them.
  const canTryAgain = !isCompleted && sourceTaskType === TaskType.QUIZ && !!onTryAgain;
  // The title is the same in every case. A completed task adds one line and no link, an attempted
  // quiz that can be opened adds the other line and the link, and an attempted workout shows the
  // title alone.
  return (
    <StatusCard
      picture={AppAssets.images.icons.reportSuccessTick}
      title={t('SeriesProgress-InfoCard-TaskCompleted-Title')}
      lines={[
        ...(isCompleted ? [t('SeriesProgress-InfoCard-TaskCompleted-SubTitle')] : []),
        ...(canTryAgain ? [t('SeriesProgress-InfoCard-TaskAttempted-SubTitle')] : []),
      ]}
    >
      {canTryAgain ? (
        <LinkDefaultButton
          text={t('Global-CTA-TryAgain')}
          onPress={onTryAgain}
          appAnalyticsId="SeriesDashBoard-TaskOfTheDay-QuizTryAgainLink"
        />
      ) : null}
    </StatusCard>
  );
}

/**
 * For the status INVALID_TASK. It takes no props and offers no action, so the user can only read
 * it.
 */
export function InvalidTaskCard() {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  return (
    <StatusCard
      picture={AppAssets.images.challenges.emptySchedule}
      title={t('SeriesProgress-InfoCard-TaskInvalid-Title')}
      lines={[
        t('SeriesProgress-InfoCard-TaskInvalid-SubTitle-1'),
        t('SeriesProgress-InfoCard-TaskInvalid-SubTitle-2'),
      ]}
    />
  );
}

/**
 * For INVALID_AFTER_SEEN, kept apart from the card above so that a task which went away after the
 * user saw it gets its own explanation.
 */
export function NoLongerAvailableTaskCard() {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  return (
    <StatusCard
      picture={AppAssets.images.series.calendarEmpty}
      title={t('SeriesProgress-InfoCard-NoLongerAvailableTask-Title')}
      lines={[
        t('SeriesProgress-InfoCard-NoLongerAvailableTask-SubTitle-1'),
        t('SeriesProgress-InfoCard-NoLongerAvailableTask-SubTitle-2'),
      ]}
    />
  );
}

/**
 * Used in two places: by the progress view when the context says that a task is being prepared,
 * and by today's section as the fallback for a status or type it has no other card for. A change
 * of its texts shows in both.
 */
export function TaskUnderPreparationCard() {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  return (
    <StatusCard
      picture={AppAssets.images.series.gear}
      title={t('SeriesProgress-InfoCard-TaskUnderPreparation-Title')}
      lines={[
        t('SeriesProgress-InfoCard-TaskUnderPreparation-SubTitle-1'),
        t('SeriesProgress-InfoCard-TaskUnderPreparation-SubTitle-2'),
      ]}
    />
  );
}

/**
 * Shown only when all tasks are finished, not when the end date alone has passed. The name goes
 * into the title, and there are no further lines.
 */
export function SeriesCompletedCard({seriesName}: {seriesName: string}) {
  const {t} = useTranslation(SERIES_MANAGEMENT);
  return (
    <StatusCard
      picture={AppAssets.images.icons.reportSuccessTick}
      title={t('SeriesCompleted-Card-Title', {seriesName})}
    />
  );
}

/**
 * The task picture fills the width and takes its height from the ratio: 354 wide gives 200 high.
 * Status pictures are fitted whole into their square, so assets of another shape aren't cropped.
 * Chips wrap to a new row when a narrow screen or a long translation leaves no room.
 */
const styles = StyleSheet.create({
  card: {alignItems: 'center', gap: defaultSpacing(SpacingType.Small)},
  picture: {width: '100%', aspectRatio: 1.77, borderRadius: Radius.Small},
  statusPicture: {width: 128, height: 128, resizeMode: 'contain'},
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: defaultSpacing(SpacingType.Medium),
  },
  chip: {flexDirection: 'row', alignItems: 'center', gap: 4},
  icon: {width: 16, height: 16},
});
