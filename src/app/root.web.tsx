// In the browser a build for developers shows its controls in place of the app at an address with ?gallery.
import {RNTavrLibConfig} from '../native/buildConfig';
import {NavigationService} from '../core/navigationService';
import type {RouteName} from '../core/routeNames';
import {App} from './App';
import {lazyScreen} from './navigation/LazyScreen';

const gallery = lazyScreen(() => import('../ui/gallery/Gallery').then(m => m.Gallery));

const isGalleryWanted = RNTavrLibConfig()?.hasGallery && new URLSearchParams(location.search).has('gallery');

// `?open=Route&name=value` shows one screen, over the tabs, to whoever is logged in.
const {open, ...params} = Object.fromEntries(new URLSearchParams(location.search));
if (open && RNTavrLibConfig()?.hasGallery) NavigationService.navigate(open as RouteName, params);

export const Root = isGalleryWanted ? gallery.Screen : App;
