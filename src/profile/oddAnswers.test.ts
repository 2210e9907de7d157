import {screen} from '@testing-library/react-native';
import {NavigationService} from '../core/navigationService';
import {Navigation} from '../core/routeNames';
import {AuthorizedHttpClient} from '../api/httpClient';
import {userApi} from '../api/userApi';
import {userService} from '../api/userService';
import {renderApp} from '../testing/renderApp';
import {fetchFamily} from './children/singpassImport';
import {groupsOf} from './inbox/messageGroups';
import {organizationsApi} from './secondaryInformation/organizationsApi';

test('an odd item of a list costs only itself', async () => {
  const good = {id: 1, dependentId: '1', identifier: 'T2010010A', name: 'Kit'};
  const list = [null, {name: 'Nobody'}, good];
  const get = jest
    .spyOn(AuthorizedHttpClient.prototype, 'get')
    .mockResolvedValue({data: {dependents: list, items: list}});
  jest.spyOn(AuthorizedHttpClient.prototype, 'getOnce').mockResolvedValue({data: {dependents: list}});
  expect((await userService.fetchDependents()).data.dependents).toEqual([good]);
  expect((await fetchFamily({authToken: '', state: ''})).data.dependents).toEqual([good]);
  expect((await organizationsApi.fetchWorkplaces('Kit')).data).toEqual([good]);

  const message = {messageId: '1'};
  const sections = [null, {dateLabel: '2026-12-20', items: [null, message]}];
  get.mockResolvedValue({data: {sections}});
  expect(groupsOf((await userApi.fetchMessageHistory()).data)).toEqual([
    {title: '20 Dec 2026', data: [message]},
  ]);
});

test('a page whose address is no text can be asked for again', async () => {
  await renderApp({as: 'amara'});
  jest.spyOn(AuthorizedHttpClient.prototype, 'get').mockResolvedValue({data: {}});
  NavigationService.navigate(Navigation.FaqScreen);
  expect(await screen.findByText('Please try again')).toBeVisible();
  expect(screen.getByText('App FAQ')).toBeVisible();
});
