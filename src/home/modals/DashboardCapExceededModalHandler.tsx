/*
 * Gives the rewards cap sheet its turn among home's sheets; when it has nothing left, the next
 * entry follows.
 */
import React from 'react';
import {CapExceededSheet} from '../../rewards/capExceeded/RewardCapExceededModalHandler';
import type {ModalEntryProps} from './modalEntry';

export const DashboardCapExceededModalHandler = ({nextModal}: ModalEntryProps) => (
  <CapExceededSheet screenName="HomeScreen" onNothingLeft={nextModal} />
);
