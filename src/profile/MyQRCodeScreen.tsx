import React, {useEffect} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import type {ScreenProps} from '../core/screenProps';
import {useGetApiEffect} from '../api/useGetApiEffect';
import {userService} from '../api/userService';
import {SupportedLanguages} from '../i18n/i18n';
import {USER_MANAGEMENT} from '../i18n/namespaces';
import {useTranslation} from '../i18n/useTranslation';
import {QrCode} from '../ui/codes/Codes';
import {Header2, ParaMed} from '../ui/text/text';
import {FontWeight, Radius} from '../ui/theme/theme';
import {Page} from '../ui/page/Page';

declare module '../core/screenProps' {
  interface RouteParams {
    MyQRCode: {userName?: string};
  }
}

const WIDTH_SHARE = 0.6;
const QUIET_ZONE = 15;
/** In a wide browser window. */
const LARGEST = 280;

/** The back end says how long each code lives; the next one comes in time. */
export function useExpiringCode() {
  const [code, fetch] = useGetApiEffect(userService.getProfileQR);
  const {refresh, isRefreshing} = fetch;

  // Counts from the end of the last request, whatever else draws the screen anew.
  useEffect(() => {
    if (!code?.refreshTimeInSec || isRefreshing) return;
    const timer = setTimeout(refresh, code.refreshTimeInSec * 1000);
    return () => clearTimeout(timer);
  }, [code, isRefreshing, refresh]);
  return [code, fetch] as const;
}

/** The code by which others know the user. */
export function MyQRCodeScreen({route}: ScreenProps<'MyQRCode'>) {
  const {t} = useTranslation(USER_MANAGEMENT);
  const {width} = useWindowDimensions();
  const [code, fetch] = useExpiringCode();
  return (
    <Page
      title={t('MyQRCode-AppHeader')}
      screenName="MyQRCodeScreen"
      request={fetch}
      contentStyle={styles.content}
    >
      <View style={styles.code}>
        <QrCode value={code?.qr ?? ''} size={Math.min(WIDTH_SHARE * width, LARGEST)} quietZone={QUIET_ZONE} />
      </View>
      <Header2 weight={FontWeight.ExtraBold} text={route.params?.userName} textAlign="center" />
      <ParaMed
        weight={FontWeight.SemiBold}
        textAlign="center"
        text={t('MyQRCode-Instruction')}
        accessibilityText={t('MyQRCode-Instruction', {lng: SupportedLanguages.EN})}
        layout={styles.instruction}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: {alignItems: 'center', justifyContent: 'center'},
  code: {borderRadius: Radius.Small, overflow: 'hidden'},
  instruction: {maxWidth: 200},
});
