/*
 * Turns the business error of a failed Singpass check into a result page with a fitting header,
 * message and icon. The error comes as a route parameter from useSingpassTokenValidationEffect.
 */
import React from 'react';
import type {ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {BFFErrorCodes} from '../../api/errorCodes';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ResultPage} from '../../ui/page/ResultScreen';

declare module '../../core/screenProps' {
  interface RouteParams {
    SingpassCanIDValidationErrorScreen: {businessError?: {code?: string; message?: string}};
  }
}

const {SINGPASS_NRIC_MISMATCH_ERROR, SINGPASS_TECHNICAL_ERROR} = BFFErrorCodes;
const {blocked, techError} = AppAssets.images.icons;

/** The identity could not be confirmed: nothing was redeemed. */
export function SingpassCanIDValidationErrorScreen({
  route,
}: ScreenProps<'SingpassCanIDValidationErrorScreen'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // Without parameters both stay undefined, which leads to the general text at the end.
  const {code, message} = route.params?.businessError ?? {};
  // Here the message is shown as it came, without translation.
  if (code === SINGPASS_NRIC_MISMATCH_ERROR) {
    const header = t('Global-Error-Title-CannotVerifyNRICFIN');
    return <ResultPage header={header} message={message ?? ''} iconSource={blocked} />;
  }
  // A technical error's message is a translation key, so it goes through t. With the code but no
  // message, the general "try again" text and the blocked icon are used.
  const isTechnical = code === SINGPASS_TECHNICAL_ERROR && !!message;
  return (
    <ResultPage
      header={t('Global-Label-SthWentWrong')}
      message={t(isTechnical ? message : 'Global-Error-Desc-TryAgain')}
      iconSource={isTechnical ? techError : blocked}
    />
  );
}
