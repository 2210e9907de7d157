// Draws and runs what the areas offer outside their own screens.
import React, {useEffect, useState, type ComponentType, type ReactNode} from 'react';
import {registerLinkJob} from '../../api/links';
import type {LoadScreen} from '../../core/screenProps';
import {whenIdle} from '../../native/idle';
import {CrashBoundary} from '../../ui/states/CrashBoundary';
import {areas} from './areas';

for (const {linkJobs = {}} of areas) {
  for (const [path, load] of Object.entries(linkJobs)) {
    registerLinkJob(path, async (params, caller) => (await load())(params, caller));
  }
}

const providers = areas.flatMap(({Provider}) => Provider ?? []);

export const AreaProviders = ({children}: {children: ReactNode}) =>
  providers.reduceRight<ReactNode>((inner, Provider) => <Provider>{inner}</Provider>, children);

/** One component for each loader, fetched when the phone has nothing better to do. */
function later(load: LoadScreen): ComponentType {
  return function Later() {
    const [Loaded, setLoaded] = useState<ComponentType>();
    useEffect(() => {
      let isWanted = true;
      void whenIdle()
        .then(load)
        .then(
          component => isWanted && setLoaded(() => component),
          // Without a network in a browser: the next start tries again.
          () => undefined,
        );
      return () => {
        isWanted = false;
      };
    }, []);
    return Loaded ? (
      <CrashBoundary>
        <Loaded />
      </CrashBoundary>
    ) : null;
  };
}

const tabSheets = areas.flatMap(({tabSheets: load}) => (load ? later(load) : []));
const background = areas.flatMap(({background: load}) => (load ? later(load) : []));

export const TabSheets = () => tabSheets.map((Sheets, index) => <Sheets key={index} />);
export const AreaBackground = () => background.map((Background, index) => <Background key={index} />);
