// A picture of what the phone shows, drawn from its boxes alone.
import {createCanvas, type Image, type SKRSContext2D} from '@napi-rs/canvas';
import type {Box, Device} from '../types';
import {drawBorder} from './borders';
import {drawDialog} from './dialog';
import {drawAnimation, drawForeign} from './foreign';
import {framesOf} from './frames';
import {drawPicture, pictureOf} from './pictures';
import {drawShadows} from './shadows';
import {clipTo, colourOf, cutsOff, radiiOf, roundedRect} from './shapes';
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

/**
 * Cuts the box, grown by the room for its shadow, with its clip and the window; something must
 * remain. A view that ends 10 points left of the window still counts, because its shadow may reach
 * in, if its clip allows it. Nearly transparent boxes are left out, which also spares loading
 * their pictures.
 */
function isSeen(box: Box, {window}: Device): boolean {
  const left = Math.max(box.x - SHADOW, box.clip.x, 0);
  const top = Math.max(box.y - SHADOW, box.clip.y, 0);
  const right = Math.min(box.x + box.width + SHADOW, box.clip.x + box.clip.width, window.width);
  const bottom = Math.min(box.y + box.height + SHADOW, box.clip.y + box.clip.height, window.height);
  return box.opacity > 0.005 && right > left && bottom > top;
}

const isSvg = ({node}: Box) => /^RNSVGSvgView/.test(node.viewName);
/**
 * The root view writes these into its own SVG, so drawing them as boxes, too, would show them
 * twice.
 */
const isPartOfSvg = ({node}: Box) => /^RNSVG/.test(node.viewName) && !/SvgView/.test(node.viewName);

/** What a box shows besides its shape and its text. Undefined until the phone would have it, too. */
function contentOf(box: Box, phone: DrawnPhone, scale: number): Promise<Image | undefined> | undefined {
  // Takes the scale along, so that the SVG is rendered with as many pixels as the canvas has for
  // it.
  if (isSvg(box)) return drawSvg(box.node, box, scale);
  if (box.node.viewName !== 'RCTImageView') return undefined;
  return pictureOf(box.props, {assets: phone.assets, files: phone.device.files});
}

/** Its shadow, its ground and its border. */
function drawShape(context: SKRSContext2D, box: Box, isAndroid: boolean): void {
  // The order matters: the ground lies over the shadow, and the border over the ground.
  drawShadows(context, box, isAndroid);
  const ground = colourOf(box.props.backgroundColor);
  if (ground) {
    context.fillStyle = ground;
    context.beginPath();
    roundedRect(context, box, radiiOf(box.props, box));
    context.fill();
  }
  drawBorder(context, box);
}

function drawContent(context: SKRSContext2D, box: Box, content: Image | undefined): void {
  const {node, props, runs} = box;
  // An SVG fits its content into the view by itself and fills the box exactly; other pictures are
  // placed by their `resizeMode`.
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
  // Everything that has to be waited for is fetched before the first stroke. The drawing then runs
  // in one go, from the lowest box to the highest, and `contents[i]` belongs to `boxes[i]`.
  const contents = await Promise.all(boxes.map(box => contentOf(box, phone, scale)));

  const canvas = createCanvas(window.width * scale, window.height * scale);
  const context = canvas.getContext('2d');
  // From here on all drawing counts in points, not in pixels.
  context.scale(scale, scale);
  context.fillStyle = '#fff';
  context.fillRect(0, 0, window.width, window.height);
  // Gets all boxes, not just the seen ones: a parent that was filtered out still turns or cuts its
  // children.
  const around = framesOf(phone.paint);
  boxes.forEach((box, i) => {
    context.save();
    context.beginPath();
    // The clip is set before the frames, so it isn't turned or scaled with the box.
    context.rect(box.clip.x, box.clip.y, box.clip.width, box.clip.height);
    context.clip();
    for (const enter of around(box)) enter(context);
    context.globalAlpha = box.opacity;
    drawShape(context, box, platform === 'android');
    // Comes after the shape, or the view's own shadow, which lies outside its edge, would be cut
    // away. Text and pictures end at the round corners.
    if (cutsOff(box)) clipTo(context, box);
    drawContent(context, box, contents[i]);
    context.restore();
  });
  // Drawn after the last `restore`, so no box's clip, turning or opacity touches the dialog or the
  // bars.
  drawDialog(context, device);
  drawSystemBars(context, device);
  return canvas.encode('png');
}
