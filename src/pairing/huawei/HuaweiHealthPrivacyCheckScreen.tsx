/*
 * Fetches the Huawei privacy status and shows one of two views within HuaweiStatusPage. Granted
 * gives the success page; other statuses, or an answer without one, give a reminder whose button
 * opens the Huawei settings page.
 */
import React from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {joinWithDelimiter} from '../../core/text';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {usePreventHardwareBackPressEffect} from '../../ui/page/backButtonEffects';
import {ConnectedFitnessAppSuccessScreen} from '../apps/ConnectedFitnessAppSuccessScreen';
import {HuaweiHealthPrivacyPermission, huaweiPrivacyApi} from './huaweiPrivacyApi';
import {HuaweiStatusPage, HuaweiTrackerReminderView} from './huaweiViews';

const SCREEN_NAME = 'HuaweiHealthPrivacyCheckScreen';

/** After Huawei Health was connected: does its user also share the data? */
export function HuaweiHealthPrivacyCheckScreen() {
  const navigation = useScreenNavigation();
  // Called before the status is known, so the hardware back button is blocked whichever view
  // follows.
  usePreventHardwareBackPressEffect();
  // The second value goes to HuaweiStatusPage, which thus works on the same request whose data
  // picks the view below.
  const [permission, fetch] = useGetApiEffect(huaweiPrivacyApi.fetchPrivacyPermissionStatus);
  return (
    <HuaweiStatusPage fetch={fetch} screenName={SCREEN_NAME}>
      {permission?.status === HuaweiHealthPrivacyPermission.Granted ? (
        <ConnectedFitnessAppSuccessScreen appName="HUAWEI Health" />
      ) : (
        <HuaweiTrackerReminderView
          onPress={() => navigation.navigate(Navigation.ConnectHuaweiPrivacy)}
          screenName={joinWithDelimiter([SCREEN_NAME, 'HuaweiTrackerReminderView'])}
        />
      )}
    </HuaweiStatusPage>
  );
}
