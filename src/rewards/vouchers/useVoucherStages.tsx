// The way from "Use now" to a used voucher: a reminder, where to use it, then its code or the merchant's PIN.
import React, {useRef, useState} from 'react';
import {KTLRNLogger} from '../../core/logger';
import {Navigation} from '../../core/routeNames';
import {useScreenNavigation} from '../../core/screenProps';
import {useGetApiRequestEffect} from '../../api/useGetApiRequestEffect';
import {usePostApiEffect} from '../../api/usePostApiEffect';
import {WALLET_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BannerNotification} from '../../ui/overlays/banners';
import type {BottomModalWizardHandle, ModalStage} from '../../ui/overlays/BottomModalWizard';
import {MyWalletPageTabTypes, RewardUsageMode} from '../vocabulary';
import {walletApi, type WalletReward} from '../walletApi';
import {DigitalPinEntryStage} from './DigitalPinEntryStage';
import {FinishWithSuccessStage, ReminderStage, UsageModeSelectionStage} from './stages';
import {UsageResultCodeStage} from './UsageResultCodeStage';

const STILL_ACTIVE = 'ACTIVE';

export function useVoucherStages(reward: WalletReward, screenName: string) {
  const {t} = useTranslation(WALLET_MANAGEMENT);
  const {navigate} = useScreenNavigation();
  const wizard = useRef<BottomModalWizardHandle>(null);
  const [chosenMode, setChosenMode] = useState<string>();
  const [isPinSent, setIsPinSent] = useState(false);
  const openMyRewards = () =>
    navigate(Navigation.MyWallet, {defaultSelectedTab: MyWalletPageTabTypes.Rewards});
  const {rewardCode, activate} = useActivation(reward, openMyRewards);
  const {isVoucherActive, check, forget} = useStatusCheck(rewardCode);

  const ownMode = reward.defaultUsageMode ?? RewardUsageMode.IN_STORE;
  const isPinned = ownMode === RewardUsageMode.DIGITAL_PIN;
  // The back end follows these only. What counts is the voucher's own mode, wherever it is used.
  const isTracked = ownMode !== RewardUsageMode.ONLINE && reward.isGeneric === false;

  const reminder: ModalStage = {
    id: 'reminder',
    modalContent: <ReminderStage />,
    ctaLabel: t('Global-CTA-Next'),
    onStageSubmit() {
      setChosenMode(undefined);
      setIsPinSent(false);
      forget();
      return isPinned || activate();
    },
  };
  const usageMode: ModalStage = {
    id: 'usage mode',
    modalContent: (
      <UsageModeSelectionStage
        chosenMode={chosenMode}
        onUsageModeChanged={setChosenMode}
        screenName={screenName}
      />
    ),
    ctaLabel: t('Global-CTA-Next'),
    disableCta: !chosenMode,
  };
  const pin: ModalStage = {
    id: 'pin',
    modalContent: (
      <DigitalPinEntryStage
        currentReward={reward}
        onSending={setIsPinSent}
        onRedeemVoucherSuccess={() => {
          if (wizard.current) return void wizard.current.submit();
          // The user has left meanwhile.
          BannerNotification.success(t('VoucherDetails-Modal-Desc-Success', {RewardName: reward.name}));
        }}
      />
    ),
    ctaLabel: '',
    hideCta: true,
    hideCancelButton: isPinSent,
  };
  const code: ModalStage = {
    id: 'code',
    modalContent: (
      <UsageResultCodeStage
        usageMode={chosenMode ?? ownMode}
        rewardCode={rewardCode}
        isGeneric={!!reward.isGeneric}
        isVoucherActive={isVoucherActive}
        screenName={screenName}
      />
    ),
    ctaLabel: t('Global-CTA-Completed'),
    hideCancelButton: !isTracked,
    onStageSubmit: () => !isTracked || check(),
  };
  const success: ModalStage = {
    id: 'success',
    modalContent: <FinishWithSuccessStage name={reward.name} />,
    ctaLabel: t('Rewards-CTA-GoToMyRewards'),
    hideCancelButton: true,
    onStageSubmit: openMyRewards,
  };
  const way = isPinned ? [pin] : reward.hasMerchants ? [usageMode, code] : [code];
  return {wizard, stages: [reminder, ...way, success]};
}

/**
 * The back end gives the same code when it is asked again. It refuses a voucher that has been used elsewhere: no
 * further try would help, and the list of those that are left tells.
 */
function useActivation({id}: WalletReward, onRefused: () => void) {
  const [rewardCode, setRewardCode] = useState('');
  const isActivated = useRef(false);
  const [send] = usePostApiEffect(walletApi.activateReward, {
    didReceiveDataHandler(data) {
      // There would be nothing to show at the till.
      if (!data?.rewardCode) throw new Error('The activation brought no code');
      setRewardCode(data.rewardCode);
      isActivated.current = true;
      KTLRNLogger.info('Rewards', 'Reward activated.');
    },
    didReceiveValidationErrorHandler: onRefused,
  });
  return {
    rewardCode,
    activate: async () => {
      isActivated.current = false;
      await send({rewardId: id});
      return isActivated.current;
    },
  };
}

/** Has the till read the code? A check that fails knows nothing. */
function useStatusCheck(rewardCode: string) {
  const [isVoucherActive, setIsVoucherActive] = useState(false);
  const isUsed = useRef(false);
  const [ask] = useGetApiRequestEffect(walletApi.checkVoucherStatus, {
    didReceiveDataHandler(data) {
      if (!data?.status) return BannerNotification.genericError();
      isUsed.current = data.status !== STILL_ACTIVE;
      setIsVoucherActive(!isUsed.current);
    },
  });
  return {
    isVoucherActive,
    check: async () => {
      isUsed.current = false;
      await ask(rewardCode);
      return isUsed.current;
    },
    forget: () => setIsVoucherActive(false),
  };
}
