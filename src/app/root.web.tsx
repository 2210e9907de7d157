// In the browser a build for developers shows its controls in place of the app at an address with ?gallery.
import {RNTavrLibConfig} from '../native/buildConfig';
import {NavigationService} from '../core/navigationService';
import type {RouteName} from '../core/routeNames';
import {App} from './App';
import {developerConsole} from './navigation/developerConsole';
import {lazyScreen} from './navigation/LazyScreen';

const gallery = lazyScreen(() => import('./navigation/otherScreens').then(m => m.gallery()));

const isForDevelopers = !!RNTavrLibConfig()?.hasGallery;
const isGalleryWanted = isForDevelopers && new URLSearchParams(location.search).has('gallery');

// `?open=Route&name=value` shows one screen, over the tabs, to whoever is logged in.
const {open, ...params} = Object.fromEntries(new URLSearchParams(location.search));
if (open && isForDevelopers) NavigationService.navigate(open as RouteName, params);
// Then `await tavrin.open('AboutScreen')` in the browser's console opens one; the journeys do the same.
if (isForDevelopers) Object.assign(globalThis, {tavrin: developerConsole});

export const Root = isGalleryWanted ? gallery.Screen : App;
