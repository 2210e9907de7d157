// What the app only gives the room for.
import {LottieAnimation, type SKRSContext2D} from '@napi-rs/canvas';
import type {Box} from '../types';
import {systemFont} from './text';

/** A camera, a web page, a video. */
export function drawForeign(context: SKRSContext2D, {x, y, width, height, node, props}: Box): void {
  context.save();
  context.beginPath();
  context.rect(x, y, width, height);
  context.clip();
  context.fillStyle = '#dde8f2';
  context.fillRect(x, y, width, height);
  context.strokeStyle = '#c6d6e6';
  context.lineWidth = 6;
  context.beginPath();
  for (let at = -height; at < width; at += 20) {
    context.moveTo(x + at, y + height);
    context.lineTo(x + at + height, y);
  }
  context.stroke();
  context.fillStyle = '#456';
  context.font = systemFont(11);
  context.textBaseline = 'top';
  context.fillText(node.viewName, x + 8, y + 8);
  context.fillText(String(props.newSource?.uri ?? props.source?.uri ?? ''), x + 8, y + 24);
  context.restore();
}

/** In its middle, an animation has said what it has to say. */
export function drawAnimation(context: SKRSContext2D, {x, y, width, height, props}: Box): void {
  if (!props.sourceJson) return;
  const animation = LottieAnimation.loadFromData(props.sourceJson);
  animation.seek(0.5);
  // The player counts in the canvas's own points, whatever the context is scaled to.
  const {a: zoom, e: left, f: top} = context.getTransform();
  const scale = zoom * Math.min(width / animation.width, height / animation.height);
  const size = {width: animation.width * scale, height: animation.height * scale};
  animation.render(context, {
    x: left + zoom * x + (zoom * width - size.width) / 2,
    y: top + zoom * y + (zoom * height - size.height) / 2,
    ...size,
  });
}
