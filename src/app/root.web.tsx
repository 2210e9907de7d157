// In the browser a build for developers shows its controls in place of the app at an address with ?gallery.
import React, {lazy, Suspense} from 'react';
import {RNTavrLibConfig} from '../native/buildConfig';
import {App} from './App';

const Gallery = lazy(async () => {
  const {Gallery: Page} = await import('../ui/gallery/Gallery');
  return {default: Page};
});

export const Root =
  RNTavrLibConfig()?.hasGallery && new URLSearchParams(location.search).has('gallery')
    ? () => (
        <Suspense fallback={null}>
          <Gallery />
        </Suspense>
      )
    : App;
