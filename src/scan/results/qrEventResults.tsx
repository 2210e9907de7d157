// What came of a code that gives Zestcoins or a voucher.
import React from 'react';
import {Navigation} from '../../core/routeNames';
import {joinWithDelimiter} from '../../core/text';
import {BFFErrorCodes} from '../../api/errorCodes';
import {AppAssets} from '../../assets/AppAssets';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ParaLarge} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import type {QrEventScanResult} from '../scanApi';
import type {ScanErrorDetails} from '../scanErrors';
import {contactCustomerCare, CustomerCareCard, seekSupport} from './CustomerCareCard';
import {RewardItemSection, RewardItemType} from './RewardItemSection';
import {RewardPage} from './RewardPage';
import {goHome, leaveScan, maybeLater, ScanMessage} from './ScanMessage';

export function ScanQrEventSuccessScreen({
  successImageUrl,
  successMessage,
  itemType,
  itemName,
  zestcoins = 0,
}: QrEventScanResult) {
  const {t} = useTranslation(COMMON);
  const isVoucher = itemType === RewardItemType.Voucher;
  const name = isVoucher ? itemName : t('Global-Label-Zestcoins');
  const quantity = isVoucher ? 1 : zestcoins;
  return (
    <RewardPage
      imageUrl={successImageUrl}
      button={{
        text: t('Global-CTA-GoToHome'),
        appAnalyticsId: 'ScanEvent-QRSuccess-GoToHome',
        onPress: () => leaveScan(),
      }}
      screenName="ScanQrEventSuccessScreen"
    >
      {successMessage ? (
        <ParaLarge weight={FontWeight.SemiBold} text={successMessage} textAlign="center" />
      ) : null}
      {name && quantity > 0 ? (
        <RewardItemSection itemType={itemType ?? RewardItemType.Zestcoin} name={name} quantity={quantity} />
      ) : null}
    </RewardPage>
  );
}

const {invalidQr, userError} = AppAssets.images.icons;

interface Entry {
  picture: typeof invalidQr;
  /** When the back end sends no heading of its own. */
  title: string;
  card: {title: string; text: string};
  /** The back end may replace everything but the way on. */
  isWordedByBackEnd?: boolean;
}

const invalid: Entry = {picture: invalidQr, title: 'ScanQrGenericError-Title', card: seekSupport};
const entries: Readonly<Record<string, Entry>> = {
  [BFFErrorCodes.QR_EVENT_INVALID]: {...invalid, title: 'Activation-Error-InvalidQRCode-Title'},
  [BFFErrorCodes.QR_EVENT_VOUCHER_FAILED]: {
    picture: invalidQr,
    title: 'Global-Error-QRCodeProcessFailed-Title',
    card: contactCustomerCare,
  },
  [BFFErrorCodes.QR_EVENT_UNSUCCESSFUL_SCAN]: {
    picture: userError,
    title: '',
    card: contactCustomerCare,
    isWordedByBackEnd: true,
  },
  [BFFErrorCodes.QR_EVENT_VOUCHER_STATUS_INACTIVE]: {
    picture: invalidQr,
    title: '',
    card: contactCustomerCare,
    isWordedByBackEnd: true,
  },
  [BFFErrorCodes.QR_EVENT_VOUCHER_OUT_OF_STOCK]: {
    picture: invalidQr,
    title: '',
    card: contactCustomerCare,
    isWordedByBackEnd: true,
  },
};

interface ErrorExtras {
  title?: string;
  contactCustomerSupport?: boolean;
  nutrilitMessage?: string;
  nutrilitImage?: string;
  challengeId?: string;
}

export function ScanQrEventErrorScreen({
  code = '',
  message,
  extras,
  screenName,
}: ScanErrorDetails & {screenName: string}) {
  const {title, contactCustomerSupport, nutrilitMessage, nutrilitImage, challengeId} = (extras ??
    {}) as ErrorExtras;
  const page = {screenName: 'ScanQrEventErrorScreen'};

  if (code === BFFErrorCodes.QR_EVENT_HAS_NOT_JOINED_CHALLENGE) {
    const challenge = {routeName: Navigation.ChallengeDetail, params: {challengeId, hasRegistered: false}};
    const join = () => leaveScan({routeName: Navigation.Challenges}, ...(challengeId ? [challenge] : []));
    return (
      <ScanMessage
        {...page}
        picture={userError}
        title={title || 'Activation-NotJoinedChallenge-Title'}
        text={message}
        button={{text: 'Global-CTA-JoinNow', onPress: join}}
        link={maybeLater}
      />
    );
  }

  const entry = entries[code] ?? invalid;
  if (entry.isWordedByBackEnd && nutrilitMessage) {
    return (
      <ScanMessage
        {...page}
        picture={entry.picture}
        imageUrl={nutrilitImage}
        title=""
        text={nutrilitMessage}
        button={goHome}
      />
    );
  }
  return (
    <ScanMessage
      {...page}
      picture={entry.picture}
      title={title || entry.title}
      text={contactCustomerSupport ? undefined : message || 'Global-Error-SthWentWrong-Desc'}
      button={goHome}
    >
      {contactCustomerSupport ? (
        <CustomerCareCard
          {...entry.card}
          appAnalyticsId={joinWithDelimiter([screenName, 'ScanQrEventError', 'CallCustomerCareCard'])}
        />
      ) : null}
    </ScanMessage>
  );
}
