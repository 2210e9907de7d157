// The calls behind the progress pages, with what they answer.
import {client, type ApiResult} from '../../api/httpClient';
import {itemsWith, needRecord} from '../../api/answers';
import type {ProgressCardConfig} from '../../ui/progress/ProgressCard';
import type {VizCard} from './vizCard';

export interface ProgressCardTab {
  /** "sleep" marks the tab that only some may see. */
  value: string;
  label: string;
  title?: string;
  series: VizCard[];
  asyncTrackerNudge?: {description?: string};
}
export interface ProgressCardPageData {
  type?: string;
  tabs: ProgressCardTab[];
  initialTab?: string;
}

export interface LeaderboardActivity {
  value: string;
  label: string;
  series: VizCard[];
}
export interface LeaderboardTab {
  value: string;
  label: string;
  title?: string;
  activities: LeaderboardActivity[];
}
export interface LeaderboardData {
  type: 'Leaderboard';
  tabs: LeaderboardTab[];
}

export interface ProgressPlaceholderConfig {
  title: string;
  /** The name of an icon's picture. */
  image: string;
  description: string;
  /** `uri` is a link path of the app, without a query. */
  link: {text: string; uri: string};
  info?: {title?: string; description?: string};
}
export type LeaderboardPlaceholderData = ProgressPlaceholderConfig & {type: 'LeaderboardPlaceholder'};

export type ProgressVisualization = LeaderboardData | LeaderboardPlaceholderData | ProgressCardPageData;
export interface ChallengeProgressAnswer {
  visualization: ProgressVisualization;
}

export const isLeaderboard = (page?: ProgressVisualization): page is LeaderboardData =>
  page?.type === 'Leaderboard';
export const isPlaceholder = (page?: ProgressVisualization): page is LeaderboardPlaceholderData =>
  page?.type === 'LeaderboardPlaceholder';

export interface PassportStamp {
  number: number;
  /** "bonus", or any other text for an ordinary stamp. */
  type: string;
  collected: boolean;
  /** What a bonus stamp unlocks. */
  rewardsBasketId?: string;
}
export interface MetricPassport {
  /** Stamps collected, and how many fill the passport. */
  total: number;
  maxCredit: number;
  /** The count begins anew with each interval. */
  resetLimit: boolean;
  isFinalInterval: boolean;
  intervalStart: string;
  intervalEnd: string;
  stampsData: PassportStamp[];
}
export interface StampPassportProgress {
  registeredDate: string;
  /** By `ChallengeMetrics`; the order of the keys is that of the tabs. */
  metric: Partial<Record<string, MetricPassport>>;
}

export interface ChallengeRewardItem {
  name: string;
  imageUrl: string;
  /** "zestcoin", "voucher" or "healthTip". */
  type: string;
}

type Feature = NonNullable<ProgressCardConfig['features']>[number];
const withMarkers = (feature: Feature): Feature =>
  'markers' in feature ? {...feature, markers: itemsWith(feature.markers, 'position')} : feature;

function withoutOddItems(card: VizCard): VizCard {
  switch (card.type) {
    case 'ProgressCard':
      return {...card, config: {...card.config, features: itemsWith(card.config?.features).map(withMarkers)}};
    case 'WeeklySummaryCard':
      return {...card, config: {...card.config, features: itemsWith(card.config?.features, 'topLabel')}};
    case 'TableCard': {
      const tables = itemsWith(card.config?.tables, 'columns').map(table => ({
        ...table,
        columns: itemsWith(table.columns, 'dataIndex'),
        dataSource: itemsWith(table.dataSource),
      }));
      return {...card, config: {...card.config, tables}};
    }
    default:
      return card;
  }
}

// A page without tabs is drawn empty. Tabs without an identity and cards without a type are left out.
const withCards = <Part extends {label: string; series: VizCard[]}>(part: Part): Part => ({
  ...part,
  label: part.label ?? '',
  series: itemsWith(part.series, 'type').map(withoutOddItems),
});
const cardPage = (page: ProgressCardPageData): ProgressCardPageData => ({
  ...page,
  tabs: itemsWith(page.tabs, 'value').map(withCards),
});
const leaderboard = (page: LeaderboardData): LeaderboardData => ({
  ...page,
  tabs: itemsWith(page.tabs, 'value').map(tab => ({
    ...tab,
    label: tab.label ?? '',
    activities: itemsWith(tab.activities, 'value').map(withCards),
  })),
});

function drawable(page: ProgressVisualization): ProgressVisualization {
  if (isPlaceholder(page)) return page;
  return isLeaderboard(page) ? leaderboard(page) : cardPage(page);
}

export const progressApi = {
  fetchChallengeProgressV2: (challengeId: string) =>
    client()
      .get<ChallengeProgressAnswer>('challenge-progress', {challengeId})
      .then(needRecord('visualization'))
      .then(({data}): ApiResult<ChallengeProgressAnswer> => ({
        data: {visualization: drawable(data.visualization)},
      })),

  fetchChallengeProgressHistory: (challengeId: string) =>
    client()
      .get<ProgressCardPageData>('challenge-progress/progress-history', {challengeId})
      .then(needRecord())
      .then(({data}): ApiResult<ProgressCardPageData> => ({data: cardPage(data)})),

  fetchChallengeProgressNtvo: async (challengeId: string): Promise<ApiResult<StampPassportProgress>> => {
    const {data} = await client()
      .get<StampPassportProgress>('challenge-ntvo-progress', {challengeId})
      .then(needRecord('metric'));
    const passports = Object.entries(data.metric).flatMap(([name, passport]) =>
      passport ? [[name, {...passport, stampsData: itemsWith(passport.stampsData)}]] : [],
    );
    return {data: {...data, metric: Object.fromEntries(passports)}};
  },

  /** Asks nothing for a stamp that unlocks nothing. */
  fetchChallengeRewards: async (rewardsBasketId?: string): Promise<ApiResult<ChallengeRewardItem[]>> => {
    if (!rewardsBasketId) return {data: []};
    const {data} = await client().get<ChallengeRewardItem[]>('challenge-rewards', {rewardsBasketId});
    return {data: itemsWith(data, 'name')};
  },
};
