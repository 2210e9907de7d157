// What a person would see to be wrong on a phone, in plain words.
import type {Phone} from './phone';
import type {Box, Props, Rect} from './types';
import {linesOf} from './layout/lines';
import {crossing, holds} from './layout/rects';
import {isPresented} from './layout/screens';
import {holdsChildren, paintOrder} from './layout/stacking';

type Seen = Pick<Phone, 'paint' | 'strayTexts' | 'device'>;

export function flawsOf(phone: Seen): string[] {
  const glass = new Glass(phone);
  const seen = phone.paint.filter(({opacity}) => opacity > 0.05);
  return [
    ...new Set([
      ...phone.strayTexts.map(text => `text outside of a text: ${text}`),
      ...seen.flatMap(box => textFlaws(box, phone.device.window.width)),
      ...seen.filter(isControl).flatMap(box => glass.controlFlaws(box)),
      ...glass.layerFlaws(),
    ]),
  ];
}

const isField = ({node}: Box) => /TextInput/.test(node.viewName);
const written = ({runs = []}: Box) => runs.map(({text}) => text).join('');
const inShort = (text: string) => `“${text.trim().replace(/\s+/g, ' ').slice(0, 60)}”`;

function textFlaws(box: Box, windowWidth: number): string[] {
  const {x, width, height, clip, padding, props, runs, isSideways} = box;
  const right = x + width;
  // What can be swiped in may stand anywhere; a field scrolls its text by itself.
  if (!written(box).trim() || isField(box) || isSideways || x >= windowWidth || right <= 0) return [];
  const name = inShort(written(box));
  const room = width - padding.left - padding.right;
  if (room < 3) return [`${name} has no room at all`];
  const lines = linesOf(runs!, room, props);
  const needed = lines.reduce((sum, line) => sum + line.height, 0);
  const given = height - padding.top - padding.bottom;
  const found: string[] = [];
  if (right > windowWidth + 1)
    found.push(`${name} runs out of the screen by ${Math.round(right - windowWidth)}`);
  if (x < -1) found.push(`${name} begins ${Math.round(-x)} left of the screen`);
  if (lines.some(({isBroken}) => isBroken)) found.push(`${name} has a word that breaks inside`);
  if (needed > given + 2)
    found.push(`${name} needs a height of ${Math.round(needed)} and has ${Math.round(given)}`);
  if (!found.length && clip.width > 0 && right > clip.x + clip.width + 2)
    found.push(`${name} is cut at its side`);
  return found;
}

const isControl = (box: Box) => !!box.props.onClick || isField(box);

const isOff = ({accessibilityState}: Props) => !!accessibilityState?.disabled;

const middleOf = ({x, y, width, height}: Rect) => ({x: x + width / 2, y: y + height / 2});

const BARS = 'the system’s bars';
/** In points: how finely a page is scrolled to see whether something comes free. */
const STEP = 8;
/** Above it, an iPhone hands touches on to the app. */
const HOME_BAR = 20;

/** What lies on what, and what a finger reaches. */
class Glass {
  private readonly boxes: Map<number, Box>;
  private readonly parents = new Map<Box, Box>();
  private readonly places = new Map<Box, number>();
  private readonly solid: Box[];

  constructor(private readonly phone: Seen) {
    this.boxes = new Map(phone.paint.map(box => [box.node.tag, box]));
    phone.paint.forEach((box, i) => {
      this.places.set(box, i);
      for (const child of this.childrenOf(box)) this.parents.set(child, box);
    });
    this.solid = phone.paint.filter(box => this.takesTouches(box));
  }

  controlFlaws(control: Box): string[] {
    const shown = crossing(control, control.clip);
    if (control.isSideways || isOff(control.props) || shown.width < 2 || shown.height < 2) return [];
    const covers = this.coversOf(control, middleOf(shown));
    const isBehindAll = covers.some(cover => cover !== BARS && this.fillsWindow(cover));
    if (!covers.length || isBehindAll || this.canBeScrolledFree(control)) return [];
    const highest = covers.at(-1)!;
    return [`${this.nameOf(control)} lies under ${highest === BARS ? BARS : this.nameOf(highest)}`];
  }

  layerFlaws(): string[] {
    return [...this.liftedFlaws(), ...this.roomFlaws(), ...this.presentedFlaws(), ...this.sheetFlaws()];
  }

  /** Android's elevation lifts a part of the page over the sheets that should cover it, also over the next ones. */
  private liftedFlaws(): string[] {
    const {paint, device} = this.phone;
    const lifted = paint.filter(
      ({props, opacity}) => device.platform === 'android' && props.elevation > 0 && opacity,
    );
    if (!lifted.length) return [];
    const tops = paint.filter(box => !this.parents.has(box));
    const meant = paintOrder(this.stackOf(tops), 'ios').map(({box}) => box);
    const meantPlaces = new Map(meant.map((box, i) => [box, i]));
    const layers = paint.filter(
      box => isLayer(box) && (box.props.display === 'none' || this.fillsWindow(box)),
    );
    return lifted
      .filter(part =>
        layers.some(
          layer =>
            !this.isWithin(part, layer) &&
            this.places.get(part)! > this.places.get(layer)! &&
            meantPlaces.get(part)! < meantPlaces.get(layer)!,
        ),
      )
      .map(part => `${this.nameOf(part)} lies over the sheets of its page`);
  }

  /** The frame of a closed sheet has the sheet's greatest height. Its close button would stand at the top. */
  private roomFlaws(): string[] {
    const frames = this.phone.paint.filter(
      box => isLayer(box) && box.props.display === 'none' && box.props.pointerEvents === 'box-none',
    );
    const isTooHigh = frames.some(frame => {
      const page = this.parents.get(frame);
      const {bottom, height} = frame.props;
      return !!page?.opacity && page.y + page.height - bottom - height < this.phone.device.insets.top;
    });
    return isTooHigh ? ['the highest sheets of this page begin under the system’s bar'] : [];
  }

  /** What an iPhone presents as a modal stays in front of screens that were opened later. */
  private presentedFlaws(): string[] {
    const presented = this.phone.paint.filter(
      ({node, opacity}) => node.viewName === 'RNSModalScreen' && opacity,
    );
    return presented
      .filter(screen => this.parents.get(screen)?.opacity === 0)
      .map(screen => `${this.nameOf(screen)} stays in front of what was opened after it`);
  }

  /** Sheets and banners are there to be seen. */
  private sheetFlaws(): string[] {
    const sheets = this.phone.paint.filter(
      ({props, opacity}) => opacity > 0.05 && ['dialog', 'alertdialog', 'alert'].includes(props.role),
    );
    return sheets.flatMap(sheet => {
      const shown = crossing(sheet, sheet.clip);
      if (shown.width < 2 || shown.height < 2) return [];
      const {x, width, y, height} = shown;
      const spots = [0.05, 0.5, 0.95].flatMap(right =>
        [0.05, 0.5, 0.95].map(down => ({x: x + right * width, y: y + down * height})),
      );
      const covers = spots.flatMap(spot => this.coversOf(sheet, spot)).filter(cover => cover !== BARS);
      // One sheet may lie on another, with all of its backdrop.
      const isBehindAll = covers.some(
        cover => this.fillsWindow(cover) && !this.ancestorsOf(cover).some(({node}) => isPresented(node)),
      );
      return covers.length && !isBehindAll
        ? [`${this.nameOf(sheet)} is covered by ${this.nameOf(covers.at(-1)!)}`]
        : [];
    });
  }

  /** From the lowest to the highest: what takes the finger there instead of the view. */
  private coversOf(view: Box, spot: Spot, scrolled?: {scroller: Box; by: number}): Cover[] {
    const {insets, window, platform} = this.phone.device;
    const place = this.places.get(view)!;
    const moved = {x: spot.x, y: spot.y + (scrolled?.by ?? 0)};
    const covers: Cover[] = this.solid.filter(box => {
      if (this.places.get(box)! < place || this.isWithin(box, view)) return false;
      // What scrolls along keeps its place over the view.
      if (scrolled && this.isWithin(box, scrolled.scroller)) return holds(box, spot);
      return holds(crossing(box, box.clip), moved);
    });
    const bottom = platform === 'ios' ? HOME_BAR : insets.bottom;
    if (moved.y < insets.top || moved.y > window.height - bottom) covers.push(BARS);
    return covers;
  }

  private canBeScrolledFree(control: Box): boolean {
    const scroller = this.ancestorsOf(control).find(({node}) => /ScrollView$/.test(node.viewName));
    if (!scroller) return false;
    const glass = crossing(scroller, scroller.clip);
    const spot = middleOf(control);
    const [up, down] = this.rangeOf(scroller);
    for (let step = -up; step < down + STEP; step += STEP) {
      const by = Math.min(step, down);
      const isShown = holds(glass, {x: spot.x, y: spot.y + by});
      if (isShown && !this.coversOf(control, spot, {scroller, by}).length) return true;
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
    const isView = holdsChildren({viewName: node.viewName, props}, this.phone.device.platform);
    const isThere = isView || !!runs || props.backgroundColor !== undefined;
    if (opacity < 0.05 || !isThere || ['none', 'box-none'].includes(props.pointerEvents)) return false;
    return !this.ancestorsOf(box).some(
      // A banner goes away by itself.
      ({props}) => ['none', 'box-only'].includes(props.pointerEvents) || props.role === 'status',
    );
  }

  private fillsWindow(box: Box): boolean {
    const {width, height} = crossing(box, box.clip);
    const {window} = this.phone.device;
    return width > 0.95 * window.width && height > 0.8 * window.height;
  }

  private nameOf(box: Box): string {
    const texts = (view: Box): string[] => [written(view), ...this.childrenOf(view).flatMap(texts)];
    const text = [box.props.accessibilityLabel, texts(box).join(' '), box.props.testID].find(name =>
      name?.trim(),
    );
    return text ? inShort(text) : `a view of ${Math.round(box.width)} by ${Math.round(box.height)}`;
  }

  private childrenOf(box: Box): Box[] {
    return box.node.children.flatMap(({tag}) => this.boxes.get(tag) ?? []);
  }

  private ancestorsOf(box: Box): Box[] {
    const ancestors: Box[] = [];
    for (let view = this.parents.get(box); view; view = this.parents.get(view)) ancestors.push(view);
    return ancestors;
  }

  private isWithin(box: Box, outer: Box): boolean {
    return box === outer || this.ancestorsOf(box).includes(outer);
  }

  private stackOf(boxes: Box[], box?: Box): Stack {
    const children = boxes.map(child => this.stackOf(this.childrenOf(child), child));
    return {viewName: box?.node.viewName ?? 'root', props: box?.props ?? {}, children, box: box!};
  }
}

type Cover = Box | typeof BARS;
interface Spot {
  x: number;
  y: number;
}
interface Stack {
  viewName: string;
  props: Props;
  children: Stack[];
  box: Box;
}

const isLayer = ({props}: Box) =>
  props.position === 'absolute' && props.zIndex > 0 && props.left === 0 && props.right === 0;
