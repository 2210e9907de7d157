// The frame of nearly every screen: the bar, content that scrolls, and what the screen's request has to
// say. The README of src/ui shows it for a list, a detail page and a form.
import React, {useState, type ComponentProps, type ReactNode, type Ref} from 'react';
import {
  KeyboardAvoidingView,
  StyleSheet,
  View,
  type ScrollView,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {readAlways} from '../../native/focusTrap';
import {scrollByKey} from '../../native/keyPress';
import type {EmptyViewDetails} from '../states/EmptyView';
import type {ApiFetchState} from '../states/fetchState';
import {RefreshableScrollView} from '../states/RefreshableLists';
import {isiOS} from '../theme/deviceMetrics';
import {defaultSpacing, SpacingType} from '../theme/theme';
import {useHomeLineHeight} from '../theme/useSystemButtonsHeight';
import {ImageOnDetailScreen} from './detailBlocks';
import {NavigationBar} from './NavigationBar';
import {NavigationScreenContainer, type BackgroundType} from './ScreenContainer';

type BarProps = ComponentProps<typeof NavigationBar>;
type Picture = ComponentProps<typeof ImageOnDetailScreen>['fullImageUrl'];

interface PageProps extends Pick<
  BarProps,
  'titleColor' | 'backgroundColor' | 'actionButton' | 'customNavBarIcon' | 'hideShadow'
> {
  title: string;
  /** The screen's part of the analytics identifiers. */
  screenName: string;
  /** Of a screen that links open: tells whoever opened it that it is now shown. */
  route?: {params?: object};
  /** Shows its loader, error and retry in place of the content, and refreshes it when pulled down. */
  request?: ApiFetchState;
  /** What to say when there is nothing to show. */
  empty?: EmptyViewDetails;
  /** Over the whole width on top of the content. One that can't be loaded goes away. */
  picture?: Picture;
  /** Stays in place below the content, above the keyboard. */
  bottom?: ReactNode;
  /** The children scroll by themselves, as lists do, or don't scroll. They get the whole room. */
  hasOwnScrolling?: boolean;
  /** For a page that brings into sight what has just appeared. */
  scrollRef?: Ref<ScrollView>;
  showBackButton?: boolean;
  /** The way back stays open while a sheet of the page's `bottom` darkens the rest. */
  keepsBarInReach?: boolean;
  /** In place of the step back. */
  onBack?: () => void;
  backgroundType?: BackgroundType;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function Page({
  title,
  screenName,
  route = NO_ROUTE,
  request,
  empty,
  picture,
  bottom,
  hasOwnScrolling,
  scrollRef,
  showBackButton = true,
  keepsBarInReach,
  onBack,
  backgroundType,
  contentStyle,
  children,
  ...bar
}: PageProps) {
  const homeLine = useHomeLineHeight();
  return (
    <NavigationScreenContainer route={route} backgroundType={backgroundType}>
      <KeyboardAvoidingView style={styles.room} behavior={keyboardBehavior(!!bottom || !!hasOwnScrolling)}>
        <NavigationBar
          {...bar}
          title={title}
          screenName={screenName}
          showBackButton={showBackButton}
          disableDefaultBackButtonAction={!!onBack}
          backButtonAction={onBack}
          {...(keepsBarInReach && {ref: readAlways, style: styles.inReach})}
        />
        {hasOwnScrolling ? (
          children
        ) : (
          <RefreshableScrollView
            ref={scrollRef}
            apiEffect={request}
            emptyViewDetails={empty}
            layout={styles.room}
            contentContainerStyle={[styles.page, !bottom && {paddingBottom: homeLine}]}
            keyboardShouldPersistTaps="handled"
            {...scrollByKey(title)}
            automaticallyAdjustKeyboardInsets={!bottom}
          >
            {picture ? <PictureOnTop key={picture.uri} picture={picture} /> : null}
            <View style={[styles.content, contentStyle]}>{children}</View>
          </RefreshableScrollView>
        )}
        {request?.showLoaderWithRetry ? null : bottom}
      </KeyboardAvoidingView>
    </NavigationScreenContainer>
  );
}

const NO_ROUTE = {};

/** On iPhones a scroll view makes room for the keyboard by itself, but lifts nothing that stands below it. */
const keyboardBehavior = (liftsAll: boolean) => (isiOS() ? (liftsAll ? 'padding' : undefined) : 'height');

function PictureOnTop({picture}: {picture: Picture}) {
  const [hasFailed, setHasFailed] = useState(false);
  return hasFailed ? null : <ImageOnDetailScreen fullImageUrl={picture} onError={() => setHasFailed(true)} />;
}

const medium = defaultSpacing(SpacingType.Medium);

const styles = StyleSheet.create({
  room: {flex: 1},
  page: {flexGrow: 1},
  // Between a sheet and what it darkens.
  inReach: {zIndex: 1005},
  content: {flexGrow: 1, padding: medium, gap: medium},
});
