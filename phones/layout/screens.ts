// How react-native-screens puts the app's screens into the window.
import type {Props, TreeNode} from '../types';

interface Screen {
  viewName: string;
  props: Props;
}

/** Lies over the whole window, whatever else the app draws, until its own stack drops it. */
export const isPresented = ({viewName}: Screen): boolean =>
  // The latter are drawn on iPhones alone.
  viewName === 'RCTModalHostView' || viewName === 'RNSModalScreen';

const SEE_THROUGH = ['transparentModal', 'containedTransparentModal', 'formSheet'];

/** A stack takes the screens below its highest one out of the window, as tabs do with those not chosen. */
export function hiddenScreens<View extends Screen>({
  viewName,
  children,
}: {
  viewName: string;
  children: View[];
}): Set<View> {
  const hidden = new Set(children.filter(({props}) => props.activityState === 0));
  if (viewName !== 'RNSScreenStack') return hidden;
  const screens = children.filter(child => child.viewName === 'RNSScreen' && !hidden.has(child));
  const highest = screens.findLastIndex(({props}) => !SEE_THROUGH.includes(props.stackPresentation));
  screens.slice(0, Math.max(0, highest)).forEach(screen => hidden.add(screen));
  return hidden;
}

/**
 * An iPhone asks the innermost screen in sight that says anything about its signs, and the app itself not at all: the
 * project's `UIViewControllerBasedStatusBarAppearance`, and `findChildVCForConfigAndTrait` in `RNSScreen.mm`.
 */
export function statusBarStyle(views: TreeNode[]): string | undefined {
  const styles = views.map(view => {
    const hidden = hiddenScreens(view);
    const inner = statusBarStyle(view.children.filter(child => !hidden.has(child)));
    return inner ?? (view.viewName === 'RNSScreen' ? view.props.statusBarStyle : undefined);
  });
  return styles.findLast(style => style !== undefined);
}
