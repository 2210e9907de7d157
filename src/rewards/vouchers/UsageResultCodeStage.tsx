/*
 * Shows a voucher's code in the form that suits its use: a promo code to copy for online use, the
 * bare code with a time for a generic voucher, and a barcode or QR code otherwise.
 * UsageResultCodeStage chooses by usageMode and isGeneric and passes its props on unchanged. It
 * keeps the phone awake while it is mounted and, except for the bare code, adds a warning below
 * when the voucher is still active.
 */
import React, {useEffect, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {BIG_DATE_PLUS_TIME, convertToDateString} from '../../core/dates';
import {joinWithDelimiter} from '../../core/text';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {copyText} from '../../native/clipboard';
import {TavrKeepAwake} from '../../native/keepAwake';
import {LinkMedButton, MediumDefaultButton} from '../../ui/buttons/buttons';
import {InfoCard} from '../../ui/cards/Card';
import {Barcode, QrCode} from '../../ui/codes/Codes';
import {BannerNotification} from '../../ui/overlays/banners';
import {Announced} from '../../ui/states/Announced';
import {Header2, Header3, ParaMed, ParaSmallest} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {RewardUsageMode} from '../vocabulary';

interface UsageResultCodeStageProps {
  /**
   * Compared with ONLINE alone. Any other value is treated as use at a till.
   */
  usageMode: string;
  rewardCode: string;
  /** A plain code, the same for everybody. */
  isGeneric: boolean;
  /** The till hasn't read it yet. */
  isVoucherActive: boolean;
  /**
   * Prefix for analytics ids, read by PromoCode alone.
   */
  screenName: string;
}

export function UsageResultCodeStage(props: UsageResultCodeStageProps) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {usageMode, isGeneric, isVoucherActive} = props;
  useEffect(() => {
    // The phone must not go dark in the queue.
    TavrKeepAwake.activate();
    // The function itself is returned, not its result, so React runs it as the cleanup on unmount.
    // The empty dependency list pairs one activation with one release, however often the stage is
    // drawn again.
    return TavrKeepAwake.deactivate;
  }, []);
  // Online use comes first, so a generic voucher used online still gets the promo code. The return
  // has to stay below the effect, as hooks must run in the same order on each render. It skips the
  // warning, which useVoucherStages can only raise for vouchers that are not generic.
  if (usageMode !== RewardUsageMode.ONLINE && isGeneric) return <PlainCode {...props} />;
  // The warning can appear under a promo code too: a voucher whose own mode is in-store is still
  // checked when the user picks online.
  return (
    <View style={styles.stage}>
      {usageMode === RewardUsageMode.ONLINE ? <PromoCode {...props} /> : <CodeToScan {...props} />}
      {isVoucherActive ? (
        <Announced isNews message={t('VoucherDetails-Modal-Title-VoucherSillActive')}>
          <ParaMed
            weight={FontWeight.SemiBold}
            text={t('VoucherDetails-Modal-Title-VoucherSillActive')}
            color={defaultColor(ColorType.Error, 0)}
            textAlign="center"
          />
        </Announced>
      ) : null}
    </View>
  );
}

/**
 * The time is taken by a lazy initialiser, once per mount. Later renders keep it, while opening
 * the stage anew takes a new one.
 */
function PlainCode({rewardCode}: UsageResultCodeStageProps) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // The moment in which the cashier sees it first.
  const [shownAt] = useState(() => Date.now());
  return (
    <View style={styles.stage}>
      <Header3
        weight={FontWeight.ExtraBold}
        text={t('VoucherDetails-Modal-Title-PresentToCashier')}
        textAlign="center"
      />
      <ParaSmallest weight={FontWeight.SemiBold} text={t('VoucherDetails-Label-VoucherCode')} />
      <Header3 weight={FontWeight.ExtraBold} text={rewardCode} textAlign="center" />
      <ParaSmallest weight={FontWeight.SemiBold} text={t('VoucherDetails-Label-VoucherActivatedOn')} />
      <ParaMed weight={FontWeight.SemiBold} text={convertToDateString(shownAt, BIG_DATE_PLUS_TIME)} />
    </View>
  );
}

function CodeToScan({rewardCode}: UsageResultCodeStageProps) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // The barcode follows the window and is drawn again when its size changes: a window 390 wide
  // gives a barcode of 358.
  const {width} = useWindowDimensions();
  const [isBarcode, setIsBarcode] = useState(true);
  // The heading names the code in view and the button names the one it switches to, so the two
  // labels are always opposites.
  const kind = isBarcode ? t('VoucherDetails-Modal-Title-VoucherBarcode') : t('VoucherDetails-Label-QRCode');
  const other = isBarcode ? t('VoucherDetails-Button-QRCode') : t('VoucherDetails-Button-Barcode');
  return (
    <>
      <Header3
        weight={FontWeight.ExtraBold}
        text={`${t('VoucherDetails-Modal-Title-ScanThe')}${kind}`}
        textAlign="center"
      />
      <View style={styles.code}>
        {isBarcode ? (
          <Barcode value={rewardCode} width={width - 32} height={140} />
        ) : (
          <QrCode value={rewardCode} size={160} quietZone={10} />
        )}
        <ParaMed weight={FontWeight.Regular} text={rewardCode} textAlign="center" />
      </View>
      <MediumDefaultButton
        text={`${t('VoucherDetails-Label-ChangeTo')}${other}`}
        appAnalyticsId={`MyWalletScreen-UsageResultCode-ChangeTo${isBarcode ? 'QRCode' : 'Barcode'}`}
        onPress={() => setIsBarcode(!isBarcode)}
      />
    </>
  );
}

function PromoCode({rewardCode, screenName}: UsageResultCodeStageProps) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // The card and its link button share this handler. The second callback catches a failed copy, so
  // a failure brings the error banner instead of an unhandled rejection.
  const copy = () =>
    void copyText(rewardCode).then(
      () => BannerNotification.info(t('VoucherDetails-Banner-CopiedPromoCode')),
      () => BannerNotification.genericError(),
    );
  return (
    <>
      <Header3
        weight={FontWeight.ExtraBold}
        text={t('VoucherDetails-Modal-Title-VoucherCode')}
        textAlign="center"
      />
      <InfoCard
        borderColor={defaultColor(ColorType.Primary, 0)}
        layout={styles.promoCode}
        onPress={copy}
        // Its button does the same.
        isControl={false}
        appAnalyticsId={joinWithDelimiter([screenName, 'UsageResultCodeStage', 'CalloutCard'])}
      >
        <Header2 weight={FontWeight.ExtraBold} text={rewardCode} textAlign="center" />
        <LinkMedButton
          text={t('Global-CTA-Copy')}
          onPress={copy}
          appAnalyticsId={joinWithDelimiter([screenName, 'CalloutCard', 'CardUrl'])}
        />
      </InfoCard>
    </>
  );
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  stage: {alignItems: 'center', gap: medium, paddingBottom: defaultSpacing(SpacingType.Large)},
  code: {minHeight: 180, alignItems: 'center', justifyContent: 'center', gap: 8},
  promoCode: {alignSelf: 'stretch', alignItems: 'center', gap: 8},
});
