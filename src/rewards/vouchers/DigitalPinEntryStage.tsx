/*
 * Lets a merchant confirm a voucher by typing a six-digit PIN, and deals with every answer that
 * can come back. DigitalPinEntryStage only draws: the input, the loader or the error.
 * useRedeemVoucherWithPinEffect holds the state and sends the PIN through redeemWithPinOnce. A
 * wrong PIN stays here for another try, while a used voucher or a failed redemption leads to a
 * result page. The stage can be gone before the answer comes, so the hook keeps track of whether
 * it is still mounted.
 */
import React, {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {KTLRNLogger} from '../../core/logger';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {BFFErrorCodes} from '../../api/errorCodes';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {hasKeyboardOnScreen} from '../../native/keyboardOnScreen';
import {useErrorLink} from '../../ui/inputs/FieldErrors';
import {OTPInputView} from '../../ui/inputs/OTPInputView';
import {BannerNotification} from '../../ui/overlays/banners';
import {Announced} from '../../ui/states/Announced';
import {Loader} from '../../ui/states/Loader';
import {Header3, ParaMed} from '../../ui/text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import {MyWalletPageTabTypes} from '../vocabulary';
import {reloadVouchers} from '../wallet/voucherList';
import type {WalletReward} from '../walletApi';
import {redeemWithPinOnce} from './redeemWithPinOnce';

interface DigitalPinEntryStageProps {
  currentReward: WalletReward;
  /** While a PIN is on its way, the sheet must not be closed. */
  onSending: (isSending: boolean) => void;
  onRedeemVoucherSuccess: () => void;
}

/** The merchant types their PIN on the user's phone. */
export function DigitalPinEntryStage(props: DigitalPinEntryStageProps) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // While showLoader is true the input is out of the tree. After a refusal a new OTPInputView
  // mounts, and that is when a changed autoFocus takes effect.
  const {isError, showLoader, autoFocus, redeem, clearInputError} = useRedeemVoucherWithPinEffect(props);
  // Ties the message to the input: the field gets link.field and the message carries link.id.
  const link = useErrorLink(isError);
  return (
    <View style={styles.stage}>
      {showLoader ? (
        <Loader />
      ) : (
        <>
          <Header3
            weight={FontWeight.ExtraBold}
            text={t('VoucherDetails-Modal-Title-EnterPIN')}
            textAlign="center"
          />
          <OTPInputView
            digitalCount={6}
            pinName="Merchant's PIN"
            inputAutoFocus={autoFocus}
            isError={isError}
            errorLink={link.field}
            onFocus={clearInputError}
            onInputCompletion={redeem}
          />
          {isError ? (
            <Announced id={link.id} isNews message={t('VoucherDetails-Modal-Error-InvalidPIN')}>
              <ParaMed
                weight={FontWeight.SemiBold}
                text={t('VoucherDetails-Modal-Error-InvalidPIN')}
                color={defaultColor(ColorType.Error, 0)}
              />
            </Announced>
          ) : null}
        </>
      )}
    </View>
  );
}

function useRedeemVoucherWithPinEffect({
  currentReward,
  onSending,
  onRedeemVoucherSuccess,
}: DigitalPinEntryStageProps) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const navigation = useScreenNavigation();
  const [isError, setIsError] = useState(false);
  const [showLoader, setShowLoader] = useState(false);
  // True for the first PIN, so typing can start at once. A refusal may turn it off for the next
  // try.
  const [autoFocus, setAutoFocus] = useState(true);
  // A ref and not state, because the handlers read it after a wait, when the value from their own
  // render could be out of date.
  const isHere = useRef(true);
  useEffect(() => {
    // Set again on each mount: a ref outlives the cleanup when React runs an effect twice, as
    // Strict Mode does in development, and would otherwise stay false.
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);

  // For refusals that another PIN won't mend here. A focused screen moves to a result page whose
  // button opens the Rewards tab.
  const tellFailure = (message: string) => {
    // Whoever has left hears it where they are now.
    if (!navigation.isFocused()) return BannerNotification.genericError(message);
    navigation.navigate(Navigation.ResultScreen, {
      header: t('VoucherDetails-Error-Title-RedemptionUnsuccessful'),
      message,
      iconSource: AppAssets.images.icons.userError,
      action: {
        text: t('Rewards-CTA-GoToMyRewards'),
        onPress: () =>
          navigation.navigate(Navigation.MyWallet, {defaultSelectedTab: MyWalletPageTabTypes.Rewards}),
      },
    });
  };

  // Bound to the voucher, so that send needs only the PIN.
  const [send] = usePostApiEffect((pin: string) => redeemWithPinOnce(currentReward, pin), {
    didReceiveDataHandler() {
      KTLRNLogger.info('Rewards', 'Voucher redemption using pin is successful.');
      onRedeemVoucherSuccess();
    },
    // Answers only what the back end refuses. The codes fall into three groups: a wrong PIN, which
    // can be typed again; a voucher that is used or has failed, which ends on another page; and
    // unknown codes, which get the general banner.
    didReceiveBusinessErrorHandler({code}) {
      // A keyboard on the screen would hide the message; where none comes up, people can type on.
      setAutoFocus(!hasKeyboardOnScreen());
      switch (code) {
        case BFFErrorCodes.REDEEM_VOUCHER_INVALID_PIN:
          // The inline message needs the stage to be there. Once it is gone the same words come as
          // a banner.
          if (isHere.current) return setIsError(true);
          return BannerNotification.genericError(t('VoucherDetails-Modal-Error-InvalidPIN'));
        case BFFErrorCodes.REDEEM_VOUCHER_ALREADY_REDEEMED:
          return tellFailure(t('VoucherDetails-Error-Desc-VoucherUsed'));
        case BFFErrorCodes.REDEEM_VOUCHER_FAILED:
          return tellFailure(t('VoucherDetails-Error-Desc-ErrorOccurred'));
        default:
          return BannerNotification.genericError();
      }
    },
  });

  // Runs when all six digits are in. The old error goes first, then the loader takes the input's
  // place so that no second PIN can be typed, and onSending(true) has the sheet held open until
  // the answer.
  const redeem = async (digits: string[]) => {
    setIsError(false);
    setShowLoader(true);
    onSending(true);
    // Joined as text, so leading zeros survive: ['0', '1', '2', '3', '4', '5'] becomes "012345".
    await send(digits.join(''));
    // The list may have come to the front before the voucher was used.
    if (!isHere.current) return reloadVouchers();
    // Reached only while the stage is still mounted. The input comes back first, then the sheet
    // may be closed again.
    setShowLoader(false);
    onSending(false);
  };
  return {
    isError,
    showLoader,
    autoFocus,
    // Drops the promise, since the input's completion handler has no use for it.
    redeem: (digits: string[]) => void redeem(digits),
    // Runs on focus, so the error goes as soon as somebody returns to the field and not only when
    // six new digits are in.
    clearInputError: () => setIsError(false),
  };
}

const styles = StyleSheet.create({
  stage: {
    alignItems: 'center',
    gap: defaultSpacing(SpacingType.Large),
    minHeight: 200,
    paddingBottom: defaultSpacing(SpacingType.ExtraLarge),
  },
});
