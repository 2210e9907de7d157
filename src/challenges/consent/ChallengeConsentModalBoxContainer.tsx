import React, {useEffect, useImperativeHandle, useRef, useState, type Ref} from 'react';
import {BottomModalBox} from '../../ui/overlays/BottomModalBox';
import {ChallengeConsentModalView} from './ChallengeConsentModalView';

/** A challenge that somebody has joined without agreeing to its terms. */
export interface ChallengeConsentData {
  challengeId: string;
  challengeName: string;
  userConsent: boolean;
  termsConditionsUrl: string;
}

export interface ChallengeConsentModalHandle {
  showModal(): void;
  hideModal(): void;
}

interface ChallengeConsentModalBoxProps {
  data: ChallengeConsentData;
  gotoTNC: () => void;
  gotoDetail: () => void;
  isLoading: boolean;
  gaqNotRequired: boolean;
}

interface ContainerProps extends Omit<ChallengeConsentModalBoxProps, 'data'> {
  data?: ChallengeConsentData;
  ref?: Ref<ChallengeConsentModalHandle>;
}

/** Draws nothing where it stands: it holds the consent sheet for a page, and takes it along when the page goes. */
export function ChallengeConsentModalBoxContainer({ref, data, ...sheet}: ContainerProps) {
  const isShown = useRef(false);
  const hideModal = () => {
    // By now the app's one sheet may show something else.
    if (isShown.current) BottomModalBox.hideModal();
    isShown.current = false;
  };
  const showModal = () => {
    if (!data) return;
    isShown.current = true;
    BottomModalBox.setupModal({
      showModal: true,
      closeOnBackPress: true,
      appAnalyticsId: 'ChallengeDetailScreen-UserConsentPopup',
      children: <ChallengeConsentModalBox key={JSON.stringify(data)} {...sheet} data={data} />,
      hideComplete: () => {
        isShown.current = false;
      },
    });
  };
  useImperativeHandle(ref, () => ({showModal, hideModal}));
  useEffect(() => hideModal, []);
  return null;
}

export function ChallengeConsentModalBox({data, ...sheet}: ChallengeConsentModalBoxProps) {
  const [isAccepted, setIsAccepted] = useState(false);
  return (
    <ChallengeConsentModalView
      {...sheet}
      challengeName={data.challengeName}
      isTermsAndConditionsAccepted={isAccepted}
      setIsTermsAndConditionsAccepted={setIsAccepted}
    />
  );
}
