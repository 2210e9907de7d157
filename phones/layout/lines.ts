// Breaks a text into lines as phones do.
import type {Letters, Line, Props, Run} from '../types';
import {heightOf, widthOf} from './letters';

// What stays together: blanks; a Chinese character with the marks around it; a word, up to a hyphen or slash.
const CHINESE = '\\u2E80-\\u9FFF\\uF900-\\uFAFF\\uFF00-\\uFFEF';
const TOKENS = new RegExp(
  `[^\\S\\u00A0]+|[（「『《“]*[${CHINESE}][，。、！？：；）」』》”％]*|(?:[^\\s${CHINESE}]|\\u00A0)+?(?:[-–/](?=\\p{L}{2})|(?=[^\\S\\u00A0]|[${CHINESE}]|$))`,
  'gu',
);
const letterwise = new Intl.Segmenter();
/** Sums of fractions may miss the room that was measured for them. */
const TOLERANCE = 0.5;

/** `width` is the room for the text: without it, only the text's own line ends count. */
export function linesOf(runs: Run[], width = Infinity, {numberOfLines}: Props = {}): Line[] {
  const paper = new Paper(width + TOLERANCE, runs[0]?.letters);
  for (const {text, letters, view} of runs) {
    if (view) paper.putView(view.props, letters);
    text.split('\n').forEach((paragraph, i) => {
      if (i) paper.endLine();
      for (const [token] of paragraph.matchAll(TOKENS)) paper.put(token, letters);
    });
  }
  paper.endLine();
  const lines = paper.lines;
  if (numberOfLines && lines.length > numberOfLines) {
    lines.length = numberOfLines;
    lines.at(-1)!.isCut = true;
  }
  return lines;
}

class Paper {
  lines: Line[] = [];
  private line = emptyLine();

  constructor(
    private width: number,
    private first?: Letters,
  ) {}

  endLine() {
    if (!this.line.height && this.first) this.line.height = heightOf(this.first);
    this.lines.push(this.line);
    this.line = emptyLine();
  }

  put(token: string, letters: Letters) {
    const width = widthOf(token, letters);
    const isBlank = !token.trim();
    if (isBlank || this.line.width + width <= this.width) return this.add(token, letters, width);
    if (this.line.width) this.endLine();
    if (width <= this.width) return this.add(token, letters, width);
    this.breakWord(token, letters);
  }

  /** Those among the letters have a size of their own. */
  putView({width = 0, height = 0}: Props, letters: Letters) {
    if (this.line.width && this.line.width + width > this.width) this.endLine();
    this.add('', letters, width);
    this.line.height = Math.max(this.line.height, height);
  }

  private breakWord(word: string, letters: Letters) {
    let part = '';
    for (const {segment} of letterwise.segment(word)) {
      if (part && widthOf(part + segment, letters) > this.width) {
        this.add(part, letters, widthOf(part, letters));
        this.line.isBroken = true;
        this.endLine();
        part = '';
      }
      part += segment;
    }
    this.add(part, letters, widthOf(part, letters));
  }

  private add(text: string, letters: Letters, width: number) {
    const {line} = this;
    line.pieces.push({text, letters, x: line.width, width});
    line.text += text;
    line.width += width;
    line.height = Math.max(line.height, heightOf(letters));
  }
}

const emptyLine = (): Line => ({pieces: [], text: '', width: 0, height: 0});

export function sizeOfLines(lines: Line[]): {width: number; height: number} {
  const widths = lines.map(({pieces, width}) => {
    // Blanks at the end need no room.
    const last = pieces.at(-1);
    return last?.text && !last.text.trim() ? width - last.width : width;
  });
  return {
    width: Math.ceil(Math.max(0, ...widths)),
    height: Math.ceil(lines.reduce((sum, {height}) => sum + height, 0)),
  };
}

/** With `adjustsFontSizeToFit`, a text that would lose its end or break a word is written smaller. */
export function fitted(runs: Run[], width: number, props: Props): Run[] {
  if (!props.adjustsFontSizeToFit || width === Infinity) return runs;
  const smallest = props.minimumFontScale || 0.3;
  for (let scale = 1; scale > smallest; scale -= 0.05) {
    const smaller = scale === 1 ? runs : runs.map(run => ({...run, letters: scaled(run.letters, scale)}));
    if (!linesOf(smaller, width, props).some(({isCut, isBroken}) => isCut ?? isBroken)) return smaller;
  }
  return runs.map(run => ({...run, letters: scaled(run.letters, smallest)}));
}

const scaled = (letters: Letters, scale: number): Letters => ({...letters, size: letters.size * scale});
