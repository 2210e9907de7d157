// Native animations, reduced to where they begin and end. Those without an end stay where they are.
import type {Props} from '../types';
import type {Clock} from './clock';
import type {Tree} from './tree';

/** A knot of the animation's graph, as the app describes it: one that holds a value, or reckons one. */
type Knot = Props;
type OnEnd = (outcome: {finished: boolean; value: unknown}) => void;

interface Running {
  timer: number;
  /**
   * The tag of the knot that moves, not a number it has reached; `finish` reckons that from the
   * tag.
   */
  value: number;
  onEnd?: OnEnd;
}
interface EventMapping {
  view: number;
  event: string;
  path: string[];
  /**
   * The tag of the knot that takes over the number found at the end of `path`.
   */
  value: number;
}

const FRAME_MS = 1000 / 60;
const SPRING_MS = 400;

export class Animations {
  private readonly knots = new Map<number, Knot>();
  /**
   * By a knot's tag, the tags of those connected to feed it, in the order of connecting. Only
   * interpolations look here; the other kinds name their inputs in their own config.
   */
  private readonly inputs = new Map<number, number[]>();
  /** The views that the knots of the kind `props` move. */
  private readonly views = new Map<number, number>();
  private readonly running = new Map<number, Running>();
  private readonly watched = new Set<number>();
  private events: EventMapping[] = [];

  constructor(
    private readonly tree: Tree,
    private readonly clock: Clock,
    private readonly run: (action: () => void) => void,
    private readonly emit: (name: string, values: object) => void,
  ) {}

  /** Scrolling, for example, moves what follows it. */
  follow(view: number, event: string, values: Props): void {
    // Both `onScroll` and `topScroll` become `Scroll`, so the app's name for an event meets the
    // engine's.
    for (const mapping of this.events)
      if (mapping.view === view && mapping.event.replace(/^(on|top)/, '') === event.replace(/^top/, '')) {
        // Goes down one name at a time; a missing step gives undefined, and the knot is left
        // alone.
        const value = mapping.path.reduce<Props | undefined>((inner, name) => inner?.[name], values);
        if (typeof value === 'number') this.set(mapping.value, value);
      }
  }

  /**
   * Asks the inputs each time, down to the knots that hold values, and keeps no result. So a
   * change to a value needs no spreading through the graph: whoever reckons next sees it. A tag
   * without a knot counts as 0.
   */
  private reckon(tag: number): unknown {
    const knot = this.knots.get(tag);
    // A function, because only the sums below have a list as `input`; for a modulus or a diffclamp
    // it is one tag, and others have none.
    const numbers = () => (knot?.input as number[]).map(input => Number(this.reckon(input)));
    switch (knot?.type) {
      case 'value':
        return (knot.value ?? 0) + (knot.offset ?? 0);
      case 'addition':
        return numbers().reduce((a, b) => a + b);
      case 'subtraction':
        return numbers().reduce((a, b) => a - b);
      case 'multiplication':
        return numbers().reduce((a, b) => a * b);
      case 'division':
        return numbers().reduce((a, b) => a / b);
      case 'modulus':
        // The rest keeps the sign of the number divided: -1 with a modulus of 3 gives -1, not 2.
        return Number(this.reckon(knot.input)) % knot.modulus;
      case 'diffclamp':
        return Math.min(knot.max, Math.max(knot.min, Number(this.reckon(knot.input))));
      case 'interpolation':
        // An interpolation finds its input through `connectAnimatedNodes`, and takes the first one
        // connected.
        return interpolate(knot, Number(this.reckon(this.inputs.get(tag)?.[0] ?? 0)));
      case 'color':
        return [knot.r, knot.g, knot.b, knot.a].map(part => this.reckon(part));
      case 'object':
        return knot.value;
      default:
        return 0;
    }
  }

  /**
   * A style maps names to tags. A knot of the kind `transform` becomes a list of moves, and the
   * others become what they reckon to.
   */
  private styleOf(tag: number): Props {
    const style: Record<string, number> = this.knots.get(tag)?.style ?? {};
    return Object.fromEntries(
      Object.entries(style).map(([name, input]) => {
        const knot = this.knots.get(input);
        return [name, knot?.type === 'transform' ? this.movesOf(knot) : this.reckon(input)];
      }),
    );
  }

  private movesOf({transforms}: Knot): object[] {
    return (transforms as Props[]).map(({property, type, nodeTag, value}) => ({
      [property]: type === 'animated' ? this.reckon(nodeTag) : value,
    }));
  }

  /**
   * Reckons the props of all connected views after any change, whether they depend on it or not,
   * so no one has to track which views a knot reaches.
   */
  private show(): void {
    for (const [tag, view] of this.views) {
      const props: Record<string, number> = this.knots.get(tag)?.props ?? {};
      const moved = Object.entries(props).map(([name, input]) =>
        name === 'style' ? this.styleOf(input) : {[name]: this.reckon(input)},
      );
      // What a style holds lands beside the other props rather than under `style`, and of two
      // equal names the later one wins.
      this.tree.change(view, Object.assign({}, ...moved));
    }
  }

  /**
   * The views are changed before the app hears of the new value, so a listener finds the tree
   * already up to date. The offset isn't part of the value that is told.
   */
  private set(tag: number, value: number): void {
    const knot = this.knots.get(tag);
    if (!knot) return;
    knot.value = value;
    this.show();
    if (this.watched.has(tag)) this.emit('onAnimatedValueUpdate', {tag, value});
  }

  /**
   * Between start and end the knot keeps its old value, and the clock's timer then sets the last
   * one in a single step. The goal is fixed here, from the value without its offset, and later
   * changes to the knot don't move it.
   */
  private begin(id: number, tag: number, config: Props, onEnd?: OnEnd): void {
    const from = Number(this.knots.get(tag)?.value ?? 0);
    const {ms, to} = endOf(config, from);
    // An endless animation gets no timer. 0 can stand for that because the clock counts its ids
    // from 1, so `finish` stops nothing with it.
    if (config.iterations === -1) return void this.running.set(id, {timer: 0, value: tag, onEnd});
    const timer = this.clock.start(() => {
      // The value has to be set first, since `finish` tells the app what the knot reckons to.
      this.set(tag, to);
      this.finish(id, true);
    }, ms);
    this.running.set(id, {timer, value: tag, onEnd});
  }

  /**
   * An id that has ended already, or was never begun, is passed over, so `onEnd` is called once at
   * most for each start. The entry goes before the app is called, which may stop or start
   * animations in its answer. The value told includes the offset.
   */
  private finish(id: number, finished: boolean): void {
    const running = this.running.get(id);
    if (!running) return;
    this.clock.stop(running.timer);
    this.running.delete(id);
    this.run(() => running.onEnd?.({finished, value: this.reckon(running.value)}));
  }

  /**
   * For changes that the views should show but listeners aren't told of, unlike `set`.
   */
  private edit(tag: number, change: (knot: Knot) => void): void {
    const knot = this.knots.get(tag);
    if (knot) change(knot);
    this.show();
  }

  /** `NativeAnimatedModule` */
  module() {
    const nothing = () => undefined;
    return {
      startOperationBatch: nothing,
      finishOperationBatch: nothing,
      // A copy, because `set` and `edit` write into the knot and the app's own config should stay
      // as it was.
      createAnimatedNode: (tag: number, config: Knot) => void this.knots.set(tag, {...config}),
      updateAnimatedNodeConfig: (tag: number, config: Knot) =>
        this.edit(tag, knot => Object.assign(knot, config)),
      dropAnimatedNode: (tag: number) => void this.knots.delete(tag),
      connectAnimatedNodes: (input: number, tag: number) =>
        void this.inputs.set(tag, [...(this.inputs.get(tag) ?? []), input]),
      disconnectAnimatedNodes: (input: number, tag: number) =>
        void this.inputs.set(
          tag,
          (this.inputs.get(tag) ?? []).filter(one => one !== input),
        ),
      getValue: (tag: number, tell: (value: unknown) => void) => tell(this.reckon(tag)),
      startListeningToAnimatedNodeValue: (tag: number) => void this.watched.add(tag),
      stopListeningToAnimatedNodeValue: (tag: number) => void this.watched.delete(tag),
      startAnimatingNode: (id: number, tag: number, config: Props, onEnd?: OnEnd) =>
        this.begin(id, tag, config, onEnd),
      stopAnimation: (id: number) => this.finish(id, false),
      setAnimatedNodeValue: (tag: number, value: number) => this.set(tag, value),
      setAnimatedNodeOffset: (tag: number, offset: number) => this.edit(tag, knot => (knot.offset = offset)),
      // Moves the offset into the value, and the sum stays: a value of 30 with an offset of 10
      // becomes 40 and 0, so nothing jumps on the screen.
      flattenAnimatedNodeOffset: (tag: number) =>
        this.edit(tag, knot =>
          Object.assign(knot, {value: (knot.value ?? 0) + (knot.offset ?? 0), offset: 0}),
        ),
      // The other way round: 30 with an offset of 10 becomes a value of 0 with an offset of 40. A
      // gesture can then count from 0 again.
      extractAnimatedNodeOffset: (tag: number) =>
        this.edit(tag, knot =>
          Object.assign(knot, {offset: (knot.offset ?? 0) + (knot.value ?? 0), value: 0}),
        ),
      connectAnimatedNodeToView: (tag: number, view: number) => {
        this.views.set(tag, view);
        this.show();
      },
      // The knot is let go before the view is restored, so that a later `show` doesn't put the
      // animated props back.
      disconnectAnimatedNodeFromView: (tag: number, view: number) => {
        this.views.delete(tag);
        this.tree.restore(view);
      },
      restoreDefaultValues: nothing,
      addAnimatedEventToView: (view: number, event: string, mapping: Props) =>
        void this.events.push({view, event, path: mapping.nativeEventPath, value: mapping.animatedValueTag}),
      removeAnimatedEventFromView: (view: number, event: string, value: number) =>
        void (this.events = this.events.filter(
          one => one.view !== view || one.event !== event || one.value !== value,
        )),
      addListener: nothing,
      removeListeners: nothing,
    };
  }
}

/**
 * How long an animation takes, and the value it ends at. Fewer than one iteration counts as one.
 */
function endOf(config: Props, from: number): {ms: number; to: number} {
  const times = Math.max(1, config.iterations ?? 1);
  if (config.type === 'frames') {
    const frames = config.frames as number[];
    // The frames are shares of the way, one for each sixtieth of a second. 30 frames run twice
    // take 1000 ms; from 20 to 120 with a last frame of 1 ends at 120, and with a last frame of 0
    // back at 20.
    return {ms: frames.length * FRAME_MS * times, to: from + (config.toValue - from) * (frames.at(-1) ?? 1)};
  }
  // The sum of steps that shrink by the same factor: from 0, a velocity of 1 with a deceleration
  // of 0.998 comes to rest at 1 / 0.002 = 500.
  if (config.type === 'decay') return {ms: SPRING_MS, to: from + config.velocity / (1 - config.deceleration)};
  return {ms: SPRING_MS * times, to: config.toValue ?? from};
}

/**
 * Finds the stretch of the input that `x` lies in, and goes the same share of the way through the
 * output.
 */
function interpolate(knot: Knot, x: number): unknown {
  const {inputRange, outputRange, extrapolateLeft, extrapolateRight, outputType} = knot;
  let i = 1;
  // Stops at the last stretch, so an `x` outside the range is reckoned along the nearest one. With
  // inputs 0, 50 and 100, an `x` of 70 ends at i = 2, and its share is 20 / 50 = 0.4.
  while (i < inputRange.length - 1 && x > inputRange[i]) i++;
  const [from, to] = [inputRange[i - 1], inputRange[i]];
  // A stretch without length would divide by zero; it counts as passed.
  let part = from === to ? 1 : (x - from) / (to - from);
  // Without `clamp` the line goes on past its ends: a share of 1.5 between 0 and 10 gives 15.
  if (extrapolateLeft === 'clamp') part = Math.max(0, part);
  if (extrapolateRight === 'clamp') part = Math.min(1, part);
  const [first, last] = [outputRange[i - 1], outputRange[i]];
  const between = (a: number, b: number) => a + (b - a) * part;
  // Colours have no order: the nearer end stands for them.
  if (outputType === 'color') return part < 0.5 ? first : last;
  if (typeof first === 'number') return between(first, last);
  // Numbers with a unit: halfway from `0deg` to `90deg` is `45deg`, with the unit of the first.
  // Text that doesn't begin with a number can't be divided, so the first stays.
  const [a, b] = [parseFloat(first), parseFloat(last)];
  return Number.isNaN(a) ? first : `${between(a, b)}${String(first).replace(/^[-+.\de]+/, '')}`;
}
