import React from 'react';
import {Image} from 'react-native';
import type {ScreenProps} from '../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {EmptyView, EmptyViewType} from '../../ui/EmptyView';
import {FullScreenWithCenterContent} from '../../ui/FetchHandlerScreen';
import {NavigationBar} from '../../ui/NavigationBar';
import {ScreenContainer} from '../../ui/ScreenContainer';

/** Stands under every route whose area isn't built yet. In English only: it goes before the app is released. */
export function StillBeingBuiltScreen({navigation}: ScreenProps<string>) {
  const isFirstOfItsTab = !navigation.canGoBack();
  return (
    <ScreenContainer>
      <NavigationBar title="" showBackButton={!isFirstOfItsTab} screenName="StillBeingBuilt" />
      <FullScreenWithCenterContent>
        <EmptyView
          type={EmptyViewType.FULL_SCREEN}
          show
          icon={<Image source={AppAssets.images.icons.processing} />}
          title="This part of Tavrin is still being built"
          description="Everything else works as usual."
          screenName="StillBeingBuilt"
        />
      </FullScreenWithCenterContent>
    </ScreenContainer>
  );
}
