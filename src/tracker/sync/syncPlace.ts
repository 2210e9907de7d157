// A sync takes its time. What follows from it is for whoever began it, and opens only where they still are.
import {numberOfLogin} from '../../api/personalData';
import {notePlace} from '../../api/presence';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';

/** One for each control that starts syncs. */
export function createSyncPlace() {
  let login = numberOfLogin();
  let isStillHere = notePlace();
  return {
    /** With each press. */
    note() {
      login = numberOfLogin();
      isStillHere = notePlace();
    },
    isSameLogin: () => numberOfLogin() === login,
    /** For pages, sheets and the browser. Whoever has gone on finds the failure at the control. */
    canLeadOn: () => isStillHere() && !BottomModalBox.isShowComplete(),
  };
}
