// Fingers. Whatever lies on top takes the touch.
import type {Box, TreeNode} from '../types';
import {isField, type Fields} from './fields';
import type {Scene} from './scene';
import type {Tree} from './tree';

/**
 * The right and lower edges don't belong to the rectangle: one from 0 with a width of 100 holds 0
 * but not 100, so neighbours never share a point.
 */
const isWithin = (x: number, y: number, rect: {x: number; y: number; width: number; height: number}) =>
  x >= rect.x && x < rect.x + rect.width && y >= rect.y && y < rect.y + rect.height;

export class Touch {
  constructor(
    private readonly tree: Tree,
    private readonly scene: Scene,
    private readonly fields: Fields,
    private readonly now: () => number,
  ) {}

  viewAt(x: number, y: number): Box | undefined {
    return this.scene
      .look()
      .boxes.findLast(
        box =>
          isWithin(x, y, box) &&
          isWithin(x, y, box.clip) &&
          box.opacity > 0.01 &&
          this.takesTouches(box.node),
      );
  }

  async tap(x: number, y: number, wait: (ms: number) => Promise<void>): Promise<void> {
    const box = this.viewAt(x, y);
    if (!box) return;
    const {tag} = box.node;
    // Made anew for each event, as the time moves on. The view and its box stay those of the first
    // contact, even if the app has moved it meanwhile.
    const values = () => ({
      identifier: 0,
      target: tag,
      pageX: x,
      pageY: y,
      locationX: x - box.x,
      locationY: y - box.y,
      timestamp: this.now(),
      force: 1,
    });
    const down = values();
    this.tree.tell(tag, 'topTouchStart', {...down, touches: [down], changedTouches: [down]});
    await wait(60);
    const up = values();
    // The lifted finger stands in `changedTouches` alone, since `touches` lists those still down.
    this.tree.tell(tag, 'topTouchEnd', {...up, touches: [], changedTouches: [up]});
    // The focus follows the end of the touch, so the app has heard both touch events before
    // `topFocus`.
    if (isField(box.node)) this.fields.focus(tag);
    await wait(60);
  }

  private takesTouches(node: TreeNode): boolean {
    const {pointerEvents} = this.tree.propsOf(node);
    if (pointerEvents === 'none' || pointerEvents === 'box-none') return false;
    // The two middle values differ by side: `box-none` shuts out the view itself but not its
    // children, `box-only` the children but not the view.
    for (let parent = this.tree.parentOf(node.tag); parent; parent = this.tree.parentOf(parent.tag)) {
      const {pointerEvents: around} = this.tree.propsOf(parent);
      if (around === 'none' || around === 'box-only') return false;
    }
    return true;
  }
}
