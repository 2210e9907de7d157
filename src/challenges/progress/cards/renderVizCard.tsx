// Draws what the back end describes. A card of an unknown type, or one that can't be drawn, costs itself.
import React, {useEffect, useRef, type ComponentType, type ReactElement} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import type {LinkJobCaller} from '../../../core/areaSlots';
import {joinWithDelimiter} from '../../../core/text';
import {runLinkJob} from '../../../api/links';
import {AppAssets} from '../../../assets/AppAssets';
import {InfoType} from '../../../ui/cards/CardWrapper';
import {IllustrationCard} from '../../../ui/cards/imageCards';
import {NudgeCard} from '../../../ui/cards/NudgeCard';
import {InfoCircleIcon, LocationPinIcon, WarningIcon} from '../../../ui/icons/marks';
import {BannerNotification} from '../../../ui/overlays/banners';
import {PageHeader} from '../../../ui/page/PageHeader';
import {ProgressStarIcon} from '../../../ui/progress/milestoneIcons';
import {ProgressCard} from '../../../ui/progress/ProgressCard';
import {CrashBoundary} from '../../../ui/states/CrashBoundary';
import {EmptyView} from '../../../ui/states/EmptyView';
import {defaultSpacing, SpacingType} from '../../../ui/theme/theme';
import {LeaderboardGroupTableCard} from '../leaderboard/LeaderboardGroupTableCard';
import {LeaderboardRankCard} from '../leaderboard/LeaderboardRankCard';
import type {VizCard, VizConfigs, VizType} from '../vizCard';
import {WeeklySummaryCard} from './WeeklySummaryCard';

/**
 * What a drawing gets besides its config: the values that depend on the page and not on the card.
 */
interface Place {
  appAnalyticsId: string;
  screenName: string;
  /** What a progress card may take. */
  maxWidth: number;
  /** The page's request, which a card's link can have changed. */
  request?: LinkJobCaller;
}

/** `index` only tells the cards of a page apart. */
export function renderVizCard(
  {type, config}: VizCard,
  index: number,
  maxWidth: number,
  screenName: string,
  request?: LinkJobCaller,
  onCrash?: () => void,
): ReactElement | null {
  // `type` is data, so a plain lookup would also find inherited names: 'toString' would yield a
  // function of Object.prototype, and React would try to draw it. The own-property check turns
  // such a name, like an unknown one, into null.
  if (!Object.hasOwn(drawings, type)) return null;
  // The cast is needed because TypeScript can't tie a looked-up drawing to the config that came
  // with it. The pairing is stated in `Drawings` but not checked at run time: a config of the
  // wrong shape shows itself when the drawing throws inside the boundary below.
  const Drawing = drawings[type] as ComponentType<{config: VizCard['config']; place: Place}>;
  // Made of screen and type without the index, so two cards of one type on the same screen report
  // under the same id.
  const place = {appAnalyticsId: joinWithDelimiter([screenName, type]), screenName, maxWidth, request};
  // The key joins type and position, such as RankCard0. If another type takes that position, the
  // card and its boundary are mounted afresh; with the same type both stay, along with a failure
  // the boundary has caught. That is why the fallback has to watch for a new config itself.
  return (
    <CrashBoundary
      key={`${type}${index}`}
      onCrash={onCrash}
      fallback={(_failure, retry) => <RetryWithNewData config={config} retry={retry} />}
    >
      <Drawing config={config} place={place} />
    </CrashBoundary>
  );
}

/** In place of a card that couldn't be drawn. What a refresh brings has its own chance. */
function RetryWithNewData({config, retry}: {config: unknown; retry: () => void}) {
  // Holds the config of the first render, the one that failed. Later renders leave it alone, so it
  // can be compared with what arrives afterwards.
  const failed = useRef(config);
  // Compares by identity, so a refreshed config counts as new even with equal contents. On mount
  // both are the same object and nothing is retried; retrying there could send a card that keeps
  // failing round in a loop.
  useEffect(() => {
    if (config !== failed.current) retry();
  }, [config, retry]);
  return null;
}

/**
 * Demands one drawing for each member of VizType, with the config of that very type. A type added
 * to VizType doesn't compile until it has a drawing here.
 */
type Drawings = {[Type in VizType]: (props: {config: VizConfigs[Type]; place: Place}) => ReactElement | null};

/**
 * Where a config is spread, it comes first, so the layout, analytics id or screen name written
 * after it wins over a field of the same name from the back end.
 */
const drawings: Drawings = {
  // `status` is cast, not checked, and an icon name without an entry in `nudgeIcons` leaves the
  // card without an icon. A link without text is dropped altogether, even if it has a uri.
  NudgeCard: ({config: {title, description, status, icon, link}, place}) => (
    <NudgeCard
      behaviour={{status: status as InfoType}}
      icon={nudgeIcons.get(icon ?? '')}
      title={title}
      description={description}
      link={
        link?.text
          ? {
              text: link.text,
              // The page's request goes along, so that the job can deal with the page it was
              // started from.
              onPress: () => followLink(link.uri, place.request),
              appAnalyticsId: place.appAnalyticsId,
            }
          : undefined
      }
      layout={styles.card}
      appAnalyticsId={place.appAnalyticsId}
    />
  ),
  // The one drawing that uses `maxWidth`; pages that show no progress cards can pass any number.
  ProgressCard: ({config, place: {appAnalyticsId, maxWidth}}) => (
    <ProgressCard {...config} layout={styles.card} maxWidth={maxWidth} appAnalyticsId={appAnalyticsId} />
  ),
  WeeklySummaryCard: ({config, place}) => (
    <WeeklySummaryCard {...config} layout={styles.card} appAnalyticsId={place.appAnalyticsId} />
  ),
  // A missing or unknown picture name falls back to the placeholder, so the card still has an
  // image.
  ImageCard: ({config: {title, subtitle, image, disabled}, place}) => (
    <IllustrationCard
      behaviour={{status: InfoType.Default}}
      imageSource={pictures.get(image ?? '') ?? AppAssets.images.icons.rewardsCataloguePlaceHolder}
      resizeMode="contain"
      title={title}
      description={subtitle}
      disabled={disabled}
      layout={styles.card}
      appAnalyticsId={place.appAnalyticsId}
    />
  ),
  // Shares NudgeCard with the type above but fixes status and icon, and passes no link.
  InfoCard: ({config, place}) => (
    <NudgeCard
      behaviour={{status: InfoType.Default}}
      icon={<InfoCircleIcon />}
      title={config.title}
      description={config.subtitle}
      layout={styles.card}
      appAnalyticsId={place.appAnalyticsId}
    />
  ),
  RankCard: ({config, place}) => (
    <LeaderboardRankCard {...config} layout={styles.card} appAnalyticsId={place.appAnalyticsId} />
  ),
  TableCard: ({config, place}) => (
    <LeaderboardGroupTableCard {...config} layout={styles.card} appAnalyticsId={place.appAnalyticsId} />
  ),
  PageHeader: ({config: {title = '', ...config}, place}) => (
    <PageHeader {...config} title={title} layout={styles.header} appAnalyticsId={place.appAnalyticsId} />
  ),
  // In the config `icon` is a name, while EmptyView is given an element. It is taken out of the
  // spread and turned into a picture here.
  EmptyView: ({config: {icon, ...config}, place}) => (
    <EmptyView {...config} icon={<EmptyPicture name={icon} />} screenName={place.screenName} />
  ),
};

/**
 * Knows a single name; for another one, or none, it gives an empty view.
 */
const EmptyPicture = ({name}: {name?: string}) =>
  name === 'emptyActivityHistory' ? (
    <Image
      source={AppAssets.images.activities.emptyActivityHistory}
      style={styles.emptyPicture}
      accessibilityIgnoresInvertColors
    />
  ) : (
    <View />
  );

/**
 * The promise isn't handed back to the press handler, so a failure has to be caught here: the user
 * gets the generic error banner instead of an unhandled rejection.
 */
const followLink = (link = '', request?: LinkJobCaller) =>
  void runLinkJob(link, request).catch(() => BannerNotification.genericError());

/**
 * A Map finds nothing for names such as 'constructor', which a plain object would inherit. The
 * elements are made once, when the module loads, and shared by the cards.
 */
const nudgeIcons = new Map([
  ['Warning', <WarningIcon key="Warning" />],
  ['Star', <ProgressStarIcon key="Star" width={16} height={16} />],
  ['Location', <LocationPinIcon key="Location" width={16} height={16} />],
]);

const {challenges, event} = AppAssets.images;
/**
 * Picture names the back end may send. A name missing here gets the placeholder in ImageCard.
 */
const pictures = new Map([
  ['points2zc', challenges.points2zc],
  ['pointsWhiteHeart', challenges.pointsWhiteHeart],
  ['bookingSuccess', event.bookingSuccess],
]);

const styles = StyleSheet.create({
  card: {marginTop: defaultSpacing(SpacingType.Small)},
  header: {marginBottom: defaultSpacing(SpacingType.Medium)},
  // A section's empty view has less room for it than a page's.
  emptyPicture: {width: '100%', height: '100%', resizeMode: 'contain'},
});
