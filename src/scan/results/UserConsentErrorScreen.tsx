import React from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {ChallengeConsentNudgeCard} from '../../challenges/progress/consent/ChallengeConsentNudgeCard';
import {SCAN_QR_DATA_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {scanApi} from '../scanApi';
import {ScanLoader} from './ScanLoader';
import {goHome, leaveScan, ScanMessage} from './ScanMessage';
import {ScanQrGenericErrorScreen} from './ScanQrGenericErrorScreen';

/** The purchase counts once the user has agreed to the challenge's terms. */
export function UserConsentErrorScreen({retry}: {retry: () => Promise<boolean>}) {
  const {t} = useTranslation(SCAN_QR_DATA_MANAGEMENT);
  const navigation = useScreenNavigation();
  const [challenge, fetch] = useGetApiEffect(scanApi.fetchNonConsentChallenge);
  if (fetch.isError) return <ScanQrGenericErrorScreen />;
  if (!challenge) return <ScanLoader />;

  const data = {
    challengeId: challenge.id,
    challengeName: challenge.name ?? '',
    userConsent: false,
    termsConditionsUrl: challenge.termsAndConditionsUrl ?? '',
  };
  const sendAgain = async () => {
    // Whatever else comes of it has a page of its own, and whoever has left meanwhile stays where they are.
    if ((await retry()) && navigation.isFocused())
      leaveScan({routeName: Navigation.ChallengeProgress, params: {...data, userConsent: true}});
  };
  return (
    <ScanMessage
      picture={AppAssets.images.icons.ntvo}
      title={t('UserConsentError-Header', {name: data.challengeName})}
      button={goHome}
      screenName="UserConsentErrorScreen"
    >
      <ChallengeConsentNudgeCard data={data} initShow successAction={sendAgain} />
    </ScanMessage>
  );
}
