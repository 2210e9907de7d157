import React, {type ReactElement, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {getEmptyView, type EmptyViewDetails} from './EmptyView';
import {ErrorPage} from './ErrorView';
import type {ApiFetchState} from './fetchState';
import {InlineLoader} from './InlineLoader';

interface FetchHandlerScreenProps {
  fetch?: Pick<ApiFetchState, 'isLoading' | 'isError' | 'isNetworkAvailable' | 'retry' | 'isRefreshing'>;
  emptyViewDetails?: EmptyViewDetails;
  /** Shows the loader while refreshing, and not on the first load. */
  showLoaderForRefreshing?: boolean;
  showErrorIcon?: boolean;
}

/**
 * What to show in place of a screen's content: the loader, the error, or that there is nothing. Null
 * means: show the content. Also called as a plain function, so it must stay without hooks.
 */
export function FetchHandlerScreen(props: FetchHandlerScreenProps): ReactElement | null {
  const view = stateViewOf(props);
  return view && <FullScreenWithCenterContent>{view}</FullScreenWithCenterContent>;
}

function stateViewOf({
  fetch,
  emptyViewDetails,
  showLoaderForRefreshing,
  showErrorIcon = true,
}: FetchHandlerScreenProps): ReactElement | null {
  if (!fetch) return null;
  if (showLoaderForRefreshing ? fetch.isRefreshing : fetch.isLoading) return <InlineLoader />;
  if (fetch.isError) {
    return (
      <ErrorPage
        fetch={fetch}
        type={emptyViewDetails?.type}
        screenName="FetchHandlerScreen"
        showErrorIcon={showErrorIcon}
      />
    );
  }
  return getEmptyView(emptyViewDetails);
}

/** Places its content at two fifths of the free height. */
export const FullScreenWithCenterContent = ({children}: {children?: ReactNode}) => (
  <View style={styles.page}>
    <View style={styles.above} />
    {children}
    <View style={styles.below} />
  </View>
);

const styles = StyleSheet.create({
  page: {flex: 1},
  above: {flex: 1},
  below: {flex: 1.5},
});
