// Writes the lines of a text or a field, with the letters that the layout has measured them in.
import type {SKRSContext2D} from '@napi-rs/canvas';
import {fontOf} from '../layout/letters';
import {linesOf} from '../layout/lines';
import type {Box, Letters, Line, Run} from '../types';
import {colourOf} from './shapes';

type Piece = Line['pieces'][number];

/** What isn't written by the app. */
export const systemLetters = (size: number, weight = '400', color = '#1b1b1f'): Letters => ({
  size,
  weight,
  color,
  family: 'Roboto',
  isItalic: false,
  letterSpacing: 0,
});
export const systemFont = (size: number, weight?: string): string => fontOf(systemLetters(size, weight));

function prepare(context: SKRSContext2D, letters: Letters): void {
  context.font = fontOf(letters);
  context.letterSpacing = `${letters.letterSpacing}px`;
  context.fillStyle = colourOf(letters.color) ?? '#000';
}

/** Letters of all sizes in a line stand on one ground; each has half of the spare height above itself. */
function baselineOf(context: SKRSContext2D, {pieces}: Line): number {
  const heights = pieces.map(({letters}) => {
    prepare(context, letters);
    const {fontBoundingBoxAscent: above, fontBoundingBoxDescent: below} = context.measureText('x');
    return above + ((letters.lineHeight ?? above + below) - above - below) / 2;
  });
  return Math.max(0, ...heights);
}

function drawPiece(context: SKRSContext2D, {text, letters, width}: Piece, x: number, baseline: number): void {
  const {size, background, decoration = 'none'} = letters;
  const ground = colourOf(background);
  if (ground) {
    context.fillStyle = ground;
    context.fillRect(x, baseline - size, width, size * 1.25);
  }
  prepare(context, letters);
  context.fillText(text, x, baseline);
  const thickness = Math.max(1, size / 16);
  if (decoration.includes('underline')) context.fillRect(x, baseline + size / 10, width, thickness);
  if (decoration.includes('line-through')) context.fillRect(x, baseline - size * 0.3, width, thickness);
}

/** A line that had to leave something out ends in dots, for which its last letters make room. */
function withDots(context: SKRSContext2D, {pieces}: Line, room: number): Piece[] {
  const shown = [...pieces];
  let last = shown.pop();
  while (last) {
    prepare(context, last.letters);
    for (let text = last.text; text.trim(); text = text.slice(0, -1)) {
      const {width} = context.measureText(`${text.trimEnd()}…`);
      if (last.x + width <= room) return [...shown, {...last, text: `${text.trimEnd()}…`, width}];
    }
    last = shown.pop();
  }
  return pieces;
}

interface Place {
  x: number;
  y: number;
  /** What the lines are aligned in, and shortened to. */
  width: number;
  align?: string;
}

export function drawLines(context: SKRSContext2D, lines: Line[], {x, y, width, align = 'left'}: Place): void {
  context.textBaseline = 'alphabetic';
  let top = y;
  for (const line of lines) {
    const pieces = line.isCut ? withDots(context, line, width) : line.pieces;
    const last = pieces.findLast(({text}) => text.trim());
    const spare = width - (last ? last.x + last.width : 0);
    const start = x + ({center: spare / 2, right: spare}[align] ?? 0);
    const baseline = top + baselineOf(context, line);
    for (const piece of pieces) drawPiece(context, piece, start + piece.x, baseline);
    top += line.height;
  }
  context.letterSpacing = '0px';
}

/** A field hides secrets, and shows in grey what belongs there until somebody writes. */
function shownIn({props}: Box, runs: Run[]): Run[] {
  const isHint = !props.text && props.placeholder && runs[0]?.text === props.placeholder;
  const color = props.placeholderTextColor ?? '#8a8a8f';
  if (isHint) return runs.map(run => ({...run, letters: {...run.letters, color}}));
  return props.secureTextEntry ? runs.map(run => ({...run, text: run.text.replace(/\S/g, '•')})) : runs;
}

export function drawText(context: SKRSContext2D, box: Box, written: Run[]): void {
  const {props, padding} = box;
  const runs = shownIn(box, written);
  const width = box.width - padding.left - padding.right;
  const isOneLine = /TextInput/.test(box.node.viewName) && !props.multiline;
  const lines = linesOf(runs, isOneLine ? Infinity : width, props);
  const height = lines.reduce((sum, line) => sum + line.height, 0);
  const spare = box.height - padding.top - padding.bottom - height;
  const lowering: Record<string, number> = {center: spare / 2, bottom: spare};
  const y = box.y + padding.top + (lowering[isOneLine ? 'center' : props.textAlignVertical] ?? 0);
  drawLines(context, lines, {x: box.x + padding.left, y, width, align: props.textAlign});
}
