// What came of a code that is hidden at a place.
import React from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {BFFErrorCodes} from '../../api/errorCodes';
import {AppAssets} from '../../assets/AppAssets';
import {SCAN_QR_DATA_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ParaLarge} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import type {ScanWinScanResult} from '../scanApi';
import {SCAN_FROM_GALLERY, type ScanErrorDetails} from '../scanErrors';
import {RewardPage} from './RewardPage';
import {goHome, leaveScan, maybeLater, ScanMessage} from './ScanMessage';
import {ScanQrGenericErrorScreen} from './ScanQrGenericErrorScreen';

export function ScanQrScanWinSuccessScreen({eligibleChallenges: [challenge]}: ScanWinScanResult) {
  const {t} = useTranslation(SCAN_QR_DATA_MANAGEMENT);
  const home = {
    text: t('Global-CTA-GoToHome'),
    appAnalyticsId: 'ScanQR-ScanAndWin-GoToHome',
    testID: 'scanwin-success-link-button',
    onPress: () => leaveScan(),
  };
  const page = {screenName: 'ScanQrScanWinSuccessScreen'};
  // The scan counts all the same.
  if (!challenge) return <RewardPage {...page} button={home} />;
  return (
    <RewardPage
      {...page}
      button={{
        text: t('ScanWin-ViewChallengeProgress'),
        appAnalyticsId: 'ScanQR-ScanWin-ViewChallengeProgress',
        onPress: () =>
          leaveScan({routeName: Navigation.ChallengeProgressV2, params: {challengeId: challenge.id}}),
      }}
      link={home}
    >
      <ParaLarge
        weight={FontWeight.SemiBold}
        text={t('ScanWin-EarnMoreZC-Title', {challengeName: challenge.name})}
        textAlign="center"
      />
    </RewardPage>
  );
}

const {invalidQr, techError, userError} = AppAssets.images.icons;
const backToHome = {text: 'Global-CTA-BackToHome', onPress: () => leaveScan()};

const pages = {
  [BFFErrorCodes.QR_SCANWIN_NOT_PROCESSED]: {
    picture: invalidQr,
    title: 'Global-Error-CannotProcessQRCode-Title',
    way: 'scan again',
  },
  [BFFErrorCodes.QR_SCANWIN_OUT_OF_LOCATION]: {
    picture: invalidQr,
    title: 'ScanWin-Error-OutOfLocation-Title',
    way: 'scan again',
  },
  [SCAN_FROM_GALLERY]: {
    picture: invalidQr,
    title: 'ScanWin-Error-QRNotValidated-Title',
    way: 'scan again',
  },
  [BFFErrorCodes.QR_SCANWIN_CHALLENGE_NOT_JOINED]: {
    picture: userError,
    title: 'ScanWin-Error-ChallengeNotJoined-Title',
    way: 'join',
  },
  [BFFErrorCodes.QR_SCANWIN_NOT_ACTIVATED]: {
    picture: invalidQr,
    title: 'ScanWin-Error-InvalidQR-Title',
    way: 'back',
  },
  [BFFErrorCodes.QR_SCANWIN_ALREADY_SCANNED]: {
    picture: techError,
    title: 'ScanWin-Error-QRCodeAlreadyScanned-Title',
    way: 'home',
  },
  [BFFErrorCodes.QR_SCANWIN_SCAN_LIMIT]: {
    picture: techError,
    title: 'ScanWin-Error-LimitReached-Title',
    way: 'home',
  },
};

export function ScanQrScanWinErrorScreen(error: ScanErrorDetails) {
  const {navigate} = useScreenNavigation();
  const page = pages[error.code as keyof typeof pages];
  if (!page) return <ScanQrGenericErrorScreen {...error} />;
  const challengeId = error.extras?.challengeId as string | undefined;
  const join = {
    text: 'Global-CTA-JoinNow',
    onPress: () =>
      challengeId
        ? navigate(Navigation.ChallengeDetail, {challengeId, hasRegistered: false})
        : leaveScan({routeName: Navigation.Challenges}),
  };
  const ways: Record<string, {button: typeof goHome; link?: typeof goHome}> = {
    'scan again': {
      button: {text: 'Global-CTA-TryAgain', onPress: () => navigate(Navigation.ScanTavrQR)},
      link: backToHome,
    },
    join: {button: join, link: maybeLater},
    back: {button: backToHome},
    home: {button: goHome},
  };
  return (
    <ScanMessage
      picture={page.picture}
      title={page.title}
      text={error.message}
      {...ways[page.way]!}
      screenName="ScanQrScanWinErrorScreen"
    />
  );
}
