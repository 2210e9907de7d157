import type {PickedPhoto} from '../../native/photoPicker';
import {foodApi} from '../foodApi';

/** For a page that was opened without one. */
export const NO_PHOTO: PickedPhoto = {uri: '', base64: '', type: ''};

export const recognise = ({base64, type}: PickedPhoto) =>
  foodApi.recognizeFood({base64Image: base64, imageMime: type});
