// Leaderboards for testers to look at without a back end.
import type {LeaderboardActivity, LeaderboardTab} from '../progressApi';
import type {VizCard} from '../vizCard';

/**
 * What differs between the sample activities; the rest of their cards is the same.
 */
interface SampleActivity {
  value: string;
  label: string;
  rank: number;
  dataIndex: string;
  column: string;
}
/**
 * Rank 3 is a top place and 7 below isn't, so the two activities show the rank card with and
 * without laurels.
 */
const steps = {value: 'steps', label: 'Steps', rank: 3, dataIndex: 'dailySteps', column: 'Daily Steps'};
const mvpa = {value: 'mvpa', label: 'MVPA', rank: 7, dataIndex: 'weeklyMvpa', column: 'Weekly MVPA'};

/**
 * Must run from highest to lowest, as the rank in the table is simply the position: 150 is rank 1,
 * 105 rank 7. A sample's rank has to lie within these seven for its row to be highlighted.
 */
const averages = [150, 143, 135, 128, 120, 113, 105];

/**
 * Ranks count from 1 and highlighted rows from 0, hence `rank - 1`: for steps, rank 3 marks index
 * 2, Team 3 with 135. The values are stored under the sample's own `dataIndex`, the same name the
 * last column looks up; if the two differed, that column would show '-'.
 */
const cardsOf = ({rank, dataIndex, column}: SampleActivity): VizCard[] => [
  {type: 'RankCard', order: 0, config: {rank, description: 'Overall rank out of 58 teams'}},
  {
    type: 'TableCard',
    order: 1,
    config: {
      title: 'My Company',
      subtitle: '1 Nov - 31 Dec 2026',
      timestamp: 'Updated 8.00am',
      tables: [
        {
          title: 'OVERALL',
          accessory: {text: 'ONGOING', type: 'Success'},
          highlightIndexes: [rank - 1],
          columns: [
            {title: 'Rank', dataIndex: 'rank', width: 32, cellTextAlign: 'center'},
            {title: 'Company', dataIndex: 'company'},
            {title: column, dataIndex, width: 70, cellTextAlign: 'center'},
          ],
          dataSource: averages.map((average, index) => ({
            rank: index + 1,
            company: `Team ${index + 1}`,
            [dataIndex]: average,
          })),
        },
      ],
    },
  },
  {
    type: 'InfoCard',
    order: 2,
    config: {
      title: 'How is it calculated?',
      subtitle: 'The totals of all members of a team are added up and divided by their number.',
    },
  },
];

/**
 * `draw` decides the cards: `cardsOf` fills both activities, while a function returning an empty
 * list leaves them selectable but without cards.
 */
const activities = (draw: (sample: SampleActivity) => VizCard[]): LeaderboardActivity[] =>
  [steps, mvpa].map(sample => ({value: sample.value, label: sample.label, series: draw(sample)}));

const corporate = 'National Pedora Season 6 Corporate';

/**
 * Three tabs, so the tab bar shows; the first and last have activities without cards, which lets
 * testers see that case too.
 */
export const corporateSample: LeaderboardTab[] = [
  {value: 'overall', label: 'Overall', title: corporate, activities: activities(() => [])},
  {value: 'intraCompany', label: 'Intra-company', title: corporate, activities: activities(cardsOf)},
  {value: 'hallFame', label: 'Hall of Fame', title: corporate, activities: activities(() => [])},
];

/**
 * A single tab, for which LeaderboardPage leaves out the tab bar.
 */
export const communitySample: LeaderboardTab[] = [
  {
    value: 'intraCompany',
    label: 'Intra-company',
    title: 'National Pedora Season 6 Community',
    activities: activities(cardsOf),
  },
];
