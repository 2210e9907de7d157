/*
 * Takes a card or membership number and pays the chosen Zestcoins into that account.
 * useCardDetailsEffect holds the number and its error, useCardChecks asks the back end about it,
 * and useThirdPartyRedemptionEffect sends the redemption. confirm runs them in that order and
 * stops at the first refusal. A changed SimplyGo card may leave this path for the Singpass login,
 * after which another screen sends the same request.
 */
import React from 'react';
import {useFeatureFlag} from '../../core/featureFlags';
import {featureToggleNames} from '../../core/featureToggles';
import {Navigation} from '../../core/routeNames';
import type {ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {LargePrimaryButton} from '../../ui/buttons/buttons';
import {Page} from '../../ui/page/Page';
import {Header2} from '../../ui/text/text';
import {FontWeight} from '../../ui/theme/theme';
import {CardContent} from '../cards/CardContent';
import {CardNumberHelp} from '../cards/CardNumberHelp';
import {useCardDetailsEffect} from '../cards/useCardDetailsEffect';
import type {ThirdPartyRedeemRequest} from '../catalogue/catalogueApi';
import {RewardsName, RewardType} from '../vocabulary';
import {useCardChecks} from './useCardChecks';
import {useThirdPartyRedemptionEffect} from './useThirdPartyRedemptionEffect';

declare module '../../core/screenProps' {
  interface RouteParams {
    ThirdPartyRedemptionCardDetails: {
      /** The partner's. */
      name: string;
      imageUrl?: string;
      /**
       * Its second part, between the dashes, is what useCardChecks sends as the reward's id:
       * "tavr-3001-1" gives "3001".
       */
      catalogueId: string;
      /** The Zestcoins to spend. */
      selectedQuantity: number;
      rewardType?: string;
    };
  }
}

const SCREEN_NAME = 'ThirdPartyRedemptionCardDetailsScreen';

/**
 * Picks a translation key, not the text itself. The reward's type is asked first and its name
 * second; whatever matches neither gets the TransitLink text.
 */
const successText = (name: string, rewardType?: string) => {
  if (rewardType === RewardType.CAPITA_STAR) return 'RewardDetails-Success-CapitaStar-Desc';
  if (rewardType === RewardType.TAP_FOR_MORE) return 'CardDetails-Success-TapForMore-Desc';
  return name === RewardsName.SIMPLY_GO
    ? 'CardDetails-Success-SimplyGo-Desc'
    : 'CardDetails-Success-TransitLink-Desc';
};

/** Asks for the card or membership that Zestcoins are paid into. */
export function ThirdPartyRedemptionCardDetailsScreen({
  navigation,
  route,
}: ScreenProps<'ThirdPartyRedemptionCardDetails'>) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {name = '', imageUrl, catalogueId = '', selectedQuantity = 0, rewardType} = route.params ?? {};
  // Decides by name whether the number is a membership or a card. The labels, the checks and the
  // field used in the request all follow from it.
  const isMember = name === RewardsName.CAPITA_STAR;
  // Matters for SimplyGo alone, but a hook has to be called on every render, so it can't move into
  // confirm.
  const verifiesIdentity = useFeatureFlag(featureToggleNames.canIdSingpassVerificationToggle);
  const card = useCardDetailsEffect(name);
  // Hands over the field's own error setter, so a refused check shows its reason beside the
  // number.
  const {passesMemberCheck, passesCardCheck} = useCardChecks(card.setInvalidErrorMessage);
  const {sendRequest} = useThirdPartyRedemptionEffect(zestcoinsBalance => {
    navigation.navigate(Navigation.ResultScreen, {
      header: t('RewardDetails-Success-Title'),
      message: t(successText(name, rewardType)),
      iconSource: AppAssets.images.rewards.cardSuccess,
      zestcoinsBalance,
    });
  }, name);

  async function confirm(): Promise<void> {
    // The number goes into memberId or canId, never both. pointsRedeemed is also the price that
    // the redemption hook reckons with: a quantity of 500 costs 500 Zestcoins.
    const request: ThirdPartyRedeemRequest = {
      id: catalogueId,
      pointsRedeemed: selectedQuantity,
      setupAutoRedemption: false,
      ...(isMember ? {memberId: card.canID} : {canId: card.canID}),
    };
    // A refusal has already put its message on the field, so there is nothing more to do here than
    // stop.
    if (isMember && !(await passesMemberCheck(request))) return;
    if (name === RewardsName.SIMPLY_GO) {
      if (!(await passesCardCheck(request))) return;
      // The card check comes first, so nobody has to log in for a card that is refused anyway.
      // Returning here matters: SingpassTokenValidationScreen will send this request, and going on
      // would send it from here too.
      if (verifiesIdentity && card.isCanIdChanged) {
        return navigation.navigate(Navigation.CanIDSingpassVerificationScreen, {request});
      }
    }
    await sendRequest(request);
  }

  // While the card's details are loading or have failed, Page gets the request to show and there
  // is no button to confirm with.
  const isReady = !card.fetch.showLoaderWithRetry;
  return (
    <Page
      title={t(isMember ? 'RewardDetails-AppHeader-Capital' : 'CardDetails-AppHeader')}
      screenName={SCREEN_NAME}
      route={route}
      request={isReady ? undefined : card.fetch}
      bottom={
        isReady ? (
          <LargePrimaryButton
            text={t('Global-CTA-Confirm')}
            disabled={!card.isValid}
            appAnalyticsId={`${SCREEN_NAME}-Confirm`}
            onPress={() => void confirm()}
          />
        ) : null
      }
    >
      <Header2
        weight={FontWeight.ExtraBold}
        text={t(isMember ? 'RewardDetails-Title-AccountDetails' : 'CardDetails-Title')}
      />
      <CardContent
        value={card.canID}
        imageUrl={imageUrl}
        maxLength={card.maxLength}
        label={t(isMember ? 'RewardDetails-InputLabel-MemberID' : 'CardDetails-InputLabel-CANID')}
        placeholder={t(isMember ? 'RewardDetails-InputText-EnterMemberID' : 'CardDetails-InputText-EnterID')}
        onUserInputChange={card.onUserInputChange}
        errorMessage={card.invalidErrorMessage}
        // A member's number has letters, whatever its length.
        isCapitaStarState={isMember}
      />
      <CardNumberHelp isMember={isMember} appAnalyticsId={`${SCREEN_NAME}-DetailContent-NudgeCard`} />
    </Page>
  );
}
