// Where an area shows up outside its own screens. Each area fills its places in its own `slots.ts`,
// so that nobody edits the shell for it; the shell draws and runs what it finds there.
import type {ComponentType, ReactNode} from 'react';
import type {LinkParams} from './linkMessages';
import type {LoadScreen} from './screenProps';

export interface LinkJobCaller {
  refresh?: () => void;
}
export type LinkJob = (params: LinkParams, caller?: LinkJobCaller) => Promise<void>;

export interface AreaSlots {
  /** State around the navigation, for as long as the app runs. It loads with the app: keep it small. */
  Provider?: ComponentType<{children: ReactNode}>;
  /** Sheets over the tabs. They live with the tab bar, which stands at the first screen of each tab. */
  tabSheets?: LoadScreen;
  /** Draws nothing. Its effects begin after the first screen has come, and last as long as the app. */
  background?: LoadScreen;
  /** By link path: what runs before a card's link of this path is followed. */
  linkJobs?: Readonly<Record<string, () => Promise<LinkJob>>>;
}
