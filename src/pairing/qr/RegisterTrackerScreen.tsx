/*
 * Turns the state of a tracker registration into one of five pages. The hook holds all the state;
 * this component picks the page and gives the reminder its two ways on, which are to register
 * after all or to go back and scan again.
 */
import React from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ScreenContainer} from '../../ui/page/ScreenContainer';
import {FullScreenWithCenterContent} from '../../ui/states/FetchHandlerScreen';
import {InlineLoader} from '../../ui/states/InlineLoader';
import {NonPDR6TrackerReminderView} from '../sleepReminders';
import {ScanSuccessView} from './ScanSuccessView';
import {ScanTrackerQrErrorScreen} from './ScanTrackerQrErrorScreen';
import {useRegisterTrackerEffect} from './useRegisterTrackerEffect';

/** What becomes of the code on a tracker's packaging. */
export function RegisterTrackerScreen({navigation}: ScreenProps<'RegisterTracker'>) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const {isLoading, errorDetails, data, showReminder, registerTracker} = useRegisterTrackerEffect();

  // The order decides when several values are set: loading hides an earlier error or reminder, and
  // an error goes before data.
  if (isLoading)
    return (
      <ScreenContainer>
        <FullScreenWithCenterContent>
          <InlineLoader />
        </FullScreenWithCenterContent>
      </ScreenContainer>
    );
  if (errorDetails) return <ScanTrackerQrErrorScreen {...errorDetails} />;
  if (data) return <ScanSuccessView type={data.type} name={data.name} />;
  // Nothing has been decided yet, so the page stays blank instead of flashing a reminder.
  if (!showReminder) return <ScreenContainer />;
  return (
    <NonPDR6TrackerReminderView
      screenName="RegisterTrackerScreen"
      onPress={() => void registerTracker()}
      bottomLink={{text: t('Global-CTA-ScanAgain'), onPress: () => navigation.goBack()}}
    />
  );
}
