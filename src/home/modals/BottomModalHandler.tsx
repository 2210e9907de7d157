import React, {useEffect, useLayoutEffect, useRef, useState, type ComponentType} from 'react';
import {useAppState, useAppStateSetters} from '../../core/appState';
import {useFeatureFlag} from '../../core/featureFlags';
import {refreshDashboard} from '../../core/refreshFlags';
import {Navigation} from '../../core/routeNames';
import type {ModalEntryProps} from './modalEntry';
import {modalsInOrder} from './modals';

/**
 * Shows home's sheets in their order, never two at once, and only while home is the current screen. A
 * return to home starts over; when the last one is done, home is loaded once more.
 */
export function BottomModalHandler() {
  const isAtHome = useAppState(({currentScreenName}) => currentScreenName === Navigation.HomeScreen);
  const isWantedAgain = useAppState('refreshDashboardModals');
  const setters = useAppStateSetters();
  const [position, setPosition] = useState(0);
  const entry = modalsInOrder[position];
  const isSwitchedOn = useFeatureFlag(entry?.enableRenderToggle ?? '');
  const isPassedOver = !!entry?.enableRenderToggle && !isSwitchedOn;
  const hasEnded = !entry;

  useEffect(() => {
    if (isPassedOver) setPosition(position + 1);
  }, [isPassedOver, position]);
  useEffect(() => {
    if (hasEnded) refreshDashboard(setters);
  }, [hasEnded, setters]);

  useEffect(() => {
    if (!isWantedAgain) return;
    setters.setRefreshDashboardModals(false);
    setPosition(0);
  }, [isWantedAgain, setters]);

  if (!isAtHome || !entry || isPassedOver) return null;
  return <Turn key={entry.name} of={entry.component} nextModal={() => setPosition(current => current + 1)} />;
}

/** One entry's turn. It hands over once; an entry that has left the screen hands over nothing. */
function Turn({of: Entry, nextModal}: ModalEntryProps & {of: ComponentType<ModalEntryProps>}) {
  const isOpen = useRef(false);
  // Before the entry's own effects, which may hand over at once.
  useLayoutEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const handOver = () => {
    if (!isOpen.current) return;
    isOpen.current = false;
    nextModal();
  };
  return <Entry nextModal={handOver} />;
}
