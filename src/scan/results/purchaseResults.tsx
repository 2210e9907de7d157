// What came of the code on a shopping receipt.
import React from 'react';
import {joinWithDelimiter} from '../../core/text';
import {Navigation} from '../../core/routeNames';
import {BFFErrorCodes, type ApiErrorBody} from '../../api/errorCodes';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {SCAN_QR_DATA_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ParaLarge} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {scanApi, type PurchaseRewardResult, type PurchaseScanResult} from '../scanApi';
import type {ScanErrorDetails} from '../scanErrors';
import {contactCustomerCare, CustomerCareCard, seekSupport} from './CustomerCareCard';
import {RewardItemSection} from './RewardItemSection';
import {RewardPage} from './RewardPage';
import {goHome, leaveScan, ScanMessage} from './ScanMessage';
import {UserConsentErrorScreen} from './UserConsentErrorScreen';

export function ScanPurchaseQrSuccessScreen({purchaseId}: PurchaseScanResult) {
  const {t} = useTranslation(SCAN_QR_DATA_MANAGEMENT);
  const [result, fetch] = useGetApiEffect(scanApi.fetchPurchaseResult, purchaseId);
  const refusal = fetch.errorDetails as ApiErrorBody | undefined;
  if (fetch.isError && refusal?.code === BFFErrorCodes.QR_RESULT_NOT_FOUND)
    return <ScanPurchaseQrPendingScreen title="NTVO-Processing-Title" description="NTVO-Processing-Desc" />;
  return (
    <RewardPage
      title={result?.nutrilitMessage?.message}
      imageUrl={result?.nutrilitMessage?.imageUrl}
      request={fetch}
      button={{
        text: t('Global-CTA-GoToHome'),
        appAnalyticsId: 'ScanPurchase-QRSuccess-GoToHome',
        onPress: () => leaveScan(),
      }}
      screenName="ScanPurchaseQrSuccessScreen"
    >
      {result ? <Rewards {...result} /> : null}
    </RewardPage>
  );
}

function Rewards({
  creditStatement,
  rewards = [],
  hasProcessingError,
  hasSomeProcessingError,
}: PurchaseRewardResult) {
  return (
    <>
      {creditStatement ? (
        <ParaLarge weight={FontWeight.ExtraBold} text={creditStatement} textAlign="center" />
      ) : null}
      {rewards.map(({type, rewardMessage, name, quantity}, index) => (
        <RewardItemSection key={index} itemType={type} name={rewardMessage || name} quantity={quantity} />
      ))}
      {hasProcessingError || hasSomeProcessingError ? (
        <CustomerCareCard
          title={
            hasSomeProcessingError
              ? 'NTVO-Error-ProcessSomeRewards-Title'
              : 'NTVO-Error-ProcessAllRewards-Title'
          }
          text="NTVO-Error-ProcessRewards-Desc"
          appAnalyticsId={joinWithDelimiter([
            'ScanPurchaseQrSuccess',
            'ResultsContainer',
            'ErrorContainer',
            'NudgeCard',
          ])}
        />
      ) : null}
    </>
  );
}

interface PendingProps {
  title: string;
  description?: string;
}

export const ScanPurchaseQrPendingScreen = ({title, description}: PendingProps) => (
  <ScanMessage
    picture={AppAssets.images.icons.processing}
    title={title}
    text={description}
    button={{
      text: 'Global-CTA-ViewTransactionHistory',
      onPress: () => leaveScan({routeName: Navigation.ZCTransactionHistory, params: {initialTab: 'pending'}}),
    }}
    link={goHome}
    screenName="ScanPurchaseQrPendingScreen"
  />
);

const customerCareCodes: readonly (string | undefined)[] = [
  BFFErrorCodes.QR_FAIL_TO_PROCESS,
  BFFErrorCodes.QR_RDCS_STATUS_ERROR,
  BFFErrorCodes.QR_UNKNOWN_MERCHANT,
];

interface PurchaseErrorProps {
  error: ScanErrorDetails;
  /** Sends the same code again; tells whether it has brought something. */
  retry: () => Promise<boolean>;
}

export function ScanPurchaseQrErrorScreen({error: {code, message, detail}, retry}: PurchaseErrorProps) {
  if (code === BFFErrorCodes.PENDING_RDCS_DATA)
    return <ScanPurchaseQrPendingScreen title={message} description={detail} />;
  if (code === BFFErrorCodes.USER_CONSENT_NOT_FOUND) return <UserConsentErrorScreen retry={retry} />;

  const screenName = 'ScanPurchaseQrErrorScreen';
  const hasFailed = customerCareCodes.includes(code);
  const card = hasFailed ? 'FailedProcessedCodesFullScreen' : 'FullScreen';
  return (
    <ScanMessage
      picture={AppAssets.images.icons.invalidQr}
      title={message}
      text={hasFailed ? undefined : detail}
      button={goHome}
      screenName={screenName}
    >
      {hasFailed || code === BFFErrorCodes.QR_TICKET_NOT_ACTIVATED ? (
        <CustomerCareCard
          {...(hasFailed ? contactCustomerCare : seekSupport)}
          appAnalyticsId={`${screenName}-${card}-ChildrenCard`}
        />
      ) : null}
    </ScanMessage>
  );
}
