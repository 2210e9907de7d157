import type {ImageSourcePropType} from 'react-native';
import {AppAssets} from '../../../assets/AppAssets';
import {pictureByName} from '../../../ui/progress/cardSettings';
import {pictureNameOf} from './passportRules';

/** A metric that the app doesn't know has the pictures of food. */
export const passportPicture = (
  metric: string,
  kind: 'Collected' | 'Bonus' | 'Completed',
): ImageSourcePropType =>
  pictureByName(AppAssets.images.ntvo, pictureNameOf(metric) + kind) ?? AppAssets.images.ntvo[`food${kind}`];
