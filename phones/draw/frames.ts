// What the views around a box do to it besides moving it: they turn it, scale it, and cut it with round corners.
import type {SKRSContext2D} from '@napi-rs/canvas';
import type {Box} from '../types';
import {clipTo, cutsOff, isRound} from './shapes';

type Frame = (context: SKRSContext2D) => void;
type Turn = Partial<
  Record<'rotate' | 'rotateZ' | 'rotateX' | 'rotateY', string> & Record<'scale' | 'scaleX' | 'scaleY', number>
>;

const radians = (angle = '0') => parseFloat(angle) * (angle.endsWith('deg') ? Math.PI / 180 : 1);

function turn(context: SKRSContext2D, {x, y, width, height, props}: Box): void {
  const [centreX, centreY] = [x + width / 2, y + height / 2];
  context.translate(centreX, centreY);
  for (const {rotate, rotateZ, rotateX, rotateY, scale, scaleX, scaleY} of props.transform as Turn[]) {
    context.rotate(radians(rotate ?? rotateZ));
    context.scale(
      (scale ?? scaleX ?? 1) * Math.cos(radians(rotateY)),
      (scale ?? scaleY ?? 1) * Math.cos(radians(rotateX)),
    );
  }
  context.translate(-centreX, -centreY);
}

const isTurned = ({transform}: Box['props']) =>
  Array.isArray(transform) && transform.some(step => /rotate|scale/.test(Object.keys(step).join()));

/** Gives for each box what has to be done before it is drawn, its own turning included. */
export function framesOf(boxes: Box[]): (box: Box) => Frame[] {
  const parents = new Map<number, Box>();
  for (const box of boxes) for (const child of box.node.children) parents.set(child.tag, box);
  const turns = new Map<Box, Frame[]>();
  const inside = new Map<Box, Frame[]>();

  function around(box: Box): Frame[] {
    let frames = turns.get(box);
    if (!frames) {
      const parent = parents.get(box.node.tag);
      frames = parent ? within(parent) : [];
      if (isTurned(box.props)) frames = [...frames, context => turn(context, box)];
      turns.set(box, frames);
    }
    return frames;
  }
  function within(box: Box): Frame[] {
    let frames = inside.get(box);
    if (!frames) {
      frames = around(box);
      if (cutsOff(box) && isRound(box.props)) frames = [...frames, context => clipTo(context, box)];
      inside.set(box, frames);
    }
    return frames;
  }
  return around;
}
