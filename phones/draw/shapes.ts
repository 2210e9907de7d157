// What a view draws of its own: its shadow, its ground and its border, all with round corners.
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
const SIDES = ['Top', 'Right', 'Bottom', 'Left'] as const;

function radiiOf(props: Props, {width, height}: Rect): number[] {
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
function roundedRect(context: SKRSContext2D, rect: Rect, radii: number[], growth = [0, 0, 0, 0]): void {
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

interface Shadow {
  offsetX: number;
  offsetY: number;
  blurRadius?: number;
  spreadDistance?: number;
  color?: unknown;
  inset?: boolean;
}

function shadowsOf(props: Props, isAndroid: boolean): Shadow[] {
  if (Array.isArray(props.boxShadow)) return (props.boxShadow as Shadow[]).filter(shadow => !shadow.inset);
  if (isAndroid) {
    const {elevation, backgroundColor} = props;
    // Without a ground the system knows no outline that could throw one.
    return elevation && backgroundColor
      ? [{offsetX: 0, offsetY: elevation / 2, blurRadius: elevation * 2, color: 'rgba(0, 0, 0, 0.25)'}]
      : [];
  }
  if (!props.shadowOpacity) return [];
  const {width = 0, height = -3} = props.shadowOffset ?? {};
  const colour = (colourOf(props.shadowColor) ?? 'rgb(0, 0, 0)').match(/[\d.]+/g) ?? [];
  return [
    {
      offsetX: width,
      offsetY: height,
      blurRadius: 2 * (props.shadowRadius ?? 3),
      color: `rgba(${colour.slice(0, 3).join()}, ${props.shadowOpacity})`,
    },
  ];
}

/** Only around the view: one that lets the ground shine through has no shadow inside. */
function drawShadow(context: SKRSContext2D, box: Box, shadow: Shadow): void {
  const radii = radiiOf(box.props, box);
  const {offsetX, offsetY, blurRadius = 0, spreadDistance = 0} = shadow;
  const {a, b} = context.getTransform();
  const scale = Math.hypot(a, b);
  const away = 10_000;
  context.save();
  context.beginPath();
  context.rect(box.x - away / 2, box.y - away / 2, away, away);
  roundedRect(context, box, radii);
  context.clip('evenodd');
  // The shape itself stands far to the left. Offsets and blur count in pixels, whatever the scale is.
  context.shadowColor = colourOf(shadow.color) ?? '#000';
  context.shadowBlur = blurRadius * scale;
  context.shadowOffsetX = (offsetX + away) * scale;
  context.shadowOffsetY = offsetY * scale;
  context.fillStyle = '#000';
  context.beginPath();
  const spread = SIDES.map(() => spreadDistance);
  roundedRect(context, {...box, x: box.x - away}, radii, spread);
  context.fill();
  context.restore();
}

function drawBorder(context: SKRSContext2D, box: Box): void {
  const {props} = box;
  const widths = SIDES.map(side => Number(props[`border${side}Width`] ?? props.borderWidth ?? 0));
  if (!widths.some(Boolean)) return;
  const colours = SIDES.map(side => colourOf(props[`border${side}Color`] ?? props.borderColor) ?? '#000');
  const radii = radiiOf(props, box);
  const {x, y, width, height} = box;

  if (props.borderStyle === 'dashed' || props.borderStyle === 'dotted') {
    const line = widths[0]!;
    context.setLineDash(props.borderStyle === 'dotted' ? [line, line] : [3 * line, 3 * line]);
    context.lineWidth = line;
    context.strokeStyle = colours[0]!;
    context.beginPath();
    roundedRect(
      context,
      box,
      radii,
      widths.map(each => -each / 2),
    );
    context.stroke();
    context.setLineDash([]);
    return;
  }

  const drawRing = (colour: string) => {
    context.fillStyle = colour;
    context.beginPath();
    roundedRect(context, box, radii);
    roundedRect(
      context,
      box,
      radii,
      widths.map(each => -each),
    );
    context.fill('evenodd');
  };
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
    context.lineTo(...outer[(i + 1) % 4]!);
    context.lineTo(x + width / 2, y + height / 2);
    context.clip();
    drawRing(colours[i]!);
    context.restore();
  });
}

export function drawShape(context: SKRSContext2D, box: Box, isAndroid: boolean): void {
  for (const shadow of shadowsOf(box.props, isAndroid)) drawShadow(context, box, shadow);
  const ground = colourOf(box.props.backgroundColor);
  if (ground) {
    context.fillStyle = ground;
    context.beginPath();
    roundedRect(context, box, radiiOf(box.props, box));
    context.fill();
  }
  drawBorder(context, box);
}
