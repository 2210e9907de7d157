// The upper half of a circle, cut into equal segments. Angles are in degrees, clockwise from 12 o'clock.

export interface ArcProperties {
  /** Narrower places have no room for a message. */
  minWidth: number;
  maxWidth: number;
  markerLength: number;
  arcStrokeWidth: number;
  markerStrokeWidth: number;
}

interface Circle {
  centre: number;
  radius: number;
}

export function halfCircle(width: number, {maxWidth, arcStrokeWidth}: ArcProperties) {
  const diameter = Math.min(width + 2 * arcStrokeWidth, maxWidth);
  return {diameter, centre: diameter / 2, radius: (diameter - 2 * arcStrokeWidth) / 2};
}

const LEFT = 270;

/** Where a segment starts and ends, less the room that round line ends take. */
export function segmentOf(index: number, count: number, radius: number, strokeWidth: number) {
  const span = 180 / count;
  const length = (2 * Math.PI * radius * span) / 360;
  const gap = length > 0 ? (span * strokeWidth) / (2 * length) : 0;
  return {start: LEFT + index * span + gap, end: LEFT + (index + 1) * span - gap};
}

function pointAt(angle: number, {centre, radius}: Circle): string {
  const turn = ((angle - 90) * Math.PI) / 180;
  return `${centre + radius * Math.cos(turn)} ${centre + radius * Math.sin(turn)}`;
}

export const arcPath = (start: number, end: number, circle: Circle): string =>
  `M${pointAt(end, circle)}A${circle.radius} ${circle.radius} 0 0 0 ${pointAt(start, circle)}`;

/** A line across the circle between a segment and the next one. */
export const markerPath = (
  index: number,
  count: number,
  {centre, radius}: Circle,
  markerLength: number,
): string => {
  const angle = LEFT + ((index + 1) * 180) / count;
  const end = (reach: number) => pointAt(angle, {centre, radius: radius + reach});
  return `M${end(-markerLength)}L${end(markerLength)}`;
};
