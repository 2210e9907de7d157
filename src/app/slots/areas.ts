import {accountSlots} from '../../account/slots';
import {activitySlots} from '../../activity/slots';
import {challengesSlots} from '../../challenges/slots';
import {eventsSlots} from '../../events/slots';
import {homeSlots} from '../../home/slots';
import {meallogSlots} from '../../meallog/slots';
import {pairingSlots} from '../../pairing/slots';
import {profileSlots} from '../../profile/slots';
import {rewardsSlots} from '../../rewards/slots';
import {scanSlots} from '../../scan/slots';
import {seriesSlots} from '../../series/slots';
import {trackerSlots} from '../../tracker/slots';
import type {AreaSlots} from '../../core/areaSlots';

export const areas: readonly AreaSlots[] = [
  homeSlots,
  profileSlots,
  scanSlots,
  seriesSlots,
  eventsSlots,
  pairingSlots,
  challengesSlots,
  activitySlots,
  rewardsSlots,
  accountSlots,
  trackerSlots,
  meallogSlots,
];
