import React from 'react';
import {CapExceededModal} from '../../rewards/capExceeded/CapExceededModal';
import {useCapExceedEffect} from '../../rewards/capExceeded/useCapExceedEffect';
import {BottomModal} from '../../ui/overlays/BottomModal';
import type {ModalEntryProps} from './modalEntry';

export function DashboardCapExceededModalHandler({nextModal}: ModalEntryProps) {
  const {capExceededModalEnabledFor: category, acknowledgeCapExceeded} = useCapExceedEffect(nextModal);
  if (!category) return null;
  return (
    <BottomModal
      show
      showCancelButton
      newContentHeight={-1}
      onCancel={acknowledgeCapExceeded}
      appAnalyticsId={`HomeScreen-BottomModal-${category}`}
    >
      <CapExceededModal category={category} onButtonPress={acknowledgeCapExceeded} />
    </BottomModal>
  );
}
