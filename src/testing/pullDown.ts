import {fireEvent, screen} from '@testing-library/react-native';
import {RefreshControl} from '../native/refreshControl';

/** Pulls down the list that is on the screen. */
export const pullDown = () => fireEvent(screen.UNSAFE_getAllByType(RefreshControl).at(-1)!, 'refresh');
