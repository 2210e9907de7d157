// How far people, the app itself, and the system have scrolled.
import type {Box, TreeNode} from '../types';
import type {Animations} from './animations';
import type {Fields} from './fields';
import type {Scene} from './scene';
import type {Tree} from './tree';

const isScroller = (viewName: string) => /ScrollView$/.test(viewName);
const between = (least: number, most: number, value: number) => Math.max(least, Math.min(most, value));

export class Scrolling {
  /** The field with the focus and the height of what it scrolls in, as the system saw them last. */
  private kept = '';

  constructor(
    private readonly tree: Tree,
    private readonly scene: Scene,
    private readonly animations: Animations,
    private readonly fields: Fields,
  ) {}

  to(tag: number, x: number, y: number, isByHand = false): void {
    const box = this.scene.boxOf(tag);
    const content = this.scene.contentOf(tag);
    if (!box || !content) return;
    const bottom = this.coveredBy(box);
    const most = this.farthest(tag);
    const place = {x: between(0, most.x, x), y: between(0, most.y, y)};
    this.scene.scrolled.set(tag, place);
    this.scene.changed();
    const values = {
      contentOffset: place,
      contentSize: {width: content.width, height: content.height},
      layoutMeasurement: {width: box.width, height: box.height},
      contentInset: {top: 0, bottom, left: 0, right: 0},
      zoomScale: 1,
      velocity: {x: 0, y: 0},
    };
    const events = ['topScroll', 'topMomentumScrollEnd'];
    for (const event of isByHand ? ['topScrollBeginDrag', 'topScrollEndDrag', ...events] : events) {
      this.animations.follow(tag, event, values);
      this.tree.tell(tag, event, values);
    }
  }

  /** People scroll until the view stands between the two heights of the window. */
  bringIn({node}: Box, {top, bottom}: {top: number; bottom: number}): void {
    for (const view of this.scrollersAround(node)) {
      const [box, frame] = [this.scene.boxOf(node.tag), this.scene.boxOf(view.tag)];
      if (!box || !frame) return;
      const {x, y} = this.placeOf(view);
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

  /**
   * What the systems do by themselves after each change: no page stays scrolled beyond its end, and a field that has
   * just got the focus, or less room, is brought into sight, but not what belongs to it.
   */
  settle(): void {
    for (const [tag, {x, y}] of this.scene.scrolled) if (y > this.farthest(tag).y) this.to(tag, x, y);
    const field = this.fields.focusedField;
    const scrollers = field ? this.scrollersAround(field) : [];
    const heights = scrollers.map(({tag}) => {
      const box = this.scene.boxOf(tag);
      return box ? box.height - this.coveredBy(box) : 0;
    });
    const seen = [field?.tag, ...heights].join(' ');
    if (seen === this.kept) return;
    this.kept = seen;
    scrollers.forEach((view, i) => {
      const [box, frame] = [this.scene.boxOf(field!.tag), this.scene.boxOf(view.tag)];
      if (!box || !frame) return;
      const {x, y} = this.placeOf(view);
      const hidden = Math.max(0, box.y + box.height - frame.y - heights[i]!) || Math.min(0, box.y - frame.y);
      if (hidden) this.to(view.tag, x, y + hidden);
    });
  }

  private farthest(tag: number) {
    const [box, content] = [this.scene.boxOf(tag), this.scene.contentOf(tag)];
    if (!box || !content) return {x: Infinity, y: Infinity};
    return {
      x: Math.max(0, content.width - box.width),
      y: Math.max(0, content.height - box.height + this.coveredBy(box)),
    };
  }

  private placeOf({tag}: TreeNode) {
    return this.scene.scrolled.get(tag) ?? {x: 0, y: 0};
  }

  /** From the inside out. */
  private scrollersAround({tag}: TreeNode): TreeNode[] {
    const parent = this.tree.parentOf(tag);
    if (!parent) return [];
    return [...(isScroller(parent.viewName) ? [parent] : []), ...this.scrollersAround(parent)];
  }

  /** How much of its lower end lies under the keyboard, where an iPhone's page can make room for it. */
  private coveredBy({props, y, height}: Box): number {
    return props.automaticallyAdjustKeyboardInsets ? Math.max(0, y + height - this.fields.bottom) : 0;
  }
}

/** How far to scroll until a stretch lies between two places; 0 when it does already. */
function moveInto(from: number, length: number, least: number, most: number): number {
  const isInside = from >= least - 0.5 && from + length <= most + 0.5;
  return isInside ? 0 : from + length / 2 - (least + most) / 2;
}
