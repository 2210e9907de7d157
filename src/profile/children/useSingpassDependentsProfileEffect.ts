/*
 * Drives the import of children after a Singpass login. The token and state from the route fetch
 * the family; a failure leads to the error screen. The user's choice is kept as identifiers and
 * matched with the fetched children at each render, and the match is what gets posted. Success and
 * a confirmed exit both end at the list of dependents.
 */
import {useCallback, useState} from 'react';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, useScreenParams} from '../../core/screenProps';
import {SingpassUserFlow} from '../../core/sharedTypes';
import {useGoOnEffect} from '../../core/useGoOnEffect';
import {useNewest} from '../../core/useNewest';
import {BFFErrorCodes, isBusinessRejection, SingpassErrorMessages} from '../../api/errorCodes';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {BannerNotification} from '../../ui/overlays/banners';
import {useHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {addChildren} from './childChanges';
import {chosenAmong, fetchFamily, syncRequestFor, type SingpassDependent} from './singpassImport';

declare module '../../core/screenProps' {
  interface RouteParams {
    /** Both come from the return link of one Singpass login. */
    SingpassDependentsProfileImportScreen: {authToken: string; state: string};
  }
}

const technicalError = {
  code: BFFErrorCodes.SINGPASS_TECHNICAL_ERROR,
  message: SingpassErrorMessages.TECHNICAL_ERROR_MESSAGE,
};

/** The children whom Singpass has found, those of them that the user chooses, and the ways out. */
export function useSingpassDependentsProfileEffect() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const navigation = useScreenNavigation();
  const {authToken = '', state = ''} = useScreenParams<'SingpassDependentsProfileImportScreen'>();
  const withDateOfBirth = useFeatureFlag(featureToggleNames.tavrAppBudlingFeatureToggle);
  // Identifiers of the chosen children, not the records themselves, so the choice is always
  // resolved against the latest answer.
  const [chosen, setChosen] = useState<string[]>([]);
  const [guardianConsent, setGuardianConsent] = useState(false);
  const goOn = useGoOnEffect();
  const backToList = () => navigation.navigate(Navigation.DependentsList);

  const [found, fetch] = useGetApiEffect(fetchFamily, {authToken, state}, undefined, failure => {
    // The error screen gets the back end's own error only if that one carries a code. Any other
    // failure, a business rejection without a code included, becomes the technical error, so the
    // screen has something to show.
    const hasCode = isBusinessRejection(failure) && failure.error.code;
    const businessError = hasCode ? failure.error : technicalError;
    const userFlow = SingpassUserFlow.DEPENDENTS_AUTH;
    goOn(() => navigation.navigate(Navigation.SingpassValidationErrorScreen, {businessError, userFlow}));
  });
  const dependents = found?.dependents ?? [];
  const selectedNewDependents = chosenAmong(dependents, chosen);

  const [addProfiles] = usePostApiEffect(addChildren, {
    showsLoader: true,
    didReceiveDataHandler() {
      BannerNotification.success(t('Global-BannerSuccess-ProfileAdded'));
      goOn(backToList);
    },
  });

  const backActionHandler = () => {
    // While nothing has arrived, after a failed fetch, or when no new children were found, there
    // is no choice to lose, so leaving needs no confirmation.
    if (!found?.newDependentsFound) return backToList();
    Alert.alert(
      t('Global-Alert-AreYouSure'),
      t('AddProfile-Alert-Confirmation'),
      [
        {text: t('Global-Alert-Continue'), style: 'cancel'},
        {text: t('Global-Alert-Exit'), style: 'destructive', onPress: backToList},
      ],
      {cancelable: false},
    );
  };
  // backActionHandler is made anew at each render and depends on what was found. Read through
  // newest, it is current at the moment of the press, though the callback below is kept as long as
  // newest stays the same object.
  const newest = useNewest({backActionHandler, navigation});
  useHardwareBackPressEffect(
    useCallback(() => {
      // The terms may lie over this page; the press is theirs then.
      if (!newest.current.navigation.isFocused()) return false;
      newest.current.backActionHandler();
      // Marks the press as handled; otherwise the default back step could run as well and skip the
      // question.
      return true;
    }, [newest]),
  );

  // Until the answer arrives the list is empty, the NRIC is blank and the age limit is 15.
  return {
    dependents,
    userNric: found?.nric ?? '',
    allowedMaxAge: found?.allowedMaxAge ?? 15,
    fetch,
    selectedNewDependents,
    // The identifier is taken out before it is added, so choosing a child twice leaves one entry.
    // From [A, B], choosing A gives [B, A], and dropping A gives [B].
    select: ({identifier}: SingpassDependent, isChosen: boolean) =>
      setChosen(before => [...before.filter(one => one !== identifier), ...(isChosen ? [identifier] : [])]),
    guardianConsent,
    setGuardianConsent,
    backActionHandler,
    addProfilesHandler: () => void addProfiles(syncRequestFor(selectedNewDependents, {withDateOfBirth})),
  };
}
