import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

export const screens: ScreenLines = {
  [Navigation.HealthDeclaration]: {},
  [Navigation.GAQ]: {},
};
