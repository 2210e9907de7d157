/*
 * Saves the edited contact fields of a profile and reopens the profile page with the outcome. The
 * form's section supplies the record and the names of the changed fields; `save` fills up the rest
 * from a fresh profile and returns exactly what it sent. That result, laid over the record,
 * becomes the user shown next, while refused fields go back to the section as messages.
 */
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import type {ApiErrorBody} from '../../api/errorCodes';
import {userApi, type UserProfile} from '../../api/userApi';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import {isMaskedField} from '../otp/maskedNumber';
import {temporarilyRestricted} from '../otp/temporarilyRestricted';
import {usePostApiWithOtpValidationEffect} from '../otp/usePostApiWithOtpValidationEffect';
import type {
  EditableField,
  useSingpassEditablePersonalInfoSectionEffect,
} from './useSingpassEditablePersonalInfoSectionEffect';

export const isBusinessError = (body?: ApiErrorBody): boolean => body?.type === 'business';
export const isValidationError = (body?: ApiErrorBody): boolean => body?.type === 'validation';

declare module '../../core/screenProps' {
  interface RouteParams {
    SingpassPrimaryInformation: {user: UserProfile};
    SingpassPrimaryInfoReadOnly: {user: UserProfile};
  }
}

type Section = ReturnType<typeof useSingpassEditablePersonalInfoSectionEffect>;
type Changes = Partial<Record<EditableField, string>>;

/** The call takes all three fields. Those that stay as they are may have been changed on another phone. */
async function save(changes: Changes) {
  const {mobileNumber, email, maritalStatus} = {...(await userApi.fetchUserProfile()).data, ...changes};
  // A masked number is no number to save, so the field is then left out of the patch altogether.
  const isNumberKnown = !!mobileNumber && !isMaskedField(mobileNumber);
  const saved = {
    ...(isNumberKnown && {mobileNumber}),
    email: email || '',
    maritalStatus: (maritalStatus ?? '').toLowerCase(),
  };
  await userApi.patchUserPrimaryInfo(saved);
  return {data: saved};
}

/** Saves the edited fields, after a one-time code where the back end asks for one. */
export function useUpdatePrimaryInfo(section: Section): () => void {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {person, changed, markSaved, refuse} = section;

  const [send] = usePostApiWithOtpValidationEffect(
    save,
    {
      showsLoader: true,
      didReceiveDataHandler(saved) {
        markSaved();
        if (!person) return;
        BannerNotification.success(t('Global-Notification-InformationUpdated'));
        const {userName, address, unitNo} = person;
        // `UserProfile` names these three differently from the form's record, so they are copied
        // over under its names.
        const renamed = {name: userName, addressLine: address, unitNumber: unitNo};
        // Nobody else gets to this form.
        const user: UserProfile = {...person, ...saved, ...renamed, isSingpassVerified: true};
        navigation.navigate(Navigation.SingpassPrimaryInformation, {user});
      },
      didReceiveBusinessErrorHandler(body) {
        // Validation errors belong to single fields and go on to `refuse`; the others end in a
        // banner, with the back end's own words for a business error.
        if (!isValidationError(body)) {
          return BannerNotification.genericError(
            isBusinessError(body) ? body.message : t('Global-Label-SthWentWrong'),
          );
        }
        const reasonFor = (field: string) => {
          const reason = body.invalidParams?.find(({name}) => name === field)?.reason;
          return reason ? [reason] : undefined;
        };
        refuse({mobileNumber: reasonFor('mobileNumber'), email: reasonFor('email')});
      },
    },
    temporarilyRestricted({
      text: t('Global-CTA-GoToProfile'),
      onPress: () => navigation.navigate('ProfileHome'),
    }),
  );

  return () => {
    // Just the changed fields are sent: `changed` of `['email']` gives `{email: person.email}`.
    // Without a record nothing happens.
    if (person) void send(Object.fromEntries(changed.map(field => [field, person[field]])));
  };
}
