import {useState} from 'react';
import type {PassportStamp} from '../progressApi';

/** The sheet with what a bonus stamp unlocks. The stamp stays while the sheet closes over it. */
export function useChallengeRewardsEffect() {
  const [shouldShowModal, setShouldShowModal] = useState(false);
  const [selectedStamp, setSelectedStamp] = useState<PassportStamp>();
  return {
    shouldShowModal,
    selectedStamp,
    setSelectedStampData(stamp: PassportStamp) {
      setSelectedStamp(stamp);
      setShouldShowModal(true);
    },
    modalOnCloseHandler: () => setShouldShowModal(false),
  };
}
