// eslint-disable-next-line no-restricted-imports -- tests set what the phone's build holds
import {NativeModules} from 'react-native';
import {envelopeKey} from '../../sandbox/calls/envelope';
import {useSandbox as answerFrom} from '../../sandbox/serve/inProcess';
import {startSession} from '../../sandbox/calls/tokens';
import {createWorld, type World} from '../../sandbox/state/world';
import {authTokenStore} from '../api/authTokenStore';
import {followClockOf} from './clock';
import {bringTrackersOf} from './simulatedTrackers';

/** For tests without screens: the phone of somebody who has logged in, and a back end that answers it. */
export async function logIn(as: string, world: World = createWorld()) {
  const person = world.people.get(as);
  if (!person) throw new Error(`Nobody is called "${as}"`);
  answerFrom(world);
  bringTrackersOf(world);
  followClockOf(world);
  // As the sandbox's server configures the browser build.
  NativeModules.RNTavrLibConfig = {
    ...world.buildConfig,
    get API_ENCRYPTION_PUBLIC_KEY() {
      return envelopeKey();
    },
  };
  const {access_token, refresh_token} = startSession(world, person);
  await authTokenStore.saveAccessToken(access_token);
  await authTokenStore.saveRefreshToken(refresh_token);
  return {world, person};
}
