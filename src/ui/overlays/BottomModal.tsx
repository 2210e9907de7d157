// The sheet that rises from the bottom edge over a darkened screen. What doesn't fit scrolls, and the
// keyboard lifts it. A change of `show` during an animation takes effect when the animation has ended.
import React, {
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  type ReactNode,
  type Ref,
  type RefObject,
} from 'react';
import {NavigationContext} from '@react-navigation/native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {
  Animated,
  Dimensions,
  Easing,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {useReducedMotion} from '../../native/assistance';
import {useFocusTrap} from '../../native/focusTrap';
import {scrollByKey} from '../../native/keyPress';
import {useKeyboardTop} from '../inputs/useKeyboardTop';
import {useCloseOnBackPressEffect} from '../page/backButtonEffects';
import {HEADER_HEIGHT, isiPhoneX, STATUS_BAR_HEIGHT} from '../theme/deviceMetrics';
import {AccessibilityLabels} from '../icons/accessibilityLabels';
import {CloseIcon} from '../icons/CloseIcon';
import {ColorType, defaultColor, defaultShadow, defaultSpacing, Radius, SpacingType} from '../theme/theme';
import {useSystemButtonsHeight} from '../theme/useSystemButtonsHeight';
import {Opening} from '../states/Opening';
import {restFinger} from '../buttons/fingerRest';
import {AnalyticsTouchableOpacity, TouchArea} from '../buttons/Touchable';

const ANIMATION_MS = 250;
const BACKDROP_OPACITY = 0.5;
export const CLOSE_ROW_HEIGHT = 32;
const SPOKEN_NAME = 'Pop-up';
/** What an iPhone without a home button needs below the content. */
export const NOTCH_MARGIN = 20;

export interface BottomModalProps {
  show: boolean;
  children?: ReactNode;
  showCancelButton?: boolean;
  /** What the close button does; the sheet itself follows `show` alone. */
  onCancel?: () => void;
  /** The hardware back button does what the close button does, unless this is false. */
  closeOnBackPress?: boolean;
  /** The panel's height. -1 and 0 give it its content's own. */
  newContentHeight?: number;
  /** As high as the window but for a gap at the top. */
  fullScreen?: boolean;
  /** The content scrolls by itself. */
  hasOwnScrolling?: boolean;
  /** The sheet then stands on this view's top edge. The view must not be collapsed away. */
  appearVerticallyAboveRef?: RefObject<View | null>;
  onShowStart?: () => void;
  onShowComplete?: () => void;
  onHideStart?: () => void;
  onHideComplete?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  appAnalyticsId?: string;
}

type Phase = 'closed' | 'opening' | 'open' | 'closing';

/** Each tells whether the screen that holds it is in front. */
const openSheets = new Set<() => boolean>();
/** Also one on its way in or out. */
export const isAnySheetInSight = (): boolean => [...openSheets].some(isInFront => isInFront());

export function BottomModal(props: BottomModalProps) {
  const {show, children, showCancelButton, onCancel, appearVerticallyAboveRef, appAnalyticsId} = props;
  const [phase, setPhase] = useState<Phase>('closed');
  // None around what the shell itself shows.
  const navigation = useContext(NavigationContext);
  const {height, highest} = useWantedHeight(props, !!navigation);
  const {rise, sink, resize, keepHeight, panelStyle, backdropStyle} = useSheetAnimation();
  const {bottom, bottomEdge, place} = usePlace(appearVerticallyAboveRef);
  const panel = useFocusTrap(phase !== 'closed', {
    alsoInside: appearVerticallyAboveRef,
    isMoving: phase !== 'open',
  });
  const {closeOnBackPress = !!showCancelButton && !!onCancel} = props;
  useCloseOnBackPressEffect(show && closeOnBackPress, () => onCancel?.());

  const open = useEffectEvent(() => {
    setPhase('opening');
    restFinger();
    place();
    props.onShowStart?.();
    rise(height, () => endOpening());
  });
  const endOpening = useEffectEvent(() => {
    setPhase('open');
    props.onShowComplete?.();
  });
  const close = useEffectEvent(() => {
    setPhase('closing');
    props.onHideStart?.();
    sink(() => endClosing());
  });
  const endClosing = useEffectEvent(() => {
    setPhase('closed');
    props.onHideComplete?.();
  });
  const follow = useEffectEvent(() => {
    if (show && phase === 'open') resize(height);
  });

  useEffect(() => {
    if (show && phase === 'closed') open();
    if (!show && phase === 'open') close();
  }, [show, phase]);
  useEffect(() => follow(), [height]);

  const isClosed = phase === 'closed';
  useEffect(() => {
    if (isClosed) return;
    const isInFront = () => !navigation || navigation.isFocused();
    openSheets.add(isInFront);
    return () => void openSheets.delete(isInFront);
  }, [isClosed, navigation]);
  const needsRoomBelow = height === undefined && !appearVerticallyAboveRef && isiPhoneX();
  // The frame stays when the sheet has closed: an animated value that loses its view stops its animation.
  return (
    <>
      <View ref={bottomEdge} collapsable={false} onLayout={place} style={styles.bottomEdge} />
      <Animated.View style={[styles.backdrop, {bottom}, backdropStyle, isClosed && styles.gone]} />
      {/* Hides what is still below the sheet's bottom edge while it rises. */}
      <View
        pointerEvents="box-none"
        style={[styles.stage, {bottom, height: highest - bottom}, isClosed && styles.gone]}
      >
        <Animated.View
          ref={panel}
          testID={props.testID}
          role="dialog"
          aria-label={SPOKEN_NAME}
          aria-modal={!isClosed && !appearVerticallyAboveRef}
          onLayout={({nativeEvent}) => {
            keepHeight(nativeEvent.layout.height);
            place();
          }}
          style={[styles.panel, panelStyle]}
        >
          {isClosed ? null : (
            <View style={[styles.content, needsRoomBelow && styles.roomBelow, props.containerStyle]}>
              <View style={styles.closeRow}>
                {showCancelButton && phase === 'open' ? (
                  <CloseButton onPress={onCancel} appAnalyticsId={appAnalyticsId} />
                ) : null}
              </View>
              <Opening>
                {props.hasOwnScrolling ? (
                  children
                ) : (
                  <SheetScroller contentContainerStyle={styles.scrolled}>{children}</SheetScroller>
                )}
              </Opening>
            </View>
          )}
        </Animated.View>
      </View>
    </>
  );
}

/** Also for a part of a sheet with `hasOwnScrolling`. */
export const SheetScroller = (props: ScrollViewProps & {ref?: Ref<ScrollView>}) => (
  <ScrollView
    style={styles.scroller}
    keyboardShouldPersistTaps="handled"
    alwaysBounceVertical={false}
    {...scrollByKey(SPOKEN_NAME)}
    {...props}
  />
);

const CloseButton = ({onPress, appAnalyticsId}: {onPress?: () => void; appAnalyticsId?: string}) => (
  <AnalyticsTouchableOpacity
    appAnalyticsId={joinWithDelimiter([appAnalyticsId, 'CancelButton'])}
    accessibilityLabel={AccessibilityLabels.MODAL_CANCEL_ICON}
    accessibilityRole="button"
    testID="cancelModalButton"
    hitSlop={6}
    onPress={onPress}
  >
    <TouchArea vertical={6} horizontal={6} />
    <CloseIcon />
  </AnalyticsTouchableOpacity>
);

/** Without a height the panel takes its content's own, up to the highest that leaves a page its title. */
function useWantedHeight({fullScreen, newContentHeight = 0}: BottomModalProps, isInPage: boolean) {
  const title = isInPage && !fullScreen ? STATUS_BAR_HEIGHT + HEADER_HEIGHT : 0;
  const gap = Math.max(isiPhoneX() ? 50 : 30, useSafeAreaInsets().top, title);
  // Pages end above the system's buttons; the shell's own sheet goes down to the window's edge.
  const systemButtons = useSystemButtonsHeight();
  const highest = useWindowDimensions().height - gap - (isInPage ? systemButtons : 0);
  const height = fullScreen ? highest : newContentHeight > 0 ? newContentHeight : undefined;
  return {height, highest};
}

function useSheetAnimation() {
  const isMotionReduced = useReducedMotion();
  /** From 0, out of sight, to 1. */
  const [risen] = useState(() => new Animated.Value(0));
  const [height] = useState(() => new Animated.Value(0));
  const [isNatural, setIsNatural] = useState(true);
  // Until it has been drawn, any sheet is lower than the screen.
  const [drawnHeight, setDrawnHeight] = useState(() => Dimensions.get('screen').height);

  useEffect(
    () => () => {
      risen.stopAnimation();
      height.stopAnimation();
    },
    [risen, height],
  );

  const slide = (value: Animated.Value, toValue: number, onEnd?: () => void) =>
    Animated.timing(value, {
      toValue,
      duration: isMotionReduced ? 0 : ANIMATION_MS,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: false,
    }).start(({finished}) => finished && onEnd?.());

  return {
    panelStyle: {
      height: isNatural ? undefined : height,
      transform: [{translateY: risen.interpolate({inputRange: [0, 1], outputRange: [drawnHeight, 0]})}],
    },
    backdropStyle: {
      height: Dimensions.get('screen').height,
      opacity: risen.interpolate({inputRange: [0, 1], outputRange: [0, BACKDROP_OPACITY]}),
    },
    keepHeight: (drawn: number) => drawn > 0 && setDrawnHeight(drawn),
    rise(target: number | undefined, onEnd: () => void) {
      setIsNatural(target === undefined);
      height.setValue(target ?? 0);
      slide(risen, 1, onEnd);
    },
    sink: (onEnd: () => void) => slide(risen, 0, onEnd),
    resize(target: number | undefined) {
      setIsNatural(target === undefined);
      if (target === undefined) return;
      height.setValue(drawnHeight);
      slide(height, target);
    },
  };
}

/** How high the sheet's bottom edge stands above its container's: on the view given, or on the keyboard. */
function usePlace(anchorRef?: RefObject<View | null>) {
  const bottomEdge = useRef<View>(null);
  const [bottom, setBottom] = useState(0);
  const keyboardTop = useKeyboardTop();

  const place = () => {
    const edge = bottomEdge.current;
    const anchor = anchorRef?.current;
    if (anchorRef && !anchor) {
      console.warn(
        'BottomModal: the view of appearVerticallyAboveRef does not exist in the native view hierarchy. It must not be collapsed.',
      );
    }
    if (!edge || (!anchor && keyboardTop === undefined)) return setBottom(0);
    edge.measureInWindow((_x, edgeY) => {
      const aboveKeyboard = Math.max(0, edgeY - (keyboardTop ?? edgeY));
      if (!anchor) return setBottom(aboveKeyboard);
      anchor.measureInWindow((_anchorX, anchorY) => setBottom(Math.max(edgeY - anchorY, aboveKeyboard)));
    });
  };
  const placeNewly = useEffectEvent(place);
  useEffect(() => placeNewly(), [keyboardTop]);
  return {bottom, bottomEdge, place};
}

const styles = StyleSheet.create({
  bottomEdge: {position: 'absolute', right: 0, bottom: 0, left: 0, height: 0, zIndex: 10},
  backdrop: {
    position: 'absolute',
    right: 0,
    left: 0,
    zIndex: 1000,
    backgroundColor: defaultColor(ColorType.Base, 1),
  },
  stage: {
    position: 'absolute',
    right: 0,
    left: 0,
    zIndex: 1010,
    justifyContent: 'flex-end',
    overflow: 'hidden',
  },
  panel: {flexShrink: 1},
  gone: {display: 'none'},
  content: {
    flexGrow: 1,
    flexShrink: 1,
    overflow: 'hidden',
    paddingTop: defaultSpacing(SpacingType.Medium),
    borderTopLeftRadius: Radius.Large,
    borderTopRightRadius: Radius.Large,
    backgroundColor: defaultColor(ColorType.Base, 5),
    ...defaultShadow,
  },
  roomBelow: {paddingBottom: NOTCH_MARGIN},
  scroller: {flexGrow: 1, flexShrink: 1},
  scrolled: {flexGrow: 1},
  closeRow: {
    flexDirection: 'row-reverse',
    height: CLOSE_ROW_HEIGHT,
    paddingRight: defaultSpacing(SpacingType.Medium),
    zIndex: 1,
  },
});
