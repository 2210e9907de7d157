import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import type {ApiErrorBody} from '../../api/errorCodes';
import {userApi, type UserProfile} from '../../api/userApi';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {FullScreenLoader} from '../../ui/overlays/FullScreenLoader';
import {isMaskedField} from '../otp/maskedNumber';
import {temporarilyRestricted} from '../otp/temporarilyRestricted';
import {usePostApiWithOtpValidationEffect} from '../otp/usePostApiWithOtpValidationEffect';
import type {useSingpassEditablePersonalInfoSectionEffect} from './useSingpassEditablePersonalInfoSectionEffect';

export const isBusinessError = (body?: ApiErrorBody): boolean => body?.type === 'business';
export const isValidationError = (body?: ApiErrorBody): boolean => body?.type === 'validation';

declare module '../../core/screenProps' {
  interface RouteParams {
    SingpassPrimaryInformation: {user: UserProfile};
    SingpassPrimaryInfoReadOnly: {user: UserProfile};
  }
}

type Section = ReturnType<typeof useSingpassEditablePersonalInfoSectionEffect>;

/** Saves the edited fields, after a one-time code where the back end asks for one. */
export function useUpdatePrimaryInfo(section: Section): () => void {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {userPersonalInfo, maritalStatus, setIsChanged, setMobileNumberErrors, setEmailErrors} = section;

  const [save] = usePostApiWithOtpValidationEffect(
    userApi.patchUserPrimaryInfo,
    {
      didReceiveDataHandler() {
        FullScreenLoader.hide();
        setIsChanged(false);
        if (!userPersonalInfo) return;
        BannerNotification.success(t('Global-Notification-InformationUpdated'));
        const {userName, address, unitNo} = userPersonalInfo;
        const renamed = {name: userName, addressLine: address, unitNumber: unitNo};
        // Nobody else gets to this form.
        const user: UserProfile = {...userPersonalInfo, ...renamed, isSingpassVerified: true};
        navigation.navigate(Navigation.SingpassPrimaryInformation, {user});
      },
      didReceiveErrorHandler: () => FullScreenLoader.hide(),
      didReceiveBusinessErrorHandler(body) {
        if (!isValidationError(body)) {
          return BannerNotification.genericError(
            isBusinessError(body) ? body.message : t('Global-Label-SthWentWrong'),
          );
        }
        for (const {name, reason} of body.invalidParams ?? []) {
          if (name === 'mobileNumber') setMobileNumberErrors([reason]);
          if (name === 'email') setEmailErrors([reason]);
        }
      },
    },
    temporarilyRestricted({
      text: t('Global-CTA-GoToProfile'),
      onPress: () => navigation.navigate('ProfileHome'),
    }),
  );

  return () => {
    if (!userPersonalInfo) return;
    const {mobileNumber, email} = userPersonalInfo;
    const isNumberKnown = !!mobileNumber && !isMaskedField(mobileNumber);
    FullScreenLoader.show();
    void save({...(isNumberKnown && {mobileNumber}), email: email || '', maritalStatus});
  };
}
