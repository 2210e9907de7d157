import type {ReactElement} from 'react';
import type {ApiFetchState} from '../../ui/states/fetchState';
import type {HomeRecord} from '../homeRecord';

export interface HomeSectionParts {
  home: HomeRecord;
  /** The request behind the whole page. */
  fetch: ApiFetchState;
  screenName: string;
  /** This section's own "try again" is under way. */
  isReloading: boolean;
  /** Loads the page's data anew, with a loader in this section alone. */
  retry: () => void;
}

/**
 * One section of home's list. It decides by itself whether it shows anything. Hand its component only what
 * it draws of the record and of the request: it is drawn again when one of these parts has changed.
 */
export interface HomeSection {
  id: string;
  draw: (parts: HomeSectionParts) => ReactElement;
}
