// What views can be asked as elements of a document: `ref.current.parentElement`, `contains`, `scrollTop`.
import type {TreeNode} from '../types';
import type {Scene} from './scene';
import type {Tree} from './tree';

/**
 * Bits that can be added: 16 + 4 = 20 says that the other view lies within this one and comes
 * after it.
 */
const [DISCONNECTED, PRECEDING, FOLLOWING, CONTAINS, CONTAINED_BY] = [1, 2, 4, 8, 16];

/** `NativeDOMCxx`. Whoever holds a view may hold an earlier copy of it, so its tag counts. */
export function domOf(tree: Tree, scene: Scene) {
  /** The element around everything, which React doesn't draw. */
  let root: TreeNode | undefined;

  // From the view itself outwards to the topmost one. The root isn't among them, as the tree
  // doesn't hold it.
  const chainOf = (node: TreeNode): TreeNode[] => {
    const parent = tree.parentOf(node.tag);
    return parent ? [node, ...chainOf(parent)] : [node];
  };
  // True for a view and itself too, so equal tags have to be dealt with before.
  const isAround = (node: TreeNode, inner: TreeNode) => chainOf(inner).some(({tag}) => tag === node.tag);
  const textIn = (node: TreeNode): string =>
    node.viewName === 'RCTRawText' ? String(node.props.text) : node.children.map(textIn).join('');
  // The root is known by being the very object that `linkRootNode` gave out, and its children are
  // the tree's top. For others the current children are looked up by tag; a view that is gone has
  // none.
  const childrenOf = (node: TreeNode) => (node === root ? tree.top : (tree.find(node.tag)?.children ?? []));

  return {
    ...scene.measures(),
    linkRootNode(tag: number, handle: unknown): TreeNode {
      root = {tag, viewName: 'RootView', props: {}, handle, children: []};
      return root;
    },
    setNativeProps: ({tag}: TreeNode, props: object) => tree.change(tag, props),

    isConnected: (node: TreeNode) => node === root || !!tree.find(node.tag),
    getParentNode(node: TreeNode) {
      // A view that has left the tree has no parent; without this check it would seem to hang from
      // the root.
      if (!tree.find(node.tag)) return null;
      return (tree.parentOf(node.tag) ?? root)?.handle ?? null;
    },
    getChildNodes: (node: TreeNode) => childrenOf(node).map(({handle}) => handle),
    getTagName: ({viewName}: TreeNode) => `RN:${viewName.replace(/^(RCT|RN)/, '')}`,
    getTextContent: (node: TreeNode) => childrenOf(node).map(textIn).join(''),
    compareDocumentPosition(node: TreeNode, other: TreeNode): number {
      if (node.tag === other.tag) return 0;
      // The place in this list stands for the order in the document; a view that isn't in it gets
      // -1.
      const order = tree.all().map(({tag}) => tag);
      const [place, otherPlace] = [order.indexOf(node.tag), order.indexOf(other.tag)];
      if (place < 0 || otherPlace < 0) return DISCONNECTED;
      // Nesting is tried before mere order. The answer describes `other` as seen from `node`: an
      // inner view gives 20, an outer one 10.
      if (isAround(node, other)) return CONTAINED_BY + FOLLOWING;
      if (isAround(other, node)) return CONTAINS + PRECEDING;
      return otherPlace > place ? FOLLOWING : PRECEDING;
    },

    getInnerSize({tag}: TreeNode): number[] {
      const {width, height} = scene.boxOf(tag) ?? {width: 0, height: 0};
      return [width, height];
    },
    getScrollPosition({tag}: TreeNode): number[] {
      const {x, y} = scene.scrolled.get(tag) ?? {x: 0, y: 0};
      return [x, y];
    },
    getScrollSize({tag}: TreeNode): number[] {
      const {width, height} = scene.contentOf(tag) ?? {width: 0, height: 0};
      return [width, height];
    },
    getOffset({tag}: TreeNode): unknown[] {
      const {left, top} = scene.boxOf(tag) ?? {left: 0, top: 0};
      // The top comes before the left here, unlike the x and y of the scroll position. A topmost
      // view is measured against the root.
      return [tree.parentOf(tag)?.handle ?? root?.handle ?? null, top, left];
    },
  };
}
