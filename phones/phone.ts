// A phone without a phone: the app's own bundle, in an engine that has only what phones' engine has. What people
// do with a phone stands here; how the app is kept going, in `engine`.
import path from 'node:path';
import {Engine, type PhoneOptions} from './engine/engine';
import type {Box, Device} from './types';

/** A label, a test id, or whatever else tells the view. */
export type Sought = string | RegExp | ((box: Box) => boolean);

const STEP_MS = 16;
const QUIET_MS = 400;
/** Nobody presses what has only just appeared, and the app takes no press where the last one was. */
const LOOK_MS = 350;
const LONGEST_REST_MS = 6000;
const LONGEST_WAIT_MS = 15_000;

export const textOf = ({runs = []}: Box): string => runs.map(({text}) => text).join('');
export const labelOf = (box: Box): string => box.props.accessibilityLabel ?? textOf(box);

export class Phone {
  /** The folder with the bundle's pictures and fonts. */
  readonly assets: string;
  private engine: Engine;

  constructor(private readonly options: PhoneOptions) {
    this.engine = new Engine(options);
    this.assets = path.dirname(options.bundle);
  }

  get device(): Device {
    return this.engine.device;
  }
  /** What the app has thrown or reported. */
  get errors(): string[] {
    return this.engine.errors;
  }
  /** What the app has asked for and phones don't have, and how often. */
  get unknown(): Map<string, number> {
    return this.engine.unknown;
  }
  /** From the lowest to the highest. */
  get paint(): Box[] {
    return this.engine.scene.look().boxes;
  }
  get strayTexts(): string[] {
    return this.engine.scene.look().strayTexts;
  }
  /** Or the window's end, while there is none. */
  get keyboardTop(): number {
    return this.engine.fields.bottom;
  }
  get requests() {
    return this.device.requests;
  }
  get dialogs() {
    return this.device.dialogs;
  }
  get opened() {
    return this.device.opened;
  }
  get shared() {
    return this.device.shared;
  }

  modulesRun = () => this.engine.runtime.modulesRun();
  moduleWith = <Value>(name: string) => this.engine.runtime.moduleWith<Value>(name);

  /** Everything that can be read, from the lowest to the highest; `isOnScreen` tells what is seen now. */
  texts({isSeen = false} = {}): string[] {
    return this.paint
      .filter(box => box.opacity > 0.01 && (!isSeen || this.isOnScreen(box)))
      .map(textOf)
      .filter(text => text.trim());
  }

  isOnScreen({x, y, width, height, clip}: Box): boolean {
    const isAcross = Math.min(x + width, clip.x + clip.width) - Math.max(x, clip.x) > 1;
    return isAcross && Math.min(y + height, clip.y + clip.height) - Math.max(y, clip.y) > 1;
  }

  /** The highest view that fits, wherever it must be scrolled to. */
  find(sought: Sought): Box | undefined {
    const fits = (box: Box) => {
      if (typeof sought === 'function') return sought(box);
      if (sought instanceof RegExp) return sought.test(labelOf(box));
      return labelOf(box) === sought;
    };
    // A field may lie unseen over boxes that show what is typed into it.
    return this.paint.findLast(box => box.props.testID === sought || (box.opacity > 0.01 && fits(box)));
  }

  async waitFor(sought: Sought): Promise<Box> {
    for (let waited = 0; waited < LONGEST_WAIT_MS; waited += await this.engine.live(STEP_MS)) {
      const box = this.find(sought);
      if (box) return box;
    }
    const seen = this.texts({isSeen: true}).join(' | ');
    throw new Error([`Not seen: ${sought}`, `On the phone: ${seen}`, ...this.errors].join('\n'));
  }

  /** Scrolls there first. Whatever lies on top of the view takes the touch. */
  async press(sought: Sought): Promise<void> {
    await this.waitFor(sought);
    for (let looked = 0; looked < LOOK_MS;) looked += await this.engine.live(STEP_MS);
    const {node} = await this.waitFor(sought);
    const {scrolling, fields, touch, scene, clock} = this.engine;
    const placeOf = async () => scene.boxOf(node.tag) ?? (await this.waitFor(sought));
    const {top} = this.device.insets;
    scrolling.bringIn(await placeOf(), {top, bottom: fields.bottom});
    await this.engine.live(STEP_MS);
    const {y: place, height: size} = await placeOf();
    if (place + size / 2 > fields.bottom) {
      fields.blur();
      await this.rest();
    }
    const {x, y, width, height} = await placeOf();
    await touch.tap(x + width / 2, y + height / 2, ms => clock.pass(ms));
  }

  /** Writes into a field, in place of what stands there. */
  async type(sought: Sought, text: string): Promise<void> {
    const {node} = await this.waitFor(sought);
    const {fields} = this.engine;
    const nextMoment = async () => void (await this.engine.live(STEP_MS));
    fields.focus(node.tag);
    await fields.clear(nextMoment);
    await fields.write(text, nextMoment);
  }

  /** The hardware button; on an iPhone, which has none, the swipe from the left edge. */
  async back(): Promise<void> {
    this.engine.back();
    await this.rest();
  }

  /** Until all requests are answered and nothing moves any more. */
  async rest(): Promise<void> {
    const {engine} = this;
    let quiet = 0;
    for (let waited = 0; quiet < QUIET_MS && waited < LONGEST_REST_MS;) {
      const before = engine.changes;
      const passed = await engine.live(STEP_MS);
      waited += passed;
      quiet = engine.changes === before && !engine.isWaiting ? quiet + passed : 0;
    }
  }

  /** The system has ended the app behind another one, whose link starts it anew. */
  async startAnew(link: string): Promise<void> {
    this.engine = this.engine.startAnew(this.options, link);
    await this.rest();
  }

  end(): void {
    this.engine.end();
  }
}
