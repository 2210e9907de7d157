// Entering a card's number: it begins with the one that the back end holds for this partner.
import {useEffect, useState} from 'react';
import {AppConfig} from '../../core/appConfig';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {useGetApiEffect} from '../../api/useGetApiEffect';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {AppAssets} from '../../assets/AppAssets';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {RewardsName} from '../vocabulary';
import {walletApi} from '../walletApi';
import {CAN_ID_MAX_LENGTH, isValidCanID, isValidMemberID, MEMBER_ID_MAX_LENGTH} from './canId';

/** In English in every language. */
export const INVALID_CAN_ID_ERROR_MESSAGE = 'Please insert a valid CAN ID';

/**
 * Read anew at each call, so a changed setting counts from the next keystroke. The toggle is text:
 * anything but exactly 'true' gives 15.
 */
const shortestMemberID = () => (AppConfig.capitaStarMemberID13CharactersToggle === 'true' ? 13 : 15);

export function useCardDetailsEffect(givenName: string) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  const [card, fetch] = useGetApiEffect(walletApi.getCardDetails, givenName);
  const [canID, setCanID] = useState('');
  const [isValid, setIsValid] = useState(false);
  const [invalidErrorMessage, setInvalidErrorMessage] = useState('');
  // With ||, an empty name from the back end falls back to the given one too, which ?? would let
  // through.
  const cardName = card?.name || givenName;
  // Decides both the length limit and the check that typed text goes through.
  const isMember = cardName === RewardsName.CAPITA_STAR;
  const storedID = card?.cardID ?? '';

  useEffect(() => {
    // Without a stored number the field keeps what it has and Confirm stays disabled.
    if (!storedID) return;
    setCanID(storedID);
    // A stored number counts as valid without being checked, so it can be confirmed unchanged. The
    // effect depends on the number alone: loading the same one again doesn't overwrite what was
    // typed.
    setIsValid(true);
  }, [storedID]);

  const [updateDetails, updateDetailsApiEffect] = usePostApiEffect(walletApi.updateAutoRedemptionDetails, {
    showsLoader: true,
    didReceiveDataHandler: () =>
      navigate(Navigation.ResultScreen, {
        header: t('RewardDetails-Success-Title'),
        message: t('CardDetails-Success-Desc-SetUpAutoRedemption', {cardName}),
        iconSource: AppAssets.images.rewards.cardSuccess,
      }),
    // A number can pass the check here and still be refused by the back end. Confirm is then
    // disabled until the next input is checked.
    didReceiveBusinessErrorHandler() {
      setIsValid(false);
      setInvalidErrorMessage(INVALID_CAN_ID_ERROR_MESSAGE);
    },
  });

  return {
    canID,
    fetch,
    maxLength: isMember ? MEMBER_ID_MAX_LENGTH : CAN_ID_MAX_LENGTH,
    onUserInputChange(text: string) {
      setCanID(text);
      if (isMember) return setIsValid(isValidMemberID(text, shortestMemberID()));
      const isGood = isValidCanID(text);
      // Ten digits are invalid but bring no message, as the user may still be typing.
      // 1234567890123456 has all 16 and brings one: its weighted sum is 282, 282 % 11 = 7, and the
      // last digit is 6.
      setIsValid(isGood);
      // Only a whole number can be wrong.
      const isWrong = text.length === CAN_ID_MAX_LENGTH && !isGood;
      setInvalidErrorMessage(isWrong ? INVALID_CAN_ID_ERROR_MESSAGE : '');
    },
    isValid,
    invalidErrorMessage,
    setInvalidErrorMessage,
    autoRedeemType: card?.autoRedeemType || null,
    updateDetails,
    updateDetailsApiEffect,
    imageUrl: card?.imageUrl ?? '',
    cardName,
    isCanIdChanged: canID !== storedID,
  };
}
