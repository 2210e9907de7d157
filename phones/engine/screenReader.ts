// What is heard by somebody who uses the phone's screen reader, besides what it reads by itself: a new screen,
// a dialog of the system's, the state of the control that has been pressed.
import type {Device, TreeNode} from '../types';
import {isOnPhone} from '../layout/stacking';
import type {Scene} from './scene';
import type {Tree} from './tree';

export function spokenOf({viewName, props, children}: TreeNode): string {
  if (viewName === 'RCTRawText') return String(props.text);
  const isText = /Text$/.test(viewName);
  return (
    props.accessibilityLabel ??
    children
      .map(spokenOf)
      .filter(Boolean)
      .join(isText ? '' : ' ')
  );
}

export class ScreenReader {
  /** The words of Android's live regions when last looked at, by tag. */
  private regions = new Map<number, string>();

  constructor(
    private readonly device: Device,
    private readonly tree: Tree,
    private readonly scene: Scene,
  ) {}

  goTo({tag}: TreeNode): void {
    const view = this.tree.find(tag);
    if (!view) return;
    this.device.readerAt = tag;
    this.device.heard.push(spokenOf(view));
  }

  /** Android tells what changes in a live region that stands there already. iPhones know none. */
  listen(views: readonly TreeNode[]): void {
    const {platform, heard} = this.device;
    if (platform === 'ios') return;
    const earlier = this.regions;
    this.regions = new Map(views.filter(isRegion).map(view => [view.tag, spokenOf(view)]));
    for (const [tag, words] of this.regions)
      if (words && words !== (earlier.get(tag) ?? words) && this.isRead(tag)) heard.push(words);
  }

  private isRead(tag: number): boolean {
    if (!this.scene.boxOf(tag)?.opacity) return false;
    for (let view = this.tree.find(tag); view; view = this.tree.parentOf(view.tag))
      if (this.tree.propsOf(view).importantForAccessibility === 'no-hide-descendants') return false;
    return true;
  }
}

const isRegion = (view: TreeNode) =>
  ['polite', 'assertive'].includes(view.props.accessibilityLiveRegion) && isOnPhone(view, 'android');
