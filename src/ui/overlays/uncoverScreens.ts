import {BottomModalBox} from './BottomModalBox';
import {FullScreenHolder} from './FullScreenHolder';
import {FullScreenLoader} from './FullScreenLoader';

/** Takes away what stands above every screen, for a page that the user has to see. Nothing follows a sheet closed like this. */
export function uncoverScreens(): void {
  FullScreenLoader.hide();
  FullScreenHolder.hide();
  BottomModalBox.setupModal({showModal: false, hideComplete: undefined});
}
