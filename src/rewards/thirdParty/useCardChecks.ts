// Asks the back end whether a number will do, before Zestcoins are spent on it. Only a refusal stops the
// redemption: a check that can't be made counts as passed, because the redemption checks again.
import {useRef} from 'react';
import {ThirdPartyCanIdErrorCodeMap} from '../../api/errorCodes';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {catalogueApi, type ThirdPartyRedeemRequest} from '../catalogue/catalogueApi';

const rewardIdOf = (catalogueId: string): string => catalogueId.split('-')[1] ?? '';

export function useCardChecks(setMessage: (message: string) => void) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const isRefused = useRef(false);
  const refuse = (message: string) => {
    isRefused.current = true;
    setMessage(message);
  };
  const [checkMember] = usePostApiEffect(catalogueApi.validateCapitaStarMemberID, {
    showsLoader: true,
    didReceiveDataHandler: () => setMessage(''),
    didReceiveBusinessErrorHandler: () =>
      refuse(t('CardDetails-Error-RedemptionUnsuccessful-Desc-InvalidMemberID')),
  });
  const [checkCard] = usePostApiEffect(catalogueApi.validateThirdPartyCanID, {
    showsLoader: true,
    didReceiveDataHandler: () => setMessage(''),
    didReceiveBusinessErrorHandler: ({code = ''}) =>
      refuse(t(ThirdPartyCanIdErrorCodeMap[code] ?? 'CardDetails-Error-ThirdParty-Desc-BlackListedCanID')),
  });
  const passes = async (check: () => Promise<void>) => {
    isRefused.current = false;
    await check();
    return !isRefused.current;
  };
  return {
    passesMemberCheck: ({memberId = ''}: ThirdPartyRedeemRequest) => passes(() => checkMember({memberId})),
    passesCardCheck: ({id, canId = ''}: ThirdPartyRedeemRequest) =>
      passes(() => checkCard({canId, rewardId: rewardIdOf(id)})),
  };
}
