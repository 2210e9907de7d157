/*
 * Gives a home section its own crash boundary and feeds it from home's contexts. Section calls the
 * section's draw with the record, the request and its own loader, and hands React the earlier
 * element if nothing in it has changed. When drawing throws, BrokenSection stands in until another
 * record comes or the user asks again.
 */
import React, {memo, useEffect, useRef, useState, type ReactElement} from 'react';
import {StyleSheet} from 'react-native';
import {isSameElement} from '../../core/sameElement';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {CrashBoundary} from '../../ui/states/CrashBoundary';
import {EmptyViewType} from '../../ui/states/EmptyView';
import {ErrorType, ErrorView} from '../../ui/states/ErrorView';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';
import {useHomeFetch, useHomeRecord} from '../homeContexts';
import {useIndividualLoader} from '../useIndividualLoader';
import type {HomeSection} from './homeSection';

interface SectionFrameProps {
  section: HomeSection;
  screenName: string;
}

/** A section that can't be drawn costs itself, with a way to try again. */
export const SectionFrame = memo(function SectionFrame(props: SectionFrameProps) {
  return (
    <CrashBoundary
      // Or every start would show the same.
      onCrash={() => void AsyncStorageUtils.removeKeys(STORED_COPIES).catch(() => undefined)}
      fallback={(_failure, retry) => <BrokenSection redraw={retry} />}
    >
      <Section {...props} />
    </CrashBoundary>
  );
});

/**
 * Reading the contexts runs this again whenever they change, whatever memo says above;
 * useSameElement is what keeps the section's component from being drawn each time. As draw is
 * called in here, an error thrown by draw itself reaches the boundary too.
 */
function Section({section, screenName}: SectionFrameProps) {
  const home = useHomeRecord();
  const fetch = useHomeFetch();
  const loader = useIndividualLoader(fetch);
  return useSameElement(section.draw({home, fetch, screenName, ...loader}));
}

const STORED_COPIES = [StorageKeys.DASHBOARD_DATA, StorageKeys.QUICK_LINKS];

/** React draws an element again only if it is another one. */
function useSameElement(drawn: ReactElement): ReactElement {
  const [kept, keep] = useState(drawn);
  if (isSameElement(kept, drawn)) return kept;
  // Setting state while drawing makes React run Section again at once, and that run must find the
  // two elements the same. A draw whose elements differ for equal parts would never come to rest.
  keep(drawn);
  return drawn;
}

function BrokenSection({redraw}: {redraw: () => void}) {
  const home = useHomeRecord();
  const fetch = useHomeFetch();
  // Keeps the record that was there at the failure, so that only another one sets off a new try.
  const broken = useRef(home);
  useEffect(() => {
    if (home !== broken.current) redraw();
  }, [home, redraw]);
  return (
    <ErrorView
      error={ErrorType.GENERIC}
      type={EmptyViewType.CARD}
      layout={styles.broken}
      retry={() => {
        // The redraw tries the record at hand; the effect above tries the refreshed one.
        fetch.refresh();
        redraw();
      }}
    />
  );
}

const styles = StyleSheet.create({broken: {marginHorizontal: defaultSpacing(SpacingType.Medium)}});
