import {Navigation} from '../../core/routeNames';
import {builtRoutes} from './screens';
import {navigatorTree, type NavigatorNode} from './tree';

const screensBelow = ({routes}: NavigatorNode): string[] =>
  Object.entries(routes).flatMap(([name, inner]) => (inner ? screensBelow(inner) : [name]));

test('every route that can be opened has a screen', async () => {
  const known = [...(await builtRoutes()), Navigation.Launch, Navigation.Scan];
  expect(screensBelow(navigatorTree).filter(name => !known.includes(name))).toEqual([]);
});
