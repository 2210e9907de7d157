import React, {createContext, useContext, type ReactNode} from 'react';
import type {FeatureToggles} from './featureToggles';

const FlagsContext = createContext<FeatureToggles>({});

export function FeatureFlagProvider({flags, children}: {flags: FeatureToggles; children: ReactNode}) {
  return <FlagsContext.Provider value={flags}>{children}</FlagsContext.Provider>;
}

/** Takes the server's key (`featureToggleNames.x`); a toggle that the set lacks is off. */
export const useFeatureFlag = (serverKey: string): boolean => useContext(FlagsContext)[serverKey] === true;
