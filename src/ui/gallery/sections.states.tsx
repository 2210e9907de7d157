/*
 * Supplies gallery entries that show the loading, empty, error and refreshable list components in
 * fixed conditions. One settled fetch state is the base, and the other states are spread from it
 * with a flag changed, so no request has to run or fail to reach a given look. Entries pair a
 * title with a `draw` function, which builds its elements only when called. Some components are
 * drawn inside a box of set height, so that their size doesn't hang on the page around them.
 */
import React, {type ReactNode} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AppAssets} from '../../assets/AppAssets';
import {EmptyView, EmptyViewType} from '../states/EmptyView';
import {ErrorPage} from '../states/ErrorView';
import {FetchHandlerScreen} from '../states/FetchHandlerScreen';
import type {ApiFetchState} from '../states/fetchState';
import {InlineLoader} from '../states/InlineLoader';
import {Loader} from '../states/Loader';
import {LoaderWithRetry} from '../states/LoaderWithRetry';
import {
  ItemSeparator,
  RefreshableFlatList,
  RefreshableScrollView,
  RefreshableSectionList,
} from '../states/RefreshableLists';
import {ParaMed} from '../text/text';
import {defaultColor, ColorType, FontWeight} from '../theme/theme';
import type {GalleryItem} from './Gallery';

/**
 * A fetch that ended well with the network up. The later states inherit what is set here, so a
 * change to this object reaches nearly every entry that takes a fetch.
 */
const loaded: ApiFetchState = {
  showLoaderWithRetry: false,
  isLoading: false,
  isError: false,
  errorDetails: null,
  isNetworkAvailable: true,
  retry: () => undefined,
  retryCount: 0,
  refresh: () => undefined,
  isRefreshing: false,
  isRefreshingError: false,
};
/**
 * `isRefreshing` stays false: this is a first load, not a pull to refresh.
 */
const loading = {...loaded, isLoading: true};
const failed = {...loaded, isError: true};
/**
 * Spread from `failed`, so it carries both `isError: true` and `isNetworkAvailable: false`.
 */
const offline = {...failed, isNetworkAvailable: false};

/**
 * Shared by the three EmptyView entries; the section and card ones pass `type` after the spread.
 */
const emptyDetails = {
  show: true,
  icon: (
    <Image
      source={AppAssets.images.icons.emptyMessages}
      resizeMode="contain"
      style={{width: 120, height: 120}}
    />
  ),
  title: 'No messages yet',
  description: 'What we have to tell you will appear here.',
  actionText: 'Go to Home',
  action: () => undefined,
  screenName: 'Gallery',
};

/**
 * `height` comes last in the style array, so it would win over a height set in `styles.frame`.
 */
const Frame = ({height, children}: {height: number; children: ReactNode}) => (
  <View style={[styles.frame, {height}]}>{children}</View>
);
/**
 * The text doubles as the key, so the strings of one list must differ. `items.map(line)` passes an
 * index too, which is ignored.
 */
const line = (text: string) => <ParaMed key={text} text={text} weight={FontWeight.Regular} />;
const items = ['Monday', 'Tuesday', 'Wednesday'];

export const states: GalleryItem[] = [
  {
    title: 'Loader, filling',
    draw: () => (
      <Frame height={80}>
        <Loader />
      </Frame>
    ),
  },
  {title: 'Loader, inline', draw: () => <InlineLoader />},
  {title: 'EmptyView, full screen', draw: () => <EmptyView {...emptyDetails} />},
  {title: 'EmptyView, section', draw: () => <EmptyView {...emptyDetails} type={EmptyViewType.SECTION} />},
  {title: 'EmptyView, card', draw: () => <EmptyView {...emptyDetails} type={EmptyViewType.CARD} />},
  {title: 'ErrorPage, any failure', draw: () => <ErrorPage fetch={failed} />},
  {title: 'ErrorPage, offline', draw: () => <ErrorPage fetch={offline} />},
  {
    title: 'ErrorPage, section without picture',
    draw: () => <ErrorPage fetch={failed} type={EmptyViewType.SECTION} showErrorIcon={false} />,
  },
  {
    title: 'FetchHandlerScreen, loading',
    // Called as a plain function, not mounted as an element, so whatever it returns becomes the
    // direct child of the frame.
    draw: () => <Frame height={300}>{FetchHandlerScreen({fetch: loading})}</Frame>,
  },
  {
    title: 'LoaderWithRetry, loading',
    draw: () => (
      <Frame height={120}>
        <LoaderWithRetry fetch={loading} />
      </Frame>
    ),
  },
  {
    title: 'LoaderWithRetry, failed',
    draw: () => (
      <Frame height={300}>
        <LoaderWithRetry fetch={failed} />
      </Frame>
    ),
  },
  {
    title: 'RefreshableScrollView',
    draw: () => (
      <Frame height={140}>
        <RefreshableScrollView apiEffect={loaded}>{items.map(line)}</RefreshableScrollView>
      </Frame>
    ),
  },
  {
    title: 'RefreshableFlatList, refreshing',
    // The spread makes a new state object on each draw and leaves `loaded` itself untouched for
    // the other entries.
    draw: () => (
      <Frame height={140}>
        <RefreshableFlatList
          apiEffect={{...loaded, isRefreshing: true}}
          data={items}
          renderItem={({item}) => line(item)}
          ItemSeparatorComponent={ItemSeparator}
        />
      </Frame>
    ),
  },
  {
    title: 'RefreshableSectionList, failed',
    // Uses the offline state, which is also an error, while three rows are still handed over.
    draw: () => (
      <Frame height={460}>
        <RefreshableSectionList
          apiEffect={offline}
          sections={[{data: items}]}
          renderItem={({item}) => line(item)}
        />
      </Frame>
    ),
  },
];

/**
 * Declared after `Frame`, which is fine because `Frame` reads it only when rendered, once the
 * module has run to its end.
 */
const styles = StyleSheet.create({
  frame: {backgroundColor: defaultColor(ColorType.Base, 5)},
});
