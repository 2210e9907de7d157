// The sheet that rises from the bottom edge over a darkened screen. A change of `show` during an
// animation takes effect when the animation has ended.
import React, {useEffect, useEffectEvent, useRef, useState, type ReactNode, type RefObject} from 'react';
import {
  Animated,
  Dimensions,
  Easing,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {useFocusTrap} from '../../native/focusTrap';
import {isiPhoneX} from '../theme/deviceMetrics';
import {AccessibilityLabels} from '../icons/accessibilityLabels';
import {CloseIcon} from '../icons/CloseIcon';
import {ColorType, defaultColor, defaultShadow, defaultSpacing, Radius, SpacingType} from '../theme/theme';
import {AnalyticsTouchableOpacity, TouchArea} from '../buttons/Touchable';

const ANIMATION_MS = 250;
const BACKDROP_OPACITY = 0.5;
export const CLOSE_ROW_HEIGHT = 32;

export interface BottomModalProps {
  show: boolean;
  children?: ReactNode;
  showCancelButton?: boolean;
  /** What the close button does; the sheet itself follows `show` alone. */
  onCancel?: () => void;
  /** The panel's height. -1 and 0 give it its content's own. */
  newContentHeight?: number;
  /** As high as the window but for a gap at the top. */
  fullScreen?: boolean;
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

export function BottomModal(props: BottomModalProps) {
  const {show, children, showCancelButton, onCancel, appearVerticallyAboveRef, appAnalyticsId} = props;
  const [phase, setPhase] = useState<Phase>('closed');
  const {panelStyle, contentStyle, backdropStyle, keepHeight, move} = useSheetAnimation();
  const {bottom, bottomEdge, placeAbove} = usePlaceAbove(appearVerticallyAboveRef);
  const {height, highest} = useWantedHeight(props);
  const panel = useFocusTrap(phase !== 'closed', appearVerticallyAboveRef);

  const open = useEffectEvent(() => {
    setPhase('opening');
    placeAbove();
    props.onShowStart?.();
    move({height, dim: BACKDROP_OPACITY}, () => endOpening());
  });
  const endOpening = useEffectEvent(() => {
    setPhase('open');
    props.onShowComplete?.();
  });
  const close = useEffectEvent(() => {
    setPhase('closing');
    props.onHideStart?.();
    move({height: 0, dim: 0}, () => endClosing());
  });
  const endClosing = useEffectEvent(() => {
    setPhase('closed');
    props.onHideComplete?.();
  });
  const resize = useEffectEvent(() => {
    if (show && phase === 'open') move({height, dim: BACKDROP_OPACITY});
  });

  useEffect(() => {
    if (show && phase === 'closed') open();
    if (!show && phase === 'open') close();
  }, [show, phase]);
  useEffect(() => resize(), [height]);

  const isClosed = phase === 'closed';
  // The frame stays when the sheet has closed: an animated value that loses its view stops its animation.
  return (
    <>
      <View ref={bottomEdge} collapsable={false} style={styles.bottomEdge} />
      <Animated.View style={[styles.backdrop, {bottom}, backdropStyle, isClosed && styles.gone]} />
      <Animated.View
        ref={panel}
        testID={props.testID}
        role="dialog"
        aria-label="Pop-up"
        aria-modal={!isClosed && !appearVerticallyAboveRef}
        onLayout={({nativeEvent}) => {
          keepHeight(nativeEvent.layout.height);
          placeAbove();
        }}
        // The panel shows itself only at its full height, but is seen as it sinks away.
        style={[
          styles.panel,
          {bottom, maxHeight: highest - bottom},
          panelStyle,
          phase === 'opening' && styles.unseen,
          isClosed && styles.gone,
        ]}
      >
        {isClosed ? null : (
          <View style={[styles.content, props.containerStyle, contentStyle]}>
            <View style={styles.closeRow}>
              {showCancelButton && phase === 'open' ? (
                <CloseButton onPress={onCancel} appAnalyticsId={appAnalyticsId} />
              ) : null}
            </View>
            {children}
          </View>
        )}
      </Animated.View>
    </>
  );
}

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

/** Without a height the panel takes its content's own, up to the highest that keeps its top in view. */
function useWantedHeight({fullScreen, newContentHeight = 0}: BottomModalProps) {
  const highest = useWindowDimensions().height - (isiPhoneX() ? 50 : 30);
  const height = fullScreen ? highest : newContentHeight > 0 ? newContentHeight : undefined;
  return {height, highest};
}

interface Move {
  height: number | undefined;
  dim: number;
}

function useSheetAnimation() {
  const [height] = useState(() => new Animated.Value(0));
  const [dim] = useState(() => new Animated.Value(0));
  const [isNatural, setIsNatural] = useState(true);
  const [sinkingHeight, setSinkingHeight] = useState<number>();
  const drawnHeight = useRef(0);

  useEffect(
    () => () => {
      height.stopAnimation();
      dim.stopAnimation();
    },
    [height, dim],
  );

  const slide = (value: Animated.Value, toValue: number) =>
    Animated.timing(value, {
      toValue,
      duration: ANIMATION_MS,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: false,
    });

  return {
    panelStyle: isNatural ? undefined : {height},
    // The content sinks as it is instead of being squeezed.
    contentStyle: sinkingHeight ? {flexGrow: 0, flexShrink: 0, height: sinkingHeight} : undefined,
    backdropStyle: {height: Dimensions.get('screen').height, opacity: dim},
    keepHeight(drawn: number) {
      drawnHeight.current = drawn;
    },
    move({height: target, dim: opacity}: Move, onEnd?: () => void) {
      height.setValue(drawnHeight.current);
      setIsNatural(target === undefined);
      setSinkingHeight(target === 0 ? drawnHeight.current : undefined);
      if (target !== undefined) slide(height, target).start();
      slide(dim, opacity).start(({finished}) => {
        if (finished) onEnd?.();
      });
    },
  };
}

/** Where the sheet's bottom edge stands above the bottom of its container. */
function usePlaceAbove(anchorRef?: RefObject<View | null>) {
  const bottomEdge = useRef<View>(null);
  const [bottom, setBottom] = useState(0);

  const placeAbove = () => {
    if (!anchorRef) return;
    const anchor = anchorRef.current;
    const edge = bottomEdge.current;
    if (!anchor || !edge) {
      console.warn(
        'BottomModal: the view of appearVerticallyAboveRef does not exist in the native view hierarchy. It must not be collapsed.',
      );
      setBottom(0);
      return;
    }
    edge.measureInWindow((_x, edgeY) => {
      anchor.measureInWindow((_anchorX, anchorY) => setBottom(edgeY - anchorY));
    });
  };
  return {bottom, bottomEdge, placeAbove};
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
  panel: {position: 'absolute', right: 0, left: 0, zIndex: 1010, overflow: 'hidden'},
  unseen: {opacity: 0},
  gone: {display: 'none'},
  content: {
    flexGrow: 1,
    flexShrink: 1,
    overflow: 'hidden',
    paddingTop: defaultSpacing(SpacingType.Medium),
    borderTopLeftRadius: Radius.Large,
    borderTopRightRadius: Radius.Large,
    backgroundColor: defaultColor(ColorType.Base, 5),
    shadowColor: defaultColor(ColorType.Base, 1),
    ...defaultShadow,
  },
  closeRow: {
    flexDirection: 'row-reverse',
    height: CLOSE_ROW_HEIGHT,
    paddingRight: defaultSpacing(SpacingType.Medium),
    zIndex: 1,
  },
});
