// What a finger reaches on a phone, and what lies on what.
import type {Box, Device, Props} from '../types';
import {crossing, holds, middleOf, type Spot} from './rects';
import {holdsChildren, paintOrder} from './stacking';

export const BARS = 'the system’s bars';
type Cover = Box | typeof BARS;
/** In points: how finely a page is scrolled to see whether something comes free. */
const STEP = 8;
/** Above it, an iPhone hands touches on to the app. */
const HOME_BAR = 20;

export class Glass {
  private readonly boxes: Map<number, Box>;
  private readonly parents = new Map<Box, Box>();
  private readonly places: Map<Box, number>;
  private readonly solid: Box[];

  /** `paint` goes from the lowest to the highest. */
  constructor(
    readonly paint: Box[],
    readonly device: Device,
  ) {
    this.boxes = new Map(paint.map(box => [box.node.tag, box]));
    this.places = placesOf(paint);
    for (const box of paint) for (const child of this.childrenOf(box)) this.parents.set(child, box);
    this.solid = paint.filter(box => this.takesTouches(box));
  }

  childrenOf({node}: Box): Box[] {
    return node.children.flatMap(({tag}) => this.boxes.get(tag) ?? []);
  }

  parentOf(box: Box): Box | undefined {
    return this.parents.get(box);
  }

  /** Itself included, from the inside out. */
  around(box: Box): Box[] {
    const around: Box[] = [];
    for (let view: Box | undefined = box; view; view = this.parents.get(view)) around.push(view);
    return around;
  }

  isAbove(box: Box, other: Box): boolean {
    return this.places.get(box)! > this.places.get(other)!;
  }

  /** The boxes as they would lie if Android knew no elevation. */
  placesWithoutElevation(): Map<Box, number> {
    const tops = this.paint.filter(box => !this.parents.has(box));
    return placesOf(paintOrder(this.stackOf(tops), 'ios').map(({box}) => box!));
  }

  fillsWindow(box: Box): boolean {
    const {width, height} = crossing(box, box.clip);
    const {window} = this.device;
    return width > 0.95 * window.width && height > 0.8 * window.height;
  }

  /** From the lowest to the highest: what takes the finger there instead of the view. */
  coversOf(view: Box, spot: Spot, scrolled?: {scroller: Box; by: number}): Cover[] {
    const {insets, window, platform} = this.device;
    const moved = {x: spot.x, y: spot.y + (scrolled?.by ?? 0)};
    const covers: Cover[] = this.solid.filter(box => {
      if (!this.isAbove(box, view) || this.around(box).includes(view)) return false;
      // What scrolls along keeps its place over the view.
      if (scrolled && this.around(box).includes(scrolled.scroller)) return holds(box, spot);
      return holds(crossing(box, box.clip), moved);
    });
    const bottom = platform === 'ios' ? HOME_BAR : insets.bottom;
    if (moved.y < insets.top || moved.y > window.height - bottom) covers.push(BARS);
    return covers;
  }

  canBeScrolledFree(view: Box): boolean {
    const scrollers = this.around(view).filter(({node}) => /ScrollView$/.test(node.viewName));
    return scrollers.some(scroller => this.comesFree(view, scroller));
  }

  private comesFree(view: Box, scroller: Box): boolean {
    const shown = crossing(scroller, scroller.clip);
    const spot = middleOf(view);
    const [up, down] = this.rangeOf(scroller);
    for (let step = -up; step < down + STEP; step += STEP) {
      const by = Math.min(step, down);
      const isShown = holds(shown, {x: spot.x, y: spot.y + by});
      if (isShown && !this.coversOf(view, spot, {scroller, by}).length) return true;
    }
    return false;
  }

  /** How far what it holds can still be moved up and down. */
  private rangeOf(scroller: Box): [number, number] {
    const content = this.childrenOf(scroller);
    const top = Math.min(...content.map(({y}) => y));
    const bottom = Math.max(...content.map(({y, height}) => y + height));
    return [Math.max(0, bottom - scroller.y - scroller.height), Math.max(0, scroller.y - top)];
  }

  private takesTouches(box: Box): boolean {
    const {props, node, opacity, runs} = box;
    const isView = holdsChildren({viewName: node.viewName, props}, this.device.platform);
    const isThere = isView || !!runs || props.backgroundColor !== undefined;
    if (opacity < 0.05 || !isThere || ['none', 'box-none'].includes(props.pointerEvents)) return false;
    return !this.around(box).some(
      view =>
        view.props.pointerEvents === 'none' ||
        (view.props.pointerEvents === 'box-only' && view !== box) ||
        // A banner goes away by itself.
        view.props.role === 'status',
    );
  }

  private stackOf(boxes: Box[], box?: Box): Stack {
    const children = boxes.map(child => this.stackOf(this.childrenOf(child), child));
    return {viewName: box?.node.viewName ?? 'root', props: box?.props ?? {}, children, box};
  }
}

interface Stack {
  viewName: string;
  props: Props;
  children: Stack[];
  box?: Box;
}

const placesOf = (boxes: Box[]) => new Map(boxes.map((box, i) => [box, i]));
