/*
 * Brings up the notice about a reached cap as a bottom sheet. The handler ties it to the wallet,
 * while `CapExceededSheet` can be placed by other screens too. `useCapExceedEffect` picks the
 * category and takes the acknowledgement.
 */
import React from 'react';
import {useAppState} from '../../core/appState';
import {Navigation} from '../../core/routeNames';
import {BottomModal} from '../../ui/overlays/BottomModal';
import {CapExceededModal} from './CapExceededModal';
import {useCapExceedEffect} from './useCapExceedEffect';

/** Over the wallet, and over no other screen. */
export function RewardCapExceededModalHandler() {
  const isAtWallet = useAppState(({currentScreenName}) => currentScreenName === Navigation.MyWallet);
  return isAtWallet ? <CapExceededSheet screenName="MyWalletScreen" /> : null;
}

interface CapExceededSheetProps {
  screenName: string;
  /** When there is nothing to tell, or nothing more. */
  onNothingLeft?: () => void;
}

/**
 * Tells of one category at a time. Closing the sheet and pressing a button both acknowledge, after
 * which the hook looks for the next: two reached caps give two notices in turn.
 */
export function CapExceededSheet({screenName, onNothingLeft}: CapExceededSheetProps) {
  const {capExceededModalEnabledFor: category, acknowledgeCapExceeded} = useCapExceedEffect(onNothingLeft);
  if (!category) return null;
  return (
    <BottomModal
      show
      showCancelButton
      newContentHeight={-1}
      onCancel={acknowledgeCapExceeded}
      appAnalyticsId={`${screenName}-BottomModal-${category}`}
    >
      <CapExceededModal category={category} onButtonPress={acknowledgeCapExceeded} />
    </BottomModal>
  );
}
