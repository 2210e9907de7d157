import {en} from './messages/en';
import {ms} from './messages/ms';
import {ta} from './messages/ta';
import {zh} from './messages/zh';
import {GAME_OF_CHANCE_MANAGEMENT, SERIES_MANAGEMENT, WORKOUT_MANAGEMENT} from './namespaces';

const englishInEveryLanguage = {
  [SERIES_MANAGEMENT]: en[SERIES_MANAGEMENT],
  [WORKOUT_MANAGEMENT]: en[WORKOUT_MANAGEMENT],
  [GAME_OF_CHANCE_MANAGEMENT]: en[GAME_OF_CHANCE_MANAGEMENT],
};

/** Language code -> namespace -> message table. */
export const AllResources = {
  en,
  zh: {...zh, ...englishInEveryLanguage},
  ms: {...ms, ...englishInEveryLanguage},
  ta: {...ta, ...englishInEveryLanguage},
};
