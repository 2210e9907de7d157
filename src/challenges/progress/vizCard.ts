// How the back end describes a card of a progress page, a progress history or a leaderboard.
import type {ProgressCardConfig} from '../../ui/progress/ProgressCard';
import type {EmptyViewType} from '../../ui/states/EmptyView';
import type {FontWeight} from '../../ui/theme/theme';

export interface NudgeCardConfig {
  title?: string;
  description?: string;
  /** A name of `InfoType`; the colour of the frame. */
  status?: string;
  /** "Warning", "Star" or "Location". */
  icon?: string;
  link?: {text?: string; uri?: string};
}

interface DayText {
  text?: string;
  image?: string;
  style?: {text?: {color?: string}};
}
export interface WeekDay {
  topLabel: DayText;
  progressIndicator: DayText;
  bottomLabel?: DayText;
}
export interface WeeklySummaryConfig {
  title?: string;
  features: WeekDay[];
  disabled?: boolean;
}

export interface ImageCardConfig {
  title?: string;
  subtitle?: string;
  /** The name of a picture. */
  image?: string;
  disabled?: boolean;
}

export interface CellStyle {
  /** Names of the theme's types and weights. */
  type?: string;
  weight?: FontWeight;
  color?: string;
  backgroundColor?: string;
}
export interface TableColumn {
  title?: string;
  /** The row's field; a dotted name reaches into nested records. */
  dataIndex: string;
  /** In points. Without one, the column takes `flex` shares of what is left. */
  width?: number;
  flex?: number;
  titleStyle?: Omit<CellStyle, 'backgroundColor'>;
  cellStyle?: CellStyle;
  cellTextAlign?: 'auto' | 'left' | 'right' | 'center' | 'justify';
}
export type TableRow = Record<string, unknown> & {cellStyle?: CellStyle};

export interface LeaderboardTableConfig {
  title?: string;
  /** With a type, even an empty one, a badge; else two texts, parted by "$". */
  accessory?: {text?: string; type?: string};
  /** Without it, the table can't be folded. */
  collapsible?: {initState?: boolean};
  columns: TableColumn[];
  dataSource?: TableRow[];
  /** Of rows, from 0. */
  highlightIndexes?: number[];
  borderColor?: string;
}
export interface TableCardConfig {
  title?: string;
  subtitle?: string;
  timestamp?: string;
  tables: LeaderboardTableConfig[];
}

export interface VizConfigs {
  NudgeCard: NudgeCardConfig;
  ProgressCard: ProgressCardConfig;
  WeeklySummaryCard: WeeklySummaryConfig;
  ImageCard: ImageCardConfig;
  InfoCard: {title?: string; subtitle?: string};
  RankCard: {rank: number | string; description?: string};
  TableCard: TableCardConfig;
  /** `link` is a link path of the app, with an optional query. */
  PageHeader: {title?: string; subtitle?: string; button?: string; link?: string};
  EmptyView: {type?: EmptyViewType; icon?: string; title?: string; description?: string};
}
export type VizType = keyof VizConfigs;

/** Newer back ends may send types that this version doesn't know. */
export type VizCard = {
  [Type in VizType]: {type: Type; order?: number; config: VizConfigs[Type]};
}[VizType];
