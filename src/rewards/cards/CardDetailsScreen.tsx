/*
 * Shows one card's number for editing and saves it for auto-redemption, or removes a link that
 * already exists. The route's name goes to useCardDetailsEffect, which loads the card and holds
 * the typed number, its validity and the error text, so the screen keeps no state of its own.
 * Typing goes back into that hook, and Confirm stays disabled until the number counts as valid. A
 * card with an autoRedeemType also gets a removal card, whose link asks for confirmation before it
 * posts. Both posts end on the result screen, each with its own message.
 */
import React from 'react';
import {Image} from 'react-native';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation, type ScreenProps} from '../../core/screenProps';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {SupportedLanguages} from '../../i18n/i18n';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {NormalPrimaryButton} from '../../ui/buttons/buttons';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {Page} from '../../ui/page/Page';
import {Header2} from '../../ui/text/text';
import {ColorType, defaultColor, FontWeight} from '../../ui/theme/theme';
import {walletApi} from '../walletApi';
import {CardContent} from './CardContent';
import {CardNumberHelp} from './CardNumberHelp';
import {useCardDetailsEffect} from './useCardDetailsEffect';

declare module '../../core/screenProps' {
  // Declaration merging adds this route's params to the shared interface. Both are optional, so
  // the screen has to cope without a name.
  interface RouteParams {
    CardDetails: {name?: string; imageUrl?: string};
  }
}

/** Links a card to auto-redemption, or unlinks it. */
export function CardDetailsScreen({route}: ScreenProps<'CardDetails'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  // A missing name becomes an empty string, which is both the argument of the request and the
  // fallback for the card's name.
  const card = useCardDetailsEffect(route.params?.name ?? '');
  // The page gets the request only while it calls for a loader or a retry; after that it gets
  // undefined.
  const isReady = !card.fetch.showLoaderWithRetry;
  return (
    <Page
      title={t('CardDetails-AppHeader')}
      screenName="CardDetailsScreen"
      route={route}
      request={isReady ? undefined : card.fetch}
    >
      <Header2 weight={FontWeight.ExtraBold} text={t('CardDetails-Title')} />
      <CardContent
        value={card.canID}
        imageUrl={card.imageUrl}
        maxLength={card.maxLength}
        label={t('CardDetails-InputLabel-CANID')}
        placeholder={t('CardDetails-InputText-EnterID')}
        onUserInputChange={card.onUserInputChange}
        errorMessage={card.invalidErrorMessage}
      />
      <CardNumberHelp appAnalyticsId="CardDetailsScreen-NudgeCard-CANID" />
      {card.autoRedeemType ? <LinkedCard autoRedeemType={card.autoRedeemType} /> : null}
      <NormalPrimaryButton
        text={t('Global-CTA-Confirm')}
        accessibilityText={t('Global-CTA-Confirm', {lng: SupportedLanguages.EN})}
        disabled={!card.isValid}
        appAnalyticsId="CardDetailsScreen-CardDetails-ConfirmUpdate"
        onPress={() => void card.updateDetails({name: card.cardName, cardID: card.canID})}
      />
    </Page>
  );
}

function LinkedCard({autoRedeemType}: {autoRedeemType: string}) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {removeAutoRedemptionCard} = useDisableAutoRedemptionEffect(autoRedeemType);
  const askToRemove = () =>
    Alert.alert(
      t('CardDetail-Alert-Title'),
      t('CardDetail-Alert-Desc'),
      [
        {text: t('Global-CTA-No'), style: 'cancel'},
        {
          text: t('Global-CTA-YesRemove'),
          style: 'destructive',
          // Nothing is posted before this button is pressed. The promise is dropped with void
          // because the success handler of the post does the rest.
          onPress: () => void removeAutoRedemptionCard(),
        },
      ],
      {cancelable: false},
    );
  return (
    <NudgeCard
      icon={<Image source={AppAssets.images.rewards.autoRedemptionCards} accessibilityIgnoresInvertColors />}
      title={t('CardDetails-NudgeCard-Title')}
      link={{
        text: t('CardDetails-NudgeCard-LinkText'),
        color: defaultColor(ColorType.Accent, 0),
        onPress: askToRemove,
        appAnalyticsId: 'CardDetailsScreen-Remove-AutoRedemption',
      }}
      appAnalyticsId="CardDetailsScreen-Disable-AutoRedemption-Card"
    />
  );
}

function useDisableAutoRedemptionEffect(autoRedeemType: string) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  const [removeAutoRedemptionCard] = usePostApiEffect(walletApi.disableAutoRedemption, {
    showsLoader: true,
    // Navigation hangs on the received data and doesn't simply follow the press, so the success
    // message can't appear for a request that brought no data.
    didReceiveDataHandler: () =>
      navigate(Navigation.ResultScreen, {
        header: t('RewardDetails-Success-Title'),
        message: t('CardDetails-Success-Desc-RemoveAutoRedemption', {autoRedeemType}),
        iconSource: AppAssets.images.rewards.autoRedemptionRemove,
      }),
  });
  return {removeAutoRedemptionCard};
}
