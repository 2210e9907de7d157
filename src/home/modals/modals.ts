// The sheets that greet the user at home, one after the other.
import {featureToggleNames} from '../../core/featureToggles';
import {ActivityGoalModalHandler} from '../../activity/goals/ActivityGoalModalHandler';
import {ConsentJobsHandler} from './ConsentJobsHandler';
import {DashboardCapExceededModalHandler} from './DashboardCapExceededModalHandler';
import {GAQBottomModalHandler} from './GAQBottomModalHandler';
import type {ModalEntry} from './modalEntry';

/**
 * `order` decides the sequence, not the place in this object. With the cap switch off, for
 * example, the turns go 1, 2, 4. An entry without `enableRenderToggle` isn't passed over, and
 * `satisfies` checks the shape while keeping the exact keys.
 */
export const Modals = {
  gaq: {order: 1, component: GAQBottomModalHandler},
  activityGoal: {
    order: 2,
    component: ActivityGoalModalHandler,
    enableRenderToggle: featureToggleNames.personalisedUserGoalsToggle,
  },
  capExceed: {
    order: 3,
    component: DashboardCapExceededModalHandler,
    enableRenderToggle: featureToggleNames.plenzaCappingCapExceedModalToggle,
  },
  consents: {order: 4, component: ConsentJobsHandler},
} satisfies Record<string, ModalEntry>;

/**
 * The key becomes `name`, by which `BottomModalHandler` mounts each turn afresh. `map` makes a new
 * array, so sorting leaves `Modals` alone.
 */
export const modalsInOrder: readonly (ModalEntry & {name: string})[] = Object.entries(Modals)
  .map(([name, entry]) => ({name, ...entry}))
  .sort((a, b) => a.order - b.order);
