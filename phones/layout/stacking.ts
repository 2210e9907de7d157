// Which view lies on which, as React Native decides it. See `ViewShadowNode.cpp` and
// `sliceChildShadowNodeViewPairs.cpp` in node_modules/react-native.
import type {Platform, Props} from '../types';

interface Stacked<Self> {
  viewName: string;
  props: Props;
  children: Self[];
}

const isSet = (value: unknown) => value !== undefined && value !== null && value !== false;

/** A plain view holds its children together only if it has a reason to. All others always do. */
export function holdsChildren(
  {viewName, props}: Omit<Stacked<never>, 'children'>,
  platform: Platform,
): boolean {
  return (
    viewName !== 'RCTView' ||
    props.collapsable === false ||
    ['none', 'box-only'].includes(props.pointerEvents) ||
    isSet(props.nativeID) ||
    isSet(props.accessible) ||
    (props.opacity ?? 1) !== 1 ||
    (Array.isArray(props.transform) && props.transform.length > 0) ||
    (isSet(props.zIndex) && props.position !== 'static') ||
    props.display === 'none' ||
    (props.overflow ?? 'visible') !== 'visible' ||
    hasEvents(props) ||
    isSet(props.shadowColor) ||
    isSet(props.accessibilityElementsHidden) ||
    isSet(props.accessibilityViewIsModal) ||
    (props.importantForAccessibility ?? 'auto') !== 'auto' ||
    isSet(props.removeClippedSubviews) ||
    isSet(props.filter) ||
    isSet(props.mixBlendMode) ||
    props.isolation === 'isolate' ||
    (platform === 'android' && !!props.elevation)
  );
}

/** A plain view that only arranges others isn't drawn, and whatever else it says is lost. */
export const isOnPhone = (view: Omit<Stacked<never>, 'children'>, platform: Platform): boolean =>
  holdsChildren(view, platform) ||
  Object.keys(view.props).some(
    name =>
      /^(backgroundColor|border.*Width|testID|boxShadow|outlineWidth|focusable)$/.test(name) &&
      isSet(view.props[name]),
  );

const touches = /^on(Pointer|(Move|Start)ShouldSet|Responder|ShouldBlock|Touch|Click)/;
const hasEvents = (props: Props) => Object.keys(props).some(name => touches.test(name) && props[name]);

/** What stands on one level, from the lowest to the highest. */
function levelOf<Self extends Stacked<Self>>(holder: Self, platform: Platform): Self[] {
  const level: Self[] = [];
  const lift = (views: Self[]) => {
    for (const view of views) {
      level.push(view);
      if (!holdsChildren(view, platform)) lift(view.children);
    }
  };
  lift(holder.children);
  const order = ({props}: Self) => (props.position === 'static' ? 0 : (props.zIndex ?? 0));
  level.sort((a, b) => order(a) - order(b));
  // Android draws by height above the page. What React Native has sorted counts among equals.
  if (platform === 'android') level.sort((a, b) => (a.props.elevation ?? 0) - (b.props.elevation ?? 0));
  return level;
}

/** Everything within it, from the lowest to the highest. */
export function paintOrder<Self extends Stacked<Self>>(holder: Self, platform: Platform): Self[] {
  return levelOf(holder, platform).flatMap(view =>
    holdsChildren(view, platform) ? [view, ...paintOrder(view, platform)] : [view],
  );
}
