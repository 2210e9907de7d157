/*
 * Warns that items are not logged yet when someone is about to leave. The link runs exitFn, while
 * the button for going on with the meal passes no handler, so nothing in this component leaves the
 * page on that path.
 */
import React from 'react';
import {AppAssets} from '../../assets/AppAssets';
import {joinWithDelimiter} from '../../core/text';
import {MEAL_LOG} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {MealSheet} from '../MealSheet';

interface MealLogExitModalProps {
  exitFn: () => void;
  screenName: string;
}

export function MealLogExitModal({exitFn, screenName}: MealLogExitModalProps) {
  const {t} = useTranslation(MEAL_LOG);
  // Both answers share the prefix of the calling screen, which keeps their analytics apart per
  // screen.
  const analyticsId = (name: string) => joinWithDelimiter([screenName, 'ExitPopup', name]);
  return (
    <MealSheet
      screenName={screenName}
      picture={AppAssets.images.icons.techError}
      title={t('MealLog-Timeband-Modal-ItemsNotLogged-Title')}
      text={t('MealLog-Timeband-Modal-ItemsNotLogged-Desc')}
      link={{
        text: t('MealLog-CTA-LeavePage'),
        appAnalyticsId: analyticsId('LeavePage'),
        onPress: exitFn,
      }}
      button={{
        text: t('MealLog-CTA-ContinueLogging'),
        appAnalyticsId: analyticsId('ContinueLogging'),
      }}
    />
  );
}
