import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {isOnTop} from '../../api/presence';

/** Back to where the app was chosen: not to the reminder about sleep that may stand before its page. */
export function leaveApp({goBack}: {goBack: () => void}): void {
  goBack();
  if (isOnTop(Navigation.NonPDR6TrackerReminderForFitnessAppScreen)) NavigationService.pop();
}
