// What the back end words, in the app's other languages: whole texts by the English one, in the order of Chinese,
// Malay and Tamil. "{steps}" stands for what varies; where that has a wording of its own, it is put in.
import {challenges} from './challenges';
import {events} from './events';
import {home} from './home';
import {inbox} from './inbox';
import {pages} from './pages';
import {rewards} from './rewards';
import {series} from './series';

export const wordings: Record<string, readonly string[]> = {
  ...home,
  ...inbox,
  ...challenges,
  ...series,
  ...events,
  ...rewards,
  ...pages,
};
