/*
 * Turns a failed request into an empty view with an error's picture, words and retry action.
 * ErrorPage derives the kind of error from the fetch state and hands it to ErrorView, which picks
 * the image and the translated texts and leaves the drawing to EmptyView.
 */
import React from 'react';
import {Image, StyleSheet, type StyleProp, type ViewStyle} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {EmptyView, type EmptyViewType} from './EmptyView';
import type {ApiFetchState} from './fetchState';

export enum ErrorType {
  GENERIC = 0,
  NETWORK = 1,
}

interface ErrorLook {
  type?: EmptyViewType;
  layout?: StyleProp<ViewStyle>;
  screenName?: string;
  showErrorIcon?: boolean;
}

interface ErrorViewProps extends ErrorLook {
  error: ErrorType;
  /** Without it there is no "Please try again". */
  retry?: () => void;
}

/**
 * The look is spread first, so nothing in it can replace the texts or the action set here. The
 * action text is given every time, and EmptyView drops the button when retry is missing.
 */
export function ErrorView({error, retry, showErrorIcon = true, ...look}: ErrorViewProps) {
  const {t} = useTranslation(COMMON);
  const {techError, networkError} = AppAssets.images.icons;
  const isNetwork = error === ErrorType.NETWORK;
  return (
    <EmptyView
      {...look}
      hasFailed
      icon={
        showErrorIcon ? (
          <Image
            source={isNetwork ? networkError : techError}
            style={styles.icon}
            resizeMode="contain"
            accessibilityIgnoresInvertColors
          />
        ) : null
      }
      title={isNetwork ? t('Global-Error-CheckConnection-Title') : t('Global-Label-SthWentWrong')}
      description={isNetwork ? undefined : t('Global-Error-SthWentWrong-Desc')}
      actionText={t('Global-CTA-PleaseTryAgain')}
      action={retry}
    />
  );
}

interface ErrorPageProps extends ErrorLook {
  /**
   * Only an explicit false counts as a lost connection; an unknown state gives the generic error.
   */
  fetch: Pick<ApiFetchState, 'isNetworkAvailable' | 'retry'>;
}

/** Tells a lost connection from any other failure. */
export const ErrorPage = ({fetch, ...look}: ErrorPageProps) => (
  <ErrorView
    {...look}
    error={fetch.isNetworkAvailable === false ? ErrorType.NETWORK : ErrorType.GENERIC}
    retry={fetch.retry}
  />
);

/**
 * Fills the icon box of the chosen view, 160 or 120 wide, and "contain" keeps the picture's
 * proportions.
 */
const styles = StyleSheet.create({
  icon: {width: '100%', height: '100%'},
});
