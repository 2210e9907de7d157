import {Linking} from 'react-native';
import {DeviceEvents} from './deviceEvents';
import {hearSystemLinks} from './systemLinks';

test('links of the system become messages, at the start and while the app runs', async () => {
  const heard: unknown[] = [];
  for (const kind of ['deep_link', 'universal_link'] as const) {
    DeviceEvents.addListener(kind, text => heard.push([kind, JSON.parse(text)]));
  }
  let open: (event: {url: string}) => void = () => undefined;
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('tavr://fitbit-oauth?code=a%20b&x=1#_=_');
  jest.spyOn(Linking, 'addEventListener').mockImplementation((_, listener) => {
    open = listener;
    return {remove: () => undefined} as never;
  });
  hearSystemLinks();
  await Promise.resolve();
  open({url: 'https://app.tavrin.example/my-wallet/?defaultSelectedTab=wallet'});
  open({url: 'not a link'});

  const query = 'defaultSelectedTab=wallet';
  expect(heard).toEqual([
    ['deep_link', {path: 'fitbit-oauth', query: 'code=a%20b&x=1', message_key: 'deep_link'}],
    ['universal_link', {path: 'my-wallet', query, message_key: 'universal_link'}],
  ]);
});
