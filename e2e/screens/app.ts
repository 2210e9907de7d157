/*
 * Lists the general screens of the app, such as errors, web pages and modals, with the params they
 * open with. The values are constants, apart from the help page, whose address is built from the
 * apiUrl handed in.
 */
import {Navigation} from '../../src/core/routeNames';
import type {ScreenLines} from '../sweep/screenLine';

/**
 * The picture is written into its own address, so showing it needs no server.
 */
const image = {uri: 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>'};
/**
 * Shared by both modals: the second spreads it and adds 20 zestCoins, so a change here reaches
 * both.
 */
const globalModalScreenProps = {title: 'Done', description: 'All is well', buttonTitle: 'OK', image};

export const screens: ScreenLines = {
  // It stays until the service is back.
  [Navigation.MaintenanceScreen]: {accepts: ['there is no way out']},
  [Navigation.ErrorScreen]: {accepts: ['it says: Something went wrong']},
  [Navigation.ExploreHome]: {},
  [Navigation.DebugIndexScreen]: {},
  [Navigation.WebPage]: {params: ({apiUrl}) => ({title: 'Help', targetUrl: `${apiUrl}/pages/Questions`})},
  [Navigation.GlobalModalScreen]: {params: {globalModalScreenProps}},
  [Navigation.GlobalModalWithZestCoinsScreen]: {
    params: {globalModalScreenProps: {...globalModalScreenProps, zestCoins: 20}},
  },
  [Navigation.ResultScreen]: {params: {header: 'Done', message: 'All is well', iconSource: image}},
  CameraUnauthorized: {},
  Unauthorized: {},
};
