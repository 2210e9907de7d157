import {authTokenStore} from '../../api/authTokenStore';
import {useAppStateEffect} from '../../api/useAppStateEffect';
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
