/*
 * Checks a Singpass login with the back end and, if it holds, sends the redemption that waited for
 * it. The token, the state and the request all come from the route's parameters. Validation starts
 * on mount; its success calls send, and its failure opens the error page with nothing redeemed.
 * From send on, the outcome decides between the result page, the refusal page and the wallet.
 */
import {useEffect, useEffectEvent} from 'react';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, useScreenParams} from '../../core/screenProps';
import {useRefocusEffect} from '../../core/useRefocusEffect';
import {singpassApi} from '../../account/singpass/singpassApi';
import {BFFErrorCodes, isBusinessRejection, SingpassErrorMessages} from '../../api/errorCodes';
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {catalogueApi, type ThirdPartyRedeemRequest} from '../catalogue/catalogueApi';
import {useRedemptionEffect} from '../catalogue/useRedemptionEffect';
import {MyWalletPageTabTypes, RewardsName} from '../vocabulary';
import {useRefusalPage} from './useThirdPartyRedemptionEffect';

declare module '../../core/screenProps' {
  interface RouteParams {
    SingpassTokenValidationScreen: {
      authToken: string;
      state: string;
      redeemRequestBody: ThirdPartyRedeemRequest;
    };
  }
}

/**
 * Used for a failure that brings no business code, such as a lost connection. The error page
 * translates this message.
 */
const technicalError = {
  code: BFFErrorCodes.SINGPASS_TECHNICAL_ERROR,
  message: SingpassErrorMessages.TOKEN_TECHNICAL_ERROR_MESSAGE,
};
/**
 * Given for each single kind of failure, which leaves didReceiveErrorHandler to answer them all in
 * one place.
 */
const quiet = () => undefined;

/** Has the back end check the Singpass login, once, and then redeems. */
export function useSingpassTokenValidationEffect(): void {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  const {authToken = '', state = '', redeemRequestBody} = useScreenParams<'SingpassTokenValidationScreen'>();
  const openRefusalPage = useRefusalPage();

  const openWallet = () => navigate(Navigation.MyWallet, {defaultSelectedTab: MyWalletPageTabTypes.Wallet});
  // Either answer has to be given, since the prompt can't be dismissed otherwise. Yes opens the
  // wallet; No runs onNo if there is one, and else just closes the prompt.
  const askToCancel = (onNo?: () => void) =>
    Alert.alert(
      t('Global-Prompt-Title-CancelVerification'),
      t('Global-Prompt-Desc-CancelVerification'),
      [
        {text: t('Global-CTA-No'), style: 'cancel', onPress: onNo},
        {text: t('Global-CTA-YesCancel'), style: 'destructive', onPress: openWallet},
      ],
      {cancelable: false},
    );

  const [redeem] = useRedemptionEffect<ThirdPartyRedeemRequest>(catalogueApi.redeemThirdParty, {
    name: RewardsName.SIMPLY_GO,
    priceOf: ({pointsRedeemed}) => pointsRedeemed,
    onRedeemed: zestcoinsBalance =>
      navigate(Navigation.ResultScreen, {
        header: t('RewardDetails-Success-Title'),
        message: t('CardDetails-Success-SimplyGo-Desc'),
        iconSource: AppAssets.images.rewards.cardSuccess,
        zestcoinsBalance,
      }),
    onRefused: ({code}) => openRefusalPage(code),
    // Nobody knows whether it has worked. The wallet's balance and top-ups tell.
    onFailed: openWallet,
    // Passes no onNo: a request is already on its way, and No must not send a second one.
    overrideBackButtonAction: () => askToCancel(),
  });
  // Called when the login has been accepted, and again when the user comes back to this page and
  // answers No to cancelling. The login is not checked a second time.
  const send = () => {
    if (redeemRequestBody) void redeem(redeemRequestBody);
  };

  const [validate] = useGetApiRequestEffect(singpassApi.validateTokenFromSingpass, {
    didReceiveDataHandler: send,
    didReceiveErrorHandler(failure) {
      // A refusal with a code is passed on as it is, so the error page can tell a mismatch from
      // the rest. Anything else becomes technicalError.
      const refusal = isBusinessRejection(failure) && failure.error.code ? failure.error : technicalError;
      navigate(Navigation.SingpassCanIDValidationErrorScreen, {businessError: refusal});
    },
    didReceiveNetworkErrorHandler: quiet,
    didReceiveBusinessErrorHandler: quiet,
    didReceiveGenericErrorHandler: quiet,
  });
  // As an effect event it sees the current parameters without being a dependency, so the empty
  // list below keeps the check to the mount instead of repeating it on later renders.
  const begin = useEffectEvent(() => void validate({authToken, state}));
  useEffect(() => begin(), []);

  // Whoever swipes the code's page away stands before this one, which has nothing to show.
  useRefocusEffect(() => askToCancel(send));
}
