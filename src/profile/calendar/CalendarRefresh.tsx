import {useAppStateEffect} from '../../core/useAppStateEffect';
import {authTokenStore} from '../../api/authTokenStore';
import {refreshCalendar} from '../../events/calendarSync';

/** Bookings may have changed while the app was away. */
export function CalendarRefresh() {
  useAppStateEffect({
    onForeground: () =>
      void authTokenStore.getAccessToken().then(refreshCalendar, () => {
        // Nobody is logged in.
      }),
  });
  return null;
}
