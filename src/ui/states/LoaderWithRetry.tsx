/*
 * Shows a loader until the request fails, then an error with a button that runs the request's
 * retry. The fonts for the error are requested as soon as the loader mounts, since they may be out
 * of reach once the connection is lost. Both views depend on the fetch state passed in, and
 * nothing is kept here between renders.
 */
import React, {useEffect} from 'react';
import {Image, StyleSheet, Text, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {robotoFontFiles} from '../../assets/fontFiles';
import {COMMON} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {loadFonts} from '../../native/fonts';
import {Announced} from './Announced';
import type {ApiFetchState} from './fetchState';
import {Loader} from './Loader';
import {ColorType, defaultColor, KTL_MAX_FONT_SIZE_MULTIPLIER, palettes} from '../theme/theme';
import {AnalyticsTouchableOpacity} from '../buttons/Touchable';

interface LoaderWithRetryProps {
  fetch: Pick<ApiFetchState, 'isError' | 'isNetworkAvailable' | 'retry'>;
}

/** An older block: drawn in place of the content while `showLoaderWithRetry` is set. */
export function LoaderWithRetry({fetch}: LoaderWithRetryProps) {
  useEffect(() => {
    // While loading, so that the fonts are there when the request fails.
    void loadFonts(fonts).catch(() => undefined);
  }, []);

  // An error wins over everything else, and any other state shows the loader, even a finished
  // request. The caller has to take this block away once the content is there. The return must
  // stay below the effect, as hooks have to run in every render.
  if (fetch.isError) return <Failure fetch={fetch} />;
  return (
    <View testID="loader" role="progressbar" aria-label="Loading" style={styles.page}>
      <View style={styles.above} />
      <Loader />
      <View style={styles.below} />
    </View>
  );
}

function Failure({fetch: {isNetworkAvailable, retry}}: LoaderWithRetryProps) {
  const {t} = useTranslation(COMMON);
  // The same string is shown and given to Announced, so what is heard matches what is read. The
  // headline isn't part of that message.
  const message = isNetworkAvailable
    ? t('Global-Error-Desc-TryAgain')
    : `${t('Global-BannerError-NetworkConnection')}.`;
  return (
    <Announced isNews message={message} testID="errorMessage" style={styles.failure}>
      <Text {...cap} style={styles.headline}>
        Something went wrong
      </Text>
      <Image
        source={AppAssets.images.icons.errorImage}
        style={styles.picture}
        accessibilityIgnoresInvertColors
      />
      <Text {...cap} style={styles.message}>
        {message}
      </Text>
      <AnalyticsTouchableOpacity
        appAnalyticsId="LoaderWithRetry-TryAgain"
        testID="retryButton"
        style={styles.retry}
        onPress={retry}
      >
        <Text {...cap} style={styles.retryText}>
          Try again
        </Text>
      </AnalyticsTouchableOpacity>
    </Announced>
  );
}

const {robotoBold, robotoRegular} = AppAssets.fonts;
/**
 * Maps each family name to its file. The styles below use the same names as fontFamily, so a font
 * added there has to be added here too, or it won't be loaded by this block.
 */
const fonts = {[robotoBold]: robotoFontFiles[robotoBold], [robotoRegular]: robotoFontFiles[robotoRegular]};

const cap = {maxFontSizeMultiplier: KTL_MAX_FONT_SIZE_MULTIPLIER};

/**
 * Loader itself has a flex of 1 and shares the page with the two spacers. Of a height of 700, 200
 * lie above it, 200 are its own and 300 lie below, which puts the dots at about 300 from the top.
 */
const styles = StyleSheet.create({
  page: {flex: 1, alignItems: 'center'},
  above: {flex: 1},
  below: {flex: 1.5},
  failure: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  headline: {fontFamily: robotoBold, fontSize: 16, color: palettes.header},
  picture: {marginTop: 17, marginBottom: 10},
  message: {fontFamily: robotoRegular, fontSize: 14, color: palettes.header, textAlign: 'center'},
  retry: {minHeight: 44, justifyContent: 'center'},
  retryText: {
    padding: 8,
    fontFamily: robotoBold,
    fontSize: 16,
    color: defaultColor(ColorType.Primary, 0),
  },
});
