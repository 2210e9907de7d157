import type {SKRSContext2D} from '@napi-rs/canvas';
import type {Box, Props} from '../types';
import {colourOf, radiiOf, roundedRect, SIDES} from './shapes';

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

export function drawShadows(context: SKRSContext2D, box: Box, isAndroid: boolean): void {
  for (const shadow of shadowsOf(box.props, isAndroid)) drawShadow(context, box, shadow);
}
