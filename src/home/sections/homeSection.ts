import type {ReactElement} from 'react';
import type {ApiFetchState} from '../../ui/states/fetchState';
import type {HomeRecord} from '../homeRecord';

export interface HomeSectionProps {
  home: HomeRecord;
  /** The request behind the whole page. */
  fetch: ApiFetchState;
  screenName: string;
}

/**
 * One section of home's list. It decides by itself whether it shows anything. Hand its component only the
 * parts of the record that it draws: it is drawn again when one of them has changed.
 */
export interface HomeSection {
  id: string;
  draw: (props: HomeSectionProps) => ReactElement;
}
