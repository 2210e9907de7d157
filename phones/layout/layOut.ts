// Where everything stands that the app has drawn, and what lies on what.
import Yoga, {Errata, type Node as YogaNode} from 'yoga-layout';
import type {Box, Device, Layout, Props, Rect, Run, TreeNode} from '../types';
import {lettersOf, runsOf} from './letters';
import {fitted, linesOf, sizeOfLines} from './lines';
import {crossing, movedBy} from './rects';
import {hiddenScreens, isPresented} from './screens';
import {paintOrder} from './stacking';
import {androidFieldPadding, applyStyle} from './style';

export interface Drawn {
  device: Pick<Device, 'platform' | 'window' | 'fontScale' | 'fonts'>;
  /** What the app has drawn into its root. */
  children: readonly TreeNode[];
  /** Of views by tag: what animations and commands have changed since they were drawn. */
  changed?: ReadonlyMap<number, Props>;
  /** Of scroll views by tag: how far people have scrolled. */
  scrolled?: ReadonlyMap<number, {x: number; y: number}>;
  /** Of fields by tag: what people have typed. */
  typed?: ReadonlyMap<number, string>;
}

export function layOut(drawn: Drawn): Layout {
  const sheet = new Sheet(drawn);
  // This must run before `strayTexts` is read, since the stray texts are collected while the trees
  // are built.
  const boxes = sheet.boxes();
  return {boxes, strayTexts: sheet.strayTexts};
}

/** A view on its way to a box. */
interface View {
  node: TreeNode;
  viewName: string;
  props: Props;
  yoga: YogaNode;
  children: View[];
  runs?: Run[];
  box?: Box;
}

interface Surroundings {
  /** Where the children of the view around begin. */
  x: number;
  y: number;
  /**
   * The part of the window in which the views can be seen. Each clipping view around them narrows
   * it, and none widens it again.
   */
  clip: Rect;
  opacity: number;
  isSideways: boolean;
}

const config = Yoga.Config.create();
// Yoga rounds positions and sizes to half points with this.
config.setPointScaleFactor(2);
// React Native's own choice.
config.setErrata(Errata.All);

class Sheet {
  strayTexts: string[] = [];
  /**
   * It begins with the app's own window and grows while `boxes` walks it: `build` appends what is
   * presented, and the loop still reaches it.
   */
  private windows: {views: readonly TreeNode[]}[];
  private window: Rect;

  constructor(private drawn: Drawn) {
    this.window = {x: 0, y: 0, ...drawn.device.window};
    this.windows = [{views: drawn.children}];
  }

  boxes(): Box[] {
    const boxes: Box[] = [];
    // What is presented over the window is found on the way.
    for (const {views} of this.windows) {
      const yoga = Yoga.Node.create(config);
      const root: View = {node: ROOT, viewName: ROOT.viewName, props: {}, yoga, children: []};
      // `draw` and not `build`: a presented view would be put back among the windows by `build`,
      // and the loop would never end.
      for (const view of views) this.draw(view, root);
      yoga.calculateLayout(this.window.width, this.window.height, Yoga.DIRECTION_LTR);
      const around = {x: 0, y: 0, clip: this.window, opacity: 1, isSideways: false};
      for (const view of root.children) this.place(view, around);
      // Later windows are appended after earlier ones, so in the list, which goes from the lowest
      // to the highest, they lie over them.
      boxes.push(...paintOrder(root, this.drawn.device.platform).map(({box}) => box!));
      // Yoga's nodes aren't freed by the garbage collector. This has to come after `place`, which
      // still reads sizes from them.
      yoga.freeRecursive();
    }
    return boxes;
  }

  private build(node: TreeNode, parent: View): void {
    if (node.viewName === 'RCTRawText') {
      if (String(node.props.text).trim()) this.strayTexts.push(node.props.text);
      return;
    }
    // Drawn as a window of its own, it takes no room in its parent and inherits neither its clip
    // nor its opacity. That is why it stays visible when the screen around it is hidden.
    if (isPresented(node)) this.windows.push({views: [node]});
    else this.draw(node, parent);
  }

  private draw(node: TreeNode, parent: View): void {
    const {viewName, tag} = node;
    const changes = this.drawn.changed?.get(tag);
    const props = changes ? {...node.props, ...changes} : node.props;
    const yoga = Yoga.Node.create(config);
    applyStyle(yoga, isPresented(node) ? {...props, ...WHOLE_WINDOW} : props);
    const view: View = {node, viewName, props, yoga, children: []};
    if (viewName === 'RCTText') this.buildText(view);
    else if (/TextInput/.test(viewName)) this.buildField(view);
    else for (const child of node.children) this.build(child, view);
    // Both lists grow together, so a view has the same index in Yoga's tree as among its parent's
    // children.
    parent.yoga.insertChild(yoga, parent.children.length);
    parent.children.push(view);
  }

  private buildText(view: View) {
    const runs = runsOf(view.node, this.drawn.device);
    view.runs = runs;
    // Yoga asks this for the size at a given width. Without a limit the room is Infinity, so lines
    // end only where the text itself breaks them; otherwise the width is never reported as more
    // than the room.
    view.yoga.setMeasureFunc((width, mode) => {
      const room = mode === Yoga.MEASURE_MODE_UNDEFINED ? Infinity : width;
      const size = sizeOfLines(linesOf(fitted(runs, room, view.props), room, view.props));
      return {width: Math.min(room, size.width), height: size.height};
    });
  }

  private buildField(view: View) {
    const {props, node, viewName} = view;
    if (viewName === 'AndroidTextInput') applyStyle(view.yoga, androidFieldPadding(props));
    // With `??`, a field that somebody has emptied stays empty and doesn't fall back to the drawn
    // text. The `||` below then shows its placeholder, or a space, which keeps the height of a
    // line.
    const text = this.drawn.typed?.get(node.tag) ?? props.text;
    const letters = lettersOf(props, this.drawn.device);
    view.runs = [{text: text || props.placeholder || ' ', letters}];
    // A field of one line is measured by a space, so it keeps its height however much is typed;
    // only a multiline one grows.
    const measured = props.multiline ? view.runs : [{text: ' ', letters}];
    view.yoga.setMeasureFunc((width, mode) => {
      const room = mode === Yoga.MEASURE_MODE_UNDEFINED ? Infinity : width;
      const size = sizeOfLines(linesOf(measured, room));
      return {width: Math.min(room, size.width), height: size.height};
    });
  }

  private place(view: View, around: Surroundings) {
    const {node, props, yoga, viewName} = view;
    const {left, top, width, height} = yoga.getComputedLayout();
    const moved = movedBy(props.transform, {width, height});
    const x = around.x + left + moved.x;
    const y = around.y + top + moved.y;
    const edge = (side: number) => yoga.getComputedPadding(side) + yoga.getComputedBorder(side);
    const padding = {
      left: edge(Yoga.EDGE_LEFT),
      top: edge(Yoga.EDGE_TOP),
      right: edge(Yoga.EDGE_RIGHT),
      bottom: edge(Yoga.EDGE_BOTTOM),
    };
    // A view that isn't displayed still gets a box, with opacity 0, because flawsOf also looks at
    // sheets that are closed.
    const isHidden = props.display === 'none';
    const opacity = isHidden ? 0 : around.opacity * (props.opacity ?? 1);
    const isScroller = /ScrollView$/.test(viewName);
    const {clip} = around;
    const {isSideways} = around;
    // The clip is that of the views around, not the view's own, which holds only for its children.
    view.box = {node, props, x, y, width, height, left, top, clip, opacity, padding, isSideways};
    if (view.runs) view.box.runs = fitted(view.runs, width - padding.left - padding.right, props);

    const scrolled = isScroller ? (this.drawn.scrolled?.get(node.tag) ?? props.contentOffset) : undefined;
    const isClipping = isScroller || (props.overflow ?? 'visible') !== 'visible';
    // Scrolling moves the origin of the children, not the scroller: at y 50 and scrolled by 100,
    // they begin at -50. Opacity is handed down as a product, so 0.5 within 0.5 gives 0.25.
    const within: Surroundings = {
      x: x - (scrolled?.x ?? 0),
      y: y - (scrolled?.y ?? 0),
      clip: isClipping ? crossing(clip, {x, y, width, height}) : clip,
      opacity,
      isSideways:
        isSideways || (isScroller && view.children.some(({yoga}) => yoga.getComputedWidth() > width + 1)),
    };
    // Hidden screens keep their boxes too, but opacity 0 passes on to all that they hold.
    const hidden = hiddenScreens(view);
    for (const child of view.children)
      this.place(child, hidden.has(child) ? {...within, opacity: 0} : within);
  }
}

const WHOLE_WINDOW = {position: 'absolute', left: 0, top: 0, width: '100%', height: '100%'};
const ROOT: TreeNode = {tag: 0, viewName: 'root', props: {}, handle: undefined, children: []};
