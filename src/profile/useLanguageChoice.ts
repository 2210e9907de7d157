import {useEffect, useState} from 'react';
import {useFeatureFlag} from '../core/featureFlags';
import {featureToggleNames} from '../core/featureToggles';
import {remember, StorageKeys} from '../core/storage';
import {useGetApiEffect} from '../api/useGetApiEffect';
import {tellLanguageFailure} from '../api/tellLanguageFailure';
import {userService} from '../api/userService';
import {getAppLanguage, translate} from '../i18n/i18n';
import {useLanguageEffect} from '../i18n/useLanguageEffect';
import {BannerNotification} from '../ui/overlays/banners';

interface LanguageChoiceOptions {
  /** Then the back end's preference is the start, and it learns of a new one before the phone does. */
  isLoggedIn: boolean;
  /** Runs once the choice has been applied or refused. */
  onDone: () => void;
}

/** The language that the user picks, beside the one that the choice started with. */
export function useLanguageChoice({isLoggedIn, onDone}: LanguageChoiceOptions) {
  const {changeAppLanguage} = useLanguageEffect(useFeatureFlag(featureToggleNames.multilingualToggle));
  const [initial, setInitial] = useState<string>();
  const [picked, setPicked] = useState<string>();
  const [isSaving, setIsSaving] = useState(false);
  const selected = picked ?? initial;

  const [preference] = useGetApiEffect(
    userService.getLanguagePreference,
    undefined,
    {autoFetch: isLoggedIn},
    () => BannerNotification.refreshError(),
  );
  useEffect(() => {
    if (isLoggedIn) setInitial(preference?.languagePreference || undefined);
    else void getAppLanguage().then(setInitial);
  }, [isLoggedIn, preference]);

  const confirm = async () => {
    if (!selected) return;
    setIsSaving(true);
    try {
      if (isLoggedIn) await userService.updateLanguagePreference({languagePreference: selected});
    } catch (error) {
      tellLanguageFailure('update', error);
      return onDone();
    }
    await changeAppLanguage(selected);
    await remember(StorageKeys.APP_LANGUAGE, selected);
    // Looked up only now, so that it speaks the new language.
    BannerNotification.success(translate('Global-Notification-ChangeLanguage'));
    onDone();
  };

  return {selected, select: setPicked, isChanged: selected !== initial, isSaving, confirm};
}
