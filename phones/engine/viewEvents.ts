// What views tell the app by themselves: their place, the size of what they hold, the pictures that they have
// loaded, the screens that come and go.
import type {Box, Device, TreeNode} from '../types';
import {linesOf} from '../layout/lines';
import {send} from '../modules/requests';
import type {Scene} from './scene';
import type {Tree} from './tree';

/**
 * By tag, the value last told, as a string so that two can be compared with `===`.
 */
type Seen = Map<number, string>;

export class ViewEvents {
  private places: Seen = new Map();
  private pictures: Seen = new Map();
  private screens = new Set<number>();
  /**
   * By address and for all views together. It isn't emptied when a view goes.
   */
  private readonly loaded = new Set<string>();

  constructor(
    private readonly device: Device,
    private readonly tree: Tree,
    private readonly scene: Scene,
  ) {}

  /** Tells what has changed since the last time. */
  tell(): void {
    // One look serves the whole round. What the app changes in answer to these events is told at
    // the next call.
    const {boxes} = this.scene.look();
    for (const box of boxes) {
      const {left, top, width, height, node} = box;
      if (isNew(this.places, node.tag, [left, top, width, height].join())) this.tellPlace(box);
      if (node.viewName === 'RCTImageView') this.tellPicture(box);
    }
    this.tellScreens(boxes);
    const stands = new Set(boxes.map(({node}) => node.tag));
    // Views without a box are forgotten, so one that comes back is told its place again even if it
    // is the same. A Map allows deleting while its keys are walked.
    for (const seen of [this.places, this.pictures])
      for (const tag of seen.keys()) if (!stands.has(tag)) seen.delete(tag);
  }

  private tellPlace({node, props, left, top, width, height, runs = [], padding}: Box): void {
    const {tag, viewName} = node;
    if (props.onLayout) this.tree.tell(tag, 'topLayout', {layout: {x: left, y: top, width, height}});
    if (viewName === 'RNCSafeAreaProvider') {
      const {insets, window} = this.device;
      // The frame is the whole window, not the view's own box.
      this.tree.tell(tag, 'topInsetsChange', {insets, frame: {x: 0, y: 0, ...window}});
    }
    if (viewName === 'RCTText' && props.onTextLayout) {
      let y = 0;
      const lines = linesOf(runs, width - padding.left - padding.right, props).map(line => {
        // `y` runs ahead to the line's lower end, hence the subtraction below: two lines of 20
        // start at 0 and 20.
        y += line.height;
        return {text: line.text, x: 0, y: y - line.height, width: line.width, height: line.height};
      });
      this.tree.tell(tag, 'topTextLayout', {lines});
    }
  }

  private tellPicture({node: {tag}, props, width}: Box): void {
    // A source may be one object or a list, of which the first counts.
    const [source] = [props.source ?? props.src].flat();
    // `isNew` has to come last because it also records. A picture still without width would
    // otherwise count as told and never load once it has one.
    if (!width || !source?.uri || !isNew(this.pictures, tag, source.uri)) return;
    this.tree.tell(tag, 'topLoadStart', {});
    // Not awaited, so `tell` returns before the picture is there. If the view has gone by then,
    // `Tree.tell` drops the events.
    void this.load(source.uri).then(failure => {
      const size = {width: source.width ?? width, height: source.height ?? width, uri: source.uri};
      if (failure) this.tree.tell(tag, 'topError', {error: failure});
      else this.tree.tell(tag, 'topLoad', {source: size});
      this.tree.tell(tag, 'topLoadEnd', {});
    });
  }

  /** Gives the reason when it fails. Phones keep what they have loaded. */
  private async load(address: string): Promise<string | undefined> {
    // Addresses that aren't fetched over HTTP count as loaded at once.
    if (!/^https?:/.test(address) || this.loaded.has(address)) return undefined;
    try {
      const {status} = await send(this.device, {method: 'GET', url: address, headers: []});
      // Failures aren't kept, so another view with the same address asks the server again.
      if (status >= 400) return `The server answered ${status}`;
      this.loaded.add(address);
      return undefined;
    } catch (error) {
      return (error as Error).message;
    }
  }

  private tellScreens(boxes: Box[]): void {
    const screens = boxes.filter(({node, opacity}) => node.viewName.startsWith('RNS') && opacity > 0);
    const shown = new Set(screens.filter(({node}) => isScreen(node)).map(({node}) => node.tag));
    const earlier = this.screens;
    // Replaced before the events go out; `earlier` keeps the old set for the comparison.
    this.screens = shown;
    const left = [...earlier].filter(tag => !shown.has(tag));
    const fresh = [...shown].filter(tag => !earlier.has(tag));
    // From screen 1 to screen 2 the order is: 1 will disappear, 2 will appear, 1 has disappeared,
    // 2 has appeared. A screen no longer in the tree hears none of it.
    for (const tag of left) this.tree.tell(tag, 'topWillDisappear', {});
    for (const tag of fresh) this.tree.tell(tag, 'topWillAppear', {});
    for (const tag of left) this.tree.tell(tag, 'topDisappear', {});
    for (const tag of fresh) this.tree.tell(tag, 'topAppear', {});
  }
}

export const isScreen = ({viewName}: TreeNode): boolean =>
  viewName === 'RNSScreen' || viewName === 'RNSModalScreen';

/**
 * Compares and records in one step, so a second call with the same value gives false.
 */
function isNew(seen: Seen, tag: number, value: string): boolean {
  const isSame = seen.get(tag) === value;
  seen.set(tag, value);
  return !isSame;
}
