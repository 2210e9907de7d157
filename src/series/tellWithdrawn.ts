import {NavigationService} from '../core/navigationService';
import {Navigation} from '../core/routeNames';
import {translate} from '../i18n/i18n';
import {SERIES_MANAGEMENT} from '../i18n/namespaces';
import {Alert} from '../native/alert';

/** The organisers have withdrawn the user from the series. The only way on leads home. */
export function tellWithdrawn(): void {
  Alert.alert(
    translate('Series-Withdrawn-Alert-Heading', {ns: SERIES_MANAGEMENT}),
    translate('Series-Withdrawn-Alert-Desc', {ns: SERIES_MANAGEMENT}),
    [
      {
        text: translate('Global-CTA-GoToHome'),
        style: 'cancel',
        onPress: () => NavigationService.reset(Navigation.BottomTab),
      },
    ],
    {cancelable: false},
  );
}
