// Fields and the keyboard. What stands in a field is the phone's own; the app is told, and may answer.
import type {Device, TreeNode} from '../types';
import type {Scene} from './scene';
import type {Tree} from './tree';

/**
 * Both `bottom` and the keyboard events take the height from here, so the app hears of the same
 * edge that scrolling reckons with. An Android window 800 high ends at 500 while the keyboard is
 * up.
 */
const KEYBOARD_HEIGHT = {android: 300, ios: 336};

export const isField = ({viewName}: TreeNode): boolean => /TextInput/.test(viewName);

/** Its page may have fields of its own. */
export const isWebView = ({viewName}: TreeNode): boolean => viewName === 'RNCWebView';

export class Fields {
  /**
   * The tag of a field or a web view. The keyboard counts as up exactly while this is set.
   */
  private focused?: number;
  /**
   * Counts what has been put into all fields together. It goes out as `eventCount`, and the app's
   * answers are measured against it.
   */
  private edits = 0;
  private seen = new Set<number>();

  constructor(
    private readonly device: Device,
    private readonly tree: Tree,
    private readonly scene: Scene,
  ) {}

  /** Fields come and go with the app's pages. */
  follow(views: readonly TreeNode[]): void {
    const fields = views.filter(view => isField(view) || isWebView(view));
    const earlier = this.seen;
    this.seen = new Set(fields.map(({tag}) => tag));
    // A view that has gone takes the focus along without `topEndEditing` or `topBlur`; just the
    // keyboard is told.
    if (this.focused !== undefined && !this.seen.has(this.focused)) {
      this.focused = undefined;
      this.tellKeyboard(false);
    }
    // `autoFocus` works once, when the tag is first seen; otherwise a field that had been left
    // would take the focus back at the next call.
    const eager = fields.find(({tag, props}) => props.autoFocus && !earlier.has(tag));
    if (eager) this.focus(eager.tag);
  }

  /** Where the keyboard begins, or the window's end. */
  get bottom(): number {
    const {window, platform} = this.device;
    return window.height - (this.focused === undefined ? 0 : KEYBOARD_HEIGHT[platform]);
  }

  focus(tag: number): void {
    if (this.focused === tag || this.tree.find(tag)?.props.editable === false) return;
    const wasUp = this.focused !== undefined;
    // The keyboard stays up between two fields: the old one hears `topEndEditing` and `topBlur`,
    // then the new one `topFocus`, with no hiding or showing.
    if (wasUp) this.leave();
    this.focused = tag;
    if (!wasUp) this.tellKeyboard(true);
    this.tree.tell(tag, 'topFocus', {text: this.textOf(tag)});
  }

  blur(): void {
    if (this.focused === undefined) return;
    this.leave();
    this.tellKeyboard(false);
  }

  get isTyping(): boolean {
    return this.focused !== undefined;
  }

  get focusedField(): TreeNode | undefined {
    return this.focused === undefined ? undefined : this.tree.find(this.focused);
  }

  /** After each letter the app may put something else into the field, or go on to the next one. */
  async write(text: string, rest: () => Promise<void>): Promise<void> {
    for (const letter of text) {
      // Asked anew for each letter, as the app may have moved the focus during `rest`. With "12"
      // and two one-digit fields, the 2 can land in the second.
      const tag = this.focused;
      const node = tag === undefined ? undefined : this.tree.find(tag);
      if (tag === undefined || !node) throw new Error(`No field is ready for "${letter}" of "${text}".`);
      const {maxLength = Infinity} = this.tree.propsOf(node);
      const written = this.textOf(tag) + letter;
      // A letter too many is dropped without any event: "12345" with a `maxLength` of 4 leaves
      // "1234".
      if (written.length <= maxLength) this.put(tag, written, letter);
      await rest();
    }
  }

  async clear(rest: () => Promise<void>): Promise<void> {
    if (this.focused !== undefined && this.textOf(this.focused)) this.put(this.focused, '', 'Backspace');
    await rest();
  }

  submit(): void {
    const tag = this.focused;
    if (tag === undefined) return;
    const {submitBehavior, blurOnSubmit = true} = this.tree.find(tag)?.props ?? {};
    this.tree.tell(tag, 'topSubmitEditing', {text: this.textOf(tag)});
    // `submitBehavior` wins over `blurOnSubmit` when it is given, so "submit" keeps the focus even
    // where `blurOnSubmit` is true.
    if (submitBehavior ? submitBehavior === 'blurAndSubmit' : blurOnSubmit) this.blur();
  }

  /** What the app asks of a field. */
  command(tag: number, name: string, values: unknown[]): void {
    if (name === 'focus') this.focus(tag);
    if (name === 'blur' && this.focused === tag) this.blur();
    // An answer to what has been typed over since is late.
    const [edit, text] = values as [number, string | null];
    // After two edits an answer to edit 1 is dropped and one to edit 2 is shown. It goes through
    // `show` and not `put`, so the app's own text isn't reported back to it as typing.
    if (name === 'setTextAndSelection' && typeof text === 'string' && edit >= this.edits)
      this.show(tag, text);
  }

  private textOf(tag: number): string {
    // A typed empty string counts, so a cleared field doesn't fall back to the text in its props.
    return this.scene.typed.get(tag) ?? this.tree.find(tag)?.props.text ?? '';
  }

  private show(tag: number, text: string): void {
    this.scene.typed.set(tag, text);
    this.scene.changed();
  }

  private put(tag: number, text: string, key: string): void {
    this.show(tag, text);
    // Raised before `topChange` goes out, so that an answer given at once carries a count that
    // still holds.
    this.edits++;
    this.tree.tell(tag, 'topKeyPress', {key});
    this.tree.tell(tag, 'topChange', {text, eventCount: this.edits});
    const end = text.length;
    this.tree.tell(tag, 'topSelectionChange', {selection: {start: end, end}});
  }

  private leave(): void {
    const tag = this.focused!;
    // Cleared before the events, so that a `blur` command sent in answer finds nothing left to do.
    // Callers see to it that something has the focus, and tell the keyboard themselves.
    this.focused = undefined;
    const node = this.tree.find(tag);
    if (node && isField(node)) this.tree.tell(tag, 'topEndEditing', {text: this.textOf(tag)});
    this.tree.tell(tag, 'topBlur', {});
  }

  private tellKeyboard(isUp: boolean): void {
    const {window, platform} = this.device;
    const height = isUp ? KEYBOARD_HEIGHT[platform] : 0;
    // In a window 800 high, Android's keyboard gives `screenY` 500 and `height` 300 when it shows,
    // 800 and 0 when it hides.
    const endCoordinates = {screenX: 0, screenY: window.height - height, width: window.width, height};
    const values = {duration: platform === 'ios' ? 250 : 0, easing: 'keyboard', endCoordinates};
    const name = isUp ? 'Show' : 'Hide';
    if (platform === 'ios') {
      this.device.emit(`keyboardWill${name}`, values);
      this.device.emit('keyboardWillChangeFrame', values);
    }
    this.device.emit(`keyboardDid${name}`, values);
  }
}
