// A picture of what the phone shows, drawn from its boxes alone.
import {createCanvas, LottieAnimation, type Image, type SKRSContext2D} from '@napi-rs/canvas';
import type {Box, Device} from '../types';
import {drawDialog} from './dialog';
import {framesOf} from './frames';
import {drawPicture, pictureOf} from './pictures';
import {clipTo, cutsOff, drawShape} from './shapes';
import {drawSvg} from './svg';
import {drawSystemBars} from './systemBars';
import {drawText} from './text';

export interface DrawnPhone {
  device: Device;
  /** From the lowest to the highest. */
  paint: Box[];
  /** The folder with the bundle's pictures. */
  assets: string;
}

/** Room around a view for its shadow. */
const SHADOW = 40;

function isSeen(box: Box, {window}: Device): boolean {
  const left = Math.max(box.x - SHADOW, box.clip.x, 0);
  const top = Math.max(box.y - SHADOW, box.clip.y, 0);
  const right = Math.min(box.x + box.width + SHADOW, box.clip.x + box.clip.width, window.width);
  const bottom = Math.min(box.y + box.height + SHADOW, box.clip.y + box.clip.height, window.height);
  return box.opacity > 0.005 && right > left && bottom > top;
}

const isSvg = ({node}: Box) => /^RNSVGSvgView/.test(node.viewName);
const isPartOfSvg = ({node}: Box) => /^RNSVG/.test(node.viewName) && !/SvgView/.test(node.viewName);

/** What a box shows besides its shape and its text. Undefined until the phone would have it, too. */
function contentOf(box: Box, phone: DrawnPhone, scale: number): Promise<Image | undefined> | undefined {
  if (isSvg(box)) return drawSvg(box.node, box, scale);
  if (box.node.viewName !== 'RCTImageView') return undefined;
  return pictureOf(box.props, {assets: phone.assets, files: phone.device.files});
}

/** Where the phone shows something that isn't the app's: a camera, a web page, a video. */
function drawForeign(context: SKRSContext2D, {x, y, width, height, node, props}: Box): void {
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
  context.font = '11px Roboto';
  context.textBaseline = 'top';
  context.fillText(node.viewName, x + 8, y + 8);
  context.fillText(String(props.newSource?.uri ?? props.source?.uri ?? ''), x + 8, y + 24);
  context.restore();
}

/** In its middle, an animation has said what it has to say. */
function drawAnimation(context: SKRSContext2D, {x, y, width, height, props}: Box): void {
  if (!props.sourceJson) return;
  const animation = LottieAnimation.loadFromData(props.sourceJson);
  animation.seek(0.5);
  const scale = Math.min(width / animation.width, height / animation.height);
  const size = {width: animation.width * scale, height: animation.height * scale};
  animation.render(context, {x: x + (width - size.width) / 2, y: y + (height - size.height) / 2, ...size});
}

function drawContent(context: SKRSContext2D, box: Box, content: Image | undefined): void {
  const {node, props, runs} = box;
  if (content && isSvg(box)) context.drawImage(content, box.x, box.y, box.width, box.height);
  else if (content) drawPicture(context, content, box, props);
  if (/Lottie/.test(node.viewName)) drawAnimation(context, box);
  else if (/WebView|Camera|Video/.test(node.viewName)) drawForeign(context, box);
  if (runs) drawText(context, box, runs);
}

export async function drawPhone(phone: DrawnPhone, {scale = 2} = {}): Promise<Buffer> {
  const {device} = phone;
  const {window, platform} = device;
  const boxes = phone.paint.filter(box => isSeen(box, device) && !isPartOfSvg(box));
  const contents = await Promise.all(boxes.map(box => contentOf(box, phone, scale)));

  const canvas = createCanvas(window.width * scale, window.height * scale);
  const context = canvas.getContext('2d');
  context.scale(scale, scale);
  context.fillStyle = '#fff';
  context.fillRect(0, 0, window.width, window.height);
  const around = framesOf(phone.paint);
  boxes.forEach((box, i) => {
    context.save();
    context.beginPath();
    context.rect(box.clip.x, box.clip.y, box.clip.width, box.clip.height);
    context.clip();
    for (const enter of around(box)) enter(context);
    context.globalAlpha = box.opacity;
    drawShape(context, box, platform === 'android');
    if (cutsOff(box)) clipTo(context, box);
    drawContent(context, box, contents[i]);
    context.restore();
  });
  drawDialog(context, device);
  drawSystemBars(context, device);
  return canvas.encode('png');
}
