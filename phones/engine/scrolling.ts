// How far people, and the app itself, have scrolled.
import type {Box} from '../types';
import type {Animations} from './animations';
import type {Scene} from './scene';
import type {Tree} from './tree';

const isScroller = (viewName: string) => /ScrollView$/.test(viewName);
const between = (least: number, most: number, value: number) => Math.max(least, Math.min(most, value));

export class Scrolling {
  constructor(
    private readonly tree: Tree,
    private readonly scene: Scene,
    private readonly animations: Animations,
  ) {}

  to(tag: number, x: number, y: number, isByHand = false): void {
    const box = this.scene.boxOf(tag);
    const content = box?.node.children[0] && this.scene.boxOf(box.node.children[0].tag);
    if (!box || !content) return;
    const place = {
      x: between(0, Math.max(0, content.width - box.width), x),
      y: between(0, Math.max(0, content.height - box.height), y),
    };
    this.scene.scrolled.set(tag, place);
    this.scene.changed();
    const values = {
      contentOffset: place,
      contentSize: {width: content.width, height: content.height},
      layoutMeasurement: {width: box.width, height: box.height},
      contentInset: {top: 0, bottom: 0, left: 0, right: 0},
      zoomScale: 1,
      velocity: {x: 0, y: 0},
    };
    const events = ['topScroll', 'topMomentumScrollEnd'];
    for (const event of isByHand ? ['topScrollBeginDrag', 'topScrollEndDrag', ...events] : events) {
      this.animations.follow(tag, event, values);
      this.tree.tell(tag, event, values);
    }
  }

  /** Scrolls until the view stands between the two heights of the window. */
  bringIn({node}: Box, {top, bottom}: {top: number; bottom: number}): void {
    for (let view = this.tree.parentOf(node.tag); view; view = this.tree.parentOf(view.tag)) {
      if (!isScroller(view.viewName)) continue;
      const [box, frame] = [this.scene.boxOf(node.tag), this.scene.boxOf(view.tag)];
      if (!box || !frame) return;
      const {x, y} = this.scene.scrolled.get(view.tag) ?? {x: 0, y: 0};
      const room = {
        left: frame.x,
        right: frame.x + frame.width,
        top: Math.max(top, frame.y),
        bottom: Math.min(bottom, frame.y + frame.height),
      };
      const right = moveInto(box.x, box.width, room.left, room.right);
      const down = moveInto(box.y, box.height, room.top, room.bottom);
      if (right || down) this.to(view.tag, x + right, y + down, true);
    }
  }
}

/** How far to scroll until a stretch lies between two places; 0 when it does already. */
function moveInto(from: number, length: number, least: number, most: number): number {
  const isInside = from >= least - 0.5 && from + length <= most + 0.5;
  return isInside ? 0 : from + length / 2 - (least + most) / 2;
}
