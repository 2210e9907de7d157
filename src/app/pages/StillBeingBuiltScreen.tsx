import React from 'react';
import {Image} from 'react-native';
import {useNavigationState} from '@react-navigation/native';
import type {ScreenProps} from '../../core/screenProps';
import {AppAssets} from '../../assets/AppAssets';
import {EmptyView, EmptyViewType} from '../../ui/states/EmptyView';
import {FullScreenWithCenterContent} from '../../ui/states/FetchHandlerScreen';
import {NavigationBar} from '../../ui/page/NavigationBar';
import {NavigationScreenContainer} from '../../ui/page/ScreenContainer';

/** Stands under every route whose area isn't built yet. In English only: it goes before the app is released. */
export function StillBeingBuiltScreen({route}: ScreenProps<string>) {
  // A tab's first page can go back as well: to the home tab.
  const isFirstOfItsStack = useNavigationState(state => state.routes[0]?.key === route.key);
  return (
    <NavigationScreenContainer route={route}>
      <NavigationBar title="" showBackButton={!isFirstOfItsStack} screenName="StillBeingBuilt" />
      <FullScreenWithCenterContent>
        <EmptyView
          type={EmptyViewType.FULL_SCREEN}
          icon={<Image source={AppAssets.images.icons.processing} />}
          title="This part of Tavrin is still being built"
          description="Everything else works as usual."
          screenName="StillBeingBuilt"
        />
      </FullScreenWithCenterContent>
    </NavigationScreenContainer>
  );
}
