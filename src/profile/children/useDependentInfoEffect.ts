/*
 * Supplies one child's record for display and removes that child after a confirmation. The record
 * comes from the route if the caller passed it, otherwise from a request by id. A confirmed
 * removal is posted through removeChild, and its success closes the screen and shows a banner.
 */
import {useScreenNavigation, useScreenParams} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userService, type Dependent, type DependentList} from '../../api/userService';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {BannerNotification} from '../../ui/overlays/banners';
import {removeChild} from './childChanges';
import {ageOf} from './childRules';

declare module '../../core/screenProps' {
  interface RouteParams {
    DependentInformation: {
      dependentId: string;
      /** Missing when the caller knows the id only. */
      dependent?: Dependent & Partial<Pick<DependentList, 'config'>>;
    };
  }
}

/** One child of the account, and its removal. */
export function useDependentInfoEffect() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {dependentId = '', dependent} = useScreenParams<'DependentInformation'>();
  // A dependent that was passed without its own id doesn't count as given; the record is then
  // fetched by the route's dependentId.
  const isGiven = !!dependent?.dependentId;
  const [fetched] = useGetApiEffect(userService.fetchDependentInfo, dependentId, {
    autoFetch: !isGiven,
  });
  // Stays an empty object until a fetched record arrives, hence Partial: whoever reads a field
  // must cope with its absence.
  const child: Partial<Dependent> = (isGiven ? dependent : fetched) ?? {};

  const [remove] = usePostApiEffect(removeChild, {
    showsLoader: true,
    didReceiveDataHandler() {
      navigation.goBack();
      BannerNotification.info(t('DependentInformation-Noti-ProfileRemoved'));
    },
  });

  // Nothing is sent until the destructive button is pressed. As the alert isn't cancelable, a tap
  // beside it doesn't answer the question.
  const onRemoveMemberPress = (name: string, id: string) =>
    Alert.alert(
      t('DependentInformation-Alert-RemoveChildProfile-Title'),
      t('DependentInformation-Alert-RemoveChildProfile-Desc', {name}),
      [
        {text: t('Global-CTA-No'), style: 'cancel'},
        {
          text: t('DependentInformation-Alert-RemoveChildProfile-YesRemove'),
          style: 'destructive',
          onPress: () => void remove(id),
        },
      ],
      {cancelable: false},
    );

  return {child, age: ageOf(child.yearOfBirth), onRemoveMemberPress};
}
