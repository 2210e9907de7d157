// Colours and round corners, as all views have them.
import type {SKRSContext2D} from '@napi-rs/canvas';
import type {Box, Props, Rect} from '../types';

/** As views get colours: a number (alpha, red, green, blue), or a text. */
export function colourOf(value: unknown): string | undefined {
  if (typeof value === 'string') return value;
  if (typeof value !== 'number') return undefined;
  const bytes = value >>> 0;
  const [alpha, red, green, blue] = [24, 16, 8, 0].map(shift => (bytes >>> shift) & 255);
  return `rgba(${red}, ${green}, ${blue}, ${alpha! / 255})`;
}

const CORNERS = ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'];
/** In the order in which corners and sides follow one another in lists. */
export const SIDES = ['Top', 'Right', 'Bottom', 'Left'] as const;

export function radiiOf(props: Props, {width, height}: Rect): number[] {
  return CORNERS.map(corner => {
    const radius: unknown =
      props[`border${corner}Radius`] ??
      props[`border${corner.replace('Left', 'Start').replace('Right', 'End')}Radius`] ??
      props.borderRadius;
    if (typeof radius === 'string') return (parseFloat(radius) / 100) * Math.min(width, height);
    return Number(radius ?? 0);
  });
}

export const isRound = (props: Props) =>
  Object.keys(props).some(name => /^border.*Radius$/.test(name) && props[name]);

/** Whether what is larger than the view ends at its edge. */
export const cutsOff = ({props, node}: Box) =>
  (props.overflow ?? 'visible') !== 'visible' || /TextInput/.test(node.viewName);

/** Grown by some points on each side, or shrunk, with its corners. */
export function roundedRect(
  context: SKRSContext2D,
  rect: Rect,
  radii: number[],
  growth = [0, 0, 0, 0],
): void {
  const [top, right, bottom, left] = growth as [number, number, number, number];
  const corners = radii.map((radius, i) => (radius ? Math.max(0, radius + growth[i]!) : 0));
  const {x, y, width, height} = rect;
  context.roundRect(
    x - left,
    y - top,
    Math.max(0, width + left + right),
    Math.max(0, height + top + bottom),
    corners,
  );
}

export function clipTo(context: SKRSContext2D, box: Box): void {
  context.beginPath();
  roundedRect(context, box, radiiOf(box.props, box));
  context.clip();
}
