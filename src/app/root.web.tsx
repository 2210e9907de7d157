// In the browser a build for developers shows its controls in place of the app at an address with ?gallery.
import {RNTavrLibConfig} from '../native/buildConfig';
import {App} from './App';
import {lazyScreen} from './navigation/LazyScreen';

const gallery = lazyScreen(() => import('../ui/gallery/Gallery').then(m => m.Gallery));

const isGalleryWanted = RNTavrLibConfig()?.hasGallery && new URLSearchParams(location.search).has('gallery');

export const Root = isGalleryWanted ? gallery.Screen : App;
