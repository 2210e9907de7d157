import {useState} from 'react';
import {Keyboard} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {userApi, type UserProfile} from '../../api/userApi';
import {BannerNotification} from '../../ui/overlays/banners';
import {
  canUpdate,
  changeText,
  doubtChanges,
  formOf,
  isOrganisation,
  learnNames,
  leaveFields,
  messagesOf,
  moveChangesTo,
  takeRefusal,
  updateOf,
  type FormField,
  type FormState,
  type OrganisationField,
} from './secondaryForm';

async function save(form: FormState) {
  const newest = (await userApi.fetchUserProfile()).data;
  const update = updateOf(moveChangesTo(newest, form));
  await userApi.updateUserSecondaryInfo(update);
  return {data: {...newest, ...update}};
}

/** The form over a saved profile. What is typed stays through every failure. */
export function useSecondaryInfoEffect(user: UserProfile, scrollToTop: () => void) {
  const navigation = useScreenNavigation();
  const [form, setForm] = useState(() => formOf(user));

  const [update] = usePostApiEffect(save, {
    showsLoader: true,
    didReceiveDataHandler(saved) {
      BannerNotification.success('Information updated!');
      // The form starts anew from what is saved now.
      navigation.replace(Navigation.SecondaryInformation, {user: saved});
    },
    didReceiveInternalErrorHandler: () => setForm(doubtChanges),
    didReceiveBusinessErrorHandler(refusal) {
      const {form: told, others} = takeRefusal(form, refusal);
      setForm(told);
      // The organisations stand beside the button; of what is wrong further up, one would see nothing there.
      if (Object.keys(told.refusals).some(field => !isOrganisation(field))) scrollToTop();
      if (!refusal.invalidParams?.length) BannerNotification.genericError('Something went wrong');
      else if (others.length) BannerNotification.genericError(others.join('\n'));
    },
  });

  return {
    form,
    field: (field: FormField) => ({
      value: form.texts[field],
      errors: messagesOf(field, form),
      onChange: (text: string) => setForm(before => changeText(before, field, text)),
    }),
    organisationInputBlurred: (field: OrganisationField) => setForm(before => leaveFields(before, [field])),
    organisationsFound: (field: OrganisationField, names: string[]) =>
      setForm(before => learnNames(before, field, names)),
    updateBtnEnable: canUpdate(form),
    updateBtnHandler() {
      Keyboard.dismiss();
      // A press on the button need not have left the field before.
      const left = leaveFields(form);
      setForm(left);
      if (canUpdate(left)) void update(left);
    },
  };
}
