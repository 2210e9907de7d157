// What stands on the phone's glass. Laid out again when somebody looks after a change, as the app may
// measure a view right after it has drawn it.
import type {Box, Device, Layout, TreeNode} from '../types';
import {layOut} from '../layout/layOut';
import type {Tree} from './tree';

interface Place {
  x: number;
  y: number;
}

export class Scene {
  readonly scrolled = new Map<number, Place>();
  readonly typed = new Map<number, string>();
  private layout?: Layout;
  private boxes = new Map<number, Box>();

  constructor(
    private readonly device: Device,
    private readonly tree: Tree,
  ) {}

  changed(): void {
    this.layout = undefined;
  }

  look(): Layout {
    if (this.layout) return this.layout;
    const {device, scrolled, typed, tree} = this;
    this.layout = layOut({device, children: tree.top, changed: tree.changes, scrolled, typed});
    this.boxes = new Map(this.layout.boxes.map(box => [box.node.tag, box]));
    return this.layout;
  }

  boxOf(tag: number): Box | undefined {
    this.look();
    return this.boxes.get(tag);
  }

  /** What a scroll view moves. An iPhone's has before it what shows that the page is pulled down. */
  contentOf(scroller: number): Box | undefined {
    const content = this.tree.find(scroller)?.children.at(-1);
    return content && this.boxOf(content.tag);
  }

  /** Of `nativeFabricUIManager`, and of the module behind `ref.current.measure` and its like. */
  measures() {
    const boxOf = (node?: TreeNode) => (node ? this.boxOf(node.tag) : undefined);
    return {
      measure(node: TreeNode, tell: (...sizes: number[]) => void) {
        const box = boxOf(node);
        if (box) tell(box.left, box.top, box.width, box.height, box.x, box.y);
        else tell(0, 0, 0, 0, 0, 0);
      },
      measureInWindow(node: TreeNode, tell: (...sizes: number[]) => void) {
        const {x, y, width, height} = boxOf(node) ?? {x: 0, y: 0, width: 0, height: 0};
        tell(x, y, width, height);
      },
      measureLayout(node: TreeNode, from: TreeNode, onFail: () => void, tell: (...sizes: number[]) => void) {
        const [box, origin] = [boxOf(node), boxOf(from)];
        if (box && origin) tell(box.x - origin.x, box.y - origin.y, box.width, box.height);
        else onFail();
      },
      getBoundingClientRect(node: TreeNode): number[] {
        const {x, y, width, height} = boxOf(node) ?? {x: 0, y: 0, width: 0, height: 0};
        return [x, y, width, height];
      },
    };
  }
}
