/*
 * Offers a sheet for taking or choosing a photo and goes on to the results with it. A press runs
 * `start`, which runs getPhoto: permission first, then the picker, then the results screen. A
 * refused permission leads to a screen of its own, and whatever throws on the way ends in the log
 * and a banner.
 */
import React from 'react';
import {notePlace} from '../../api/presence';
import {AppAssets} from '../../assets/AppAssets';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {KTLRNLogger} from '../../core/logger';
import {NavigationService} from '../../core/navigationService';
import {Navigation} from '../../core/routeNames';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {PhotoPicker, type PickedPhoto} from '../../native/photoPicker';
import {BannerNotification} from '../../ui/overlays/banners';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {PermissionUtils} from '../../ui/page/permissions';
import {DEFAULT_PHOTO_RESOLUTION} from '../limits';
import {MealSheet} from '../MealSheet';

/**
 * Camera and library get the same options, so a photo is limited to 512 by 512 from either source.
 */
export const DEFAULT_PICKER_OPTIONS = {
  maxWidth: DEFAULT_PHOTO_RESOLUTION,
  maxHeight: DEFAULT_PHOTO_RESOLUTION,
  quality: 1,
};

const illustration = AppAssets.images.icons.foodItemMealLog;

/**
 * A plain function and no hook, so event handlers can call it. The sheet is given `navigate` as a
 * prop.
 */
export const openPhotoSheet = (): void =>
  BottomModalBox.setupModal({
    showModal: true,
    closeOnBackPress: true,
    appAnalyticsId: 'SearchAndAddMealScreen-UploadImagePopup',
    children: <TakeOrUploadPhotoModal navigate={NavigationService.navigate} />,
  });

interface TakeOrUploadPhotoModalProps {
  navigate: typeof NavigationService.navigate;
}

export function TakeOrUploadPhotoModal({navigate}: TakeOrUploadPhotoModalProps) {
  const {t} = useTranslation(MEAL_LOG);
  // Read during rendering, since a hook can't be called inside the handlers below. When it is on,
  // the photo goes to the screen that keeps the recognition's id with each food.
  const keepsRecognition = useFeatureFlag(featureToggleNames.recognitionFeedbackToggle);

  const showResults = (image: PickedPhoto) =>
    navigate(keepsRecognition ? Navigation.PhotoMealLogResultsV2 : Navigation.PhotoMealLogResults, {image});

  const getPhoto = async (source: 'camera' | 'photoLibrary') => {
    const isCamera = source === 'camera';
    // Has to come before the first await, so that it notes the place at the moment of the press.
    // Asking for permission and picking can take long, and the photo is dropped if the check then
    // says no.
    const isStillHere = notePlace();
    const isAllowed = isCamera
      ? await PermissionUtils.gotCameraPermissions()
      : await PermissionUtils.gotPhotoLibraryPermissions();
    // The camera is told apart by an undefined screenType; only the library passes its name.
    if (!isAllowed) {
      navigate('TakeOrUploadPhotoUnauthorized', {
        screenType: isCamera ? undefined : source,
        icon: illustration,
        navigationLabel: 'MealLog-CTA-BackToMealLog',
        navigationRoute: Navigation.SearchAndAddMealScreen,
      });
      return;
    }
    // The chosen function is called detached from PhotoPicker, so neither of the two may rely on
    // `this`.
    const pick = isCamera ? PhotoPicker.takePhoto : PhotoPicker.choosePhoto;
    const photo = await pick(DEFAULT_PICKER_OPTIONS);
    // No photo, no error: the sheet just stays as it is.
    if (photo && isStillHere()) showResults(photo);
  };
  // getPhoto is async, so its failures arrive as a rejected promise, which onPress would not
  // handle. Catching them here covers both buttons.
  const start = (source: 'camera' | 'photoLibrary') =>
    void getPhoto(source).catch((failure: unknown) => {
      // String() also copes with thrown values that aren't Errors. The details go to the log,
      // while the user sees a general message.
      KTLRNLogger.error('TakeOrUploadPhotoModal', {message: String(failure)});
      BannerNotification.genericError();
    });

  return (
    <MealSheet
      screenName="SearchAndAddMealScreen-PhotoModal"
      picture={illustration}
      title={t('MealLog-Timeband-Modal-Photo-Title')}
      text={t('MealLog-Timeband-Modal-Photo-Desc')}
      link={{
        text: t('MealLog-CTA-UploadPhoto'),
        appAnalyticsId: 'SearchAndAddMealScreen-PhotoModal-UploadPhoto',
        onPress: () => start('photoLibrary'),
      }}
      button={{
        text: t('MealLog-CTA-TakePhoto'),
        accessibilityText: 'Take a photo',
        appAnalyticsId: 'SearchAndAddMealScreen-PhotoModal-TakePhoto',
        onPress: () => start('camera'),
      }}
    />
  );
}
