/*
 * Draws a view's border just inside its edge. The four widths and colours are read in the order of
 * `SIDES`, a side's own value going before the common one, and a border without any width ends the
 * work at once. A dashed or dotted border is one stroked line; any other is a filled ring, drawn
 * whole for one colour and side by side for several.
 */
import type {SKRSContext2D} from '@napi-rs/canvas';
import type {Box} from '../types';
import {colourOf, radiiOf, roundedRect, SIDES} from './shapes';

export function drawBorder(context: SKRSContext2D, box: Box): void {
  const {props} = box;
  const widths = SIDES.map(side => Number(props[`border${side}Width`] ?? props.borderWidth ?? 0));
  if (!widths.some(Boolean)) return;
  const colours = SIDES.map(side => colourOf(props[`border${side}Color`] ?? props.borderColor) ?? '#000');
  const radii = radiiOf(props, box);
  const {x, y, width, height} = box;

  if (['dashed', 'dotted'].includes(props.borderStyle)) {
    const line = widths[0]!;
    const gap = props.borderStyle === 'dotted' ? line : 3 * line;
    // A stroke spreads to both sides of its path, so the path lies half a width inside: for a
    // width of 4 it is shrunk by 2.
    const middle = widths.map(width => -width / 2);
    context.setLineDash([gap, gap]);
    context.lineWidth = line;
    context.strokeStyle = colours[0]!;
    context.beginPath();
    roundedRect(context, box, radii, middle);
    context.stroke();
    return context.setLineDash([]);
  }

  const inside = widths.map(width => -width);
  const drawRing = (colour: string) => {
    context.fillStyle = colour;
    context.beginPath();
    roundedRect(context, box, radii);
    // The second outline is a hole, as `evenodd` leaves out what lies within both. A corner of 10
    // with a width of 2 gets 8 on the inside.
    roundedRect(context, box, radii, inside);
    context.fill('evenodd');
  };
  // Sides without width don't count, so a lone bottom line takes the short way, too: its ring has
  // thickness only there.
  const drawn = colours.filter((_, i) => widths[i]);
  if (new Set(drawn).size === 1) return drawRing(drawn[0]!);

  // Each side has its part of the ring, up to the middle.
  const outer = [
    [x, y],
    [x + width, y],
    [x + width, y + height],
    [x, y + height],
  ] as const;
  SIDES.forEach((_, i) => {
    if (!widths[i]) return;
    context.save();
    context.beginPath();
    context.moveTo(...outer[i]!);
    // Side `i` runs from corner `i` to the next; `% 4` brings the left side back to the first
    // corner.
    context.lineTo(...outer[(i + 1) % 4]!);
    context.lineTo(x + width / 2, y + height / 2);
    context.clip();
    drawRing(colours[i]!);
    context.restore();
  });
}
