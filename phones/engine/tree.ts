// The tree that the app draws, in the form in which React hands it over.
import type {Props, TreeNode} from '../types';

type Handler = (handle: unknown, event: string, values: object) => void;

const [DEFAULT, DISCRETE, CONTINUOUS, IDLE] = [32, 2, 8, 268435456];
/**
 * Matched anywhere in the name: `topTouchStart` and `topSelectionChange` count, `topLayout` and
 * `topScroll` don't.
 */
const PEOPLE_WAIT_FOR = /Touch|Press|Change|Focus|Blur|Submit|Key|Click/;

/** React says with `null` that a prop has gone. */
export function merge(props: Props, changes: Props = {}): Props {
  // Neither argument is altered. `{a: 1, b: 2}` with `{b: null, c: 3}` gives `{a: 1, c: 3}`.
  const merged = {...props, ...changes};
  for (const name in changes) if (changes[name] === null || changes[name] === undefined) delete merged[name];
  return merged;
}

/**
 * React makes nodes through `builder` and hands over a root's whole set of children with
 * `completeRoot`. Questions by tag go through an index, and `changes` lies over the drawn props
 * without touching them.
 */
export class Tree {
  /** By a view's tag: what animations and commands have changed since it was drawn. */
  readonly changes = new Map<number, Props>();
  private readonly roots = new Map<number, TreeNode[]>();
  private handler?: Handler;
  private priority = DEFAULT;
  /**
   * Built at the first question and thrown away by `show` alone. A child pushed into a node that
   * is already shown isn't found until the next `show`.
   */
  private known?: Map<number, {node: TreeNode; parent?: TreeNode}>;

  constructor(
    private readonly run: (action: () => void) => void,
    private readonly onChange: () => void,
  ) {}

  get top(): TreeNode[] {
    return [...this.roots.values()].flat();
  }

  find(tag: number): TreeNode | undefined {
    return this.index().get(tag)?.node;
  }

  parentOf(tag: number): TreeNode | undefined {
    return this.index().get(tag)?.parent;
  }

  propsOf(node: TreeNode): Props {
    // Later changes win over what was drawn. They hang on the tag, which clones keep, so they
    // outlast a new drawing until `restore`.
    return {...node.props, ...this.changes.get(node.tag)};
  }

  all(): TreeNode[] {
    // Parents come before their children, as the index is filled from the top down.
    return [...this.index().values()].map(({node}) => node);
  }

  change(tag: number, props: Props): void {
    const earlier = this.changes.get(tag);
    // A prop changed to `null` drops out of the changes, and the drawn value counts again.
    const changed = merge(earlier ?? {}, props);
    // Whatever moves tells of all views that could have moved.
    if (earlier && JSON.stringify(earlier) === JSON.stringify(changed)) return;
    this.changes.set(tag, changed);
    this.onChange();
  }

  /** Gives back what the app has drawn itself. */
  restore(tag: number): void {
    if (this.changes.delete(tag)) this.onChange();
  }

  /** An event of a view, for the app. */
  tell(tag: number, event: string, values: object): void {
    // A view that has gone meanwhile hears nothing, so late events need no check by the caller.
    const node = this.find(tag);
    if (!node) return;
    // React asks for the priority through `unstable_getCurrentEventPriority` while the handler
    // runs, so it has to be set before and put back after.
    this.priority = PEOPLE_WAIT_FOR.test(event) ? DISCRETE : DEFAULT;
    this.run(() => this.handler?.(node.handle, event, {target: tag, ...values}));
    this.priority = DEFAULT;
  }

  private index() {
    if (this.known) return this.known;
    const known = new Map<number, {node: TreeNode; parent?: TreeNode}>();
    const visit = (node: TreeNode, parent?: TreeNode) => {
      known.set(node.tag, {node, parent});
      for (const child of node.children) visit(child, node);
    };
    for (const node of this.top) visit(node);
    return (this.known = known);
  }

  private show(root: number, children: TreeNode[]): void {
    this.roots.set(root, children);
    // Forgotten before `onChange`, or whoever looks things up in answer would still find the old
    // tree.
    this.known = undefined;
    this.onChange();
  }

  /** The part of `nativeFabricUIManager` that builds the tree. */
  builder() {
    return {
      createNode: (tag: number, viewName: string, _: number, props: Props, handle: unknown): TreeNode => ({
        tag,
        viewName,
        props: merge(props),
        handle,
        children: [],
      }),
      // The list of children is copied, as `appendChild` pushes into it and would otherwise alter
      // the node that was cloned.
      cloneNode: (node: TreeNode): TreeNode => ({...node, children: [...node.children]}),
      cloneNodeWithNewChildren: (node: TreeNode, children: TreeNode[] = []): TreeNode => ({
        ...node,
        children: [...children],
      }),
      cloneNodeWithNewProps: (node: TreeNode, props: Props): TreeNode => ({
        ...node,
        props: merge(node.props, props),
        children: [...node.children],
      }),
      // The children are left out when they follow one by one.
      cloneNodeWithNewChildrenAndProps(node: TreeNode, ...rest: [TreeNode[], Props] | [Props]): TreeNode {
        const [children, props] = rest.length === 2 ? rest : [[], rest[0]];
        return {...node, props: merge(node.props, props), children: [...children]};
      },
      createChildSet: (): TreeNode[] => [],
      appendChild(parent: TreeNode, child: TreeNode) {
        parent.children.push(child);
        return parent;
      },
      appendChildToSet: (set: TreeNode[], child: TreeNode) => void set.push(child),
      // The set replaces all that stood under this root; other roots keep theirs.
      completeRoot: (root: number, set: TreeNode[]) => this.show(root, set),
      registerEventHandler: (handler: Handler) => void (this.handler = handler),
      findShadowNodeByTag_DEPRECATED: (tag: number) => this.find(tag) ?? null,
      // Kept in `changes` and not in the node, so `find` still gives the drawn props and `propsOf`
      // the changed ones.
      setNativeProps: ({tag}: TreeNode, props: Props) => this.change(tag, props),
      unstable_DefaultEventPriority: DEFAULT,
      unstable_DiscreteEventPriority: DISCRETE,
      unstable_ContinuousEventPriority: CONTINUOUS,
      unstable_IdleEventPriority: IDLE,
      unstable_getCurrentEventPriority: () => this.priority,
    };
  }
}
