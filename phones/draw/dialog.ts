// The system's question to people, over everything that the app draws.
import type {SKRSContext2D} from '@napi-rs/canvas';
import {heightOf} from '../layout/letters';
import {linesOf} from '../layout/lines';
import type {Device} from '../types';
import {drawLines, systemLetters} from './text';

const WIDTH = 310;
const MARGIN = 22;
const GAP = 12;

export function drawDialog(context: SKRSContext2D, {dialogs, window}: Device): void {
  // Of several open dialogs, the one opened last in the list is drawn.
  const dialog = dialogs.at(-1);
  if (!dialog) return;
  // What the margins leave for text: 310 - 2 * 22 = 266.
  const room = WIDTH - 2 * MARGIN;
  const texts = [
    {text: dialog.title, letters: systemLetters(18, '500')},
    {text: dialog.message ?? '', letters: systemLetters(15, '400', '#46464f')},
    {text: dialog.buttons.join('      '), letters: systemLetters(15, '500', '#1c6ee1'), align: 'right'},
  ].filter(({text}) => text);
  // `align` is kept apart from the run, since breaking into lines needs just the text and its
  // letters; `drawLines` gets it later.
  const parts = texts.map(({align, ...run}) => {
    const lines = linesOf([run], room);
    return {lines, align, height: lines.length * heightOf(run.letters)};
  });
  // Each part adds a gap below itself, but the last needs none, so the sum begins one gap short.
  // Parts of 20 and 40 give 32 + 32 + 52 = 116, which is two margins, both parts and one gap.
  const height = parts.reduce((sum, part) => sum + part.height + GAP, 2 * MARGIN - GAP);
  const x = (window.width - WIDTH) / 2;
  let y = (window.height - height) / 2;
  context.fillStyle = 'rgba(0, 0, 0, 0.4)';
  // Dims the whole window first, so that the card drawn next stays bright.
  context.fillRect(0, 0, window.width, window.height);
  context.fillStyle = '#fff';
  context.beginPath();
  context.roundRect(x, y, WIDTH, height, 16);
  context.fill();
  y += MARGIN;
  for (const {lines, align, height: partHeight} of parts) {
    drawLines(context, lines, {x: x + MARGIN, y, width: room, align});
    y += partHeight + GAP;
  }
}
