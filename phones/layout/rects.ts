import type {Rect} from '../types';

/** What two have in common: without width or height if they only touch, or not even that. */
export function crossing(a: Rect, b: Rect): Rect {
  const x = Math.max(a.x, b.x);
  const y = Math.max(a.y, b.y);
  const width = Math.min(a.x + a.width, b.x + b.width) - x;
  const height = Math.min(a.y + a.height, b.y + b.height) - y;
  return {x, y, width: Math.max(0, width), height: Math.max(0, height)};
}

export interface Spot {
  x: number;
  y: number;
}

export const middleOf = ({x, y, width, height}: Rect): Spot => ({x: x + width / 2, y: y + height / 2});

export const holds = (rect: Rect, {x, y}: Spot): boolean =>
  x >= rect.x && x < rect.x + rect.width && y >= rect.y && y < rect.y + rect.height;

type Length = number | string;
type Move = Partial<{translateX: Length; translateY: Length; translate: [Length, Length?]}>;

/** How far a style's `transform` moves a view. Turns and scales are left to whoever draws it. */
export function movedBy(transform: unknown, {width, height}: {width: number; height: number}) {
  const moved = {x: 0, y: 0};
  if (!Array.isArray(transform)) return moved;
  const inPoints = (length: Length = 0, whole: number) =>
    typeof length === 'string' ? (parseFloat(length) / 100) * whole : length;
  for (const {translateX, translateY, translate} of transform as Move[]) {
    moved.x += inPoints(translateX ?? translate?.[0], width);
    moved.y += inPoints(translateY ?? translate?.[1], height);
  }
  return moved;
}
