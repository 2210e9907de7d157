// Writes the views of react-native-svg as the SVG that they came from. They keep what they were given in
// numbers and lists of their own; what isn't in `propList` comes from the group around them.
import {loadImage, type Image} from '@napi-rs/canvas';
import type {Props, TreeNode} from '../types';
import {colourOf} from './shapes';

const ELEMENTS: Record<string, string> = {
  RNSVGGroup: 'g',
  RNSVGPath: 'path',
  RNSVGCircle: 'circle',
  RNSVGEllipse: 'ellipse',
  RNSVGRect: 'rect',
  RNSVGLine: 'line',
  RNSVGText: 'text',
  RNSVGTSpan: 'tspan',
  RNSVGDefs: 'defs',
  RNSVGClipPath: 'clipPath',
  RNSVGMask: 'mask',
  RNSVGLinearGradient: 'linearGradient',
};

const GEOMETRY = ['d', 'cx', 'cy', 'r', 'x', 'y', 'rx', 'ry', 'x1', 'y1', 'x2', 'y2', 'width', 'height'];
/**
 * The views give caps and joins as numbers, which are places in these lists, so the order must
 * stay.
 */
const CAPS = ['butt', 'round', 'square'];
const JOINS = ['miter', 'round', 'bevel'];

/**
 * The ampersand goes first; otherwise those of `&lt;` and `&quot;` would be escaped once more.
 */
const escaped = (value: unknown) =>
  String(value).replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/"/g, '&quot;');

/**
 * A brush is nothing, a plain colour, or an object: type 0 carries a colour, type 1 names a
 * gradient or the like by its id, and any other becomes `currentColor`, which is the `color` that
 * `svgOf` writes on the root.
 */
function paintOf(brush: unknown): string {
  if (brush === null || brush === undefined) return 'none';
  if (typeof brush !== 'object') return colourOf(brush) ?? 'none';
  const {type, payload, brushRef} = brush as {type: number; payload?: unknown; brushRef?: string};
  if (type === 1) return `url(#${brushRef})`;
  return type === 0 ? (colourOf(payload) ?? 'none') : 'currentColor';
}

/** What a view gives itself; all else it has from the group around it. */
function paintAttributes(props: Props): Record<string, unknown> {
  const all: Record<string, unknown> = {
    fill: paintOf(props.fill),
    fillOpacity: props.fillOpacity,
    fillRule: props.fillRule === 0 ? 'evenodd' : 'nonzero',
    stroke: paintOf(props.stroke),
    strokeOpacity: props.strokeOpacity,
    strokeWidth: props.strokeWidth,
    strokeLinecap: CAPS[props.strokeLinecap],
    strokeLinejoin: JOINS[props.strokeLinejoin],
    strokeDasharray: [props.strokeDasharray ?? 'none'].flat().join(' '),
    strokeDashoffset: props.strokeDashoffset,
    strokeMiterlimit: props.strokeMiterlimit,
  };
  // Values that aren't listed here are dropped, even if they are set. Writing the `none` that
  // `paintOf` gives for a missing fill would hide the one inherited from the group.
  const own = (props.propList ?? []) as string[];
  // Turns `strokeWidth` into `stroke-width`. A listed name that `all` doesn't know gets undefined,
  // and `elementOf` leaves it out.
  return Object.fromEntries(
    own.map(name => [name.replace(/[A-Z]/g, letter => `-${letter.toLowerCase()}`), all[name]]),
  );
}

function attributesOf(element: string, props: Props): Record<string, unknown> {
  const attributes: Record<string, unknown> = paintAttributes(props);
  for (const name of element === 'g' ? [] : GEOMETRY) {
    const value: unknown = props[name];
    // Some values are lists, such as a text's `x`: [10, 20] is written as "10 20", a single 10 as
    // "10".
    if (value !== undefined && value !== null) attributes[name] = [value].flat().join(' ');
  }
  // The id is what `url(#…)` in fills, strokes, clips and masks refers to, so both must keep the
  // same name.
  if (props.name) attributes.id = props.name;
  if (props.opacity !== undefined) attributes.opacity = props.opacity;
  if (props.matrix) attributes.transform = `matrix(${props.matrix.join(' ')})`;
  if (props.clipPath) attributes['clip-path'] = `url(#${props.clipPath})`;
  if (props.mask) attributes.mask = `url(#${props.mask})`;
  if (props.font) {
    attributes['font-size'] = props.font.fontSize;
    attributes['font-weight'] = props.font.fontWeight;
    attributes['text-anchor'] = props.font.textAnchor;
    attributes['font-family'] = props.font.fontFamily ?? 'Noto Sans';
  }
  if (element === 'linearGradient') {
    attributes.gradientUnits = props.gradientUnits === 1 ? 'userSpaceOnUse' : 'objectBoundingBox';
    if (props.gradientTransform)
      attributes.gradientTransform = `matrix(${props.gradientTransform.join(' ')})`;
  }
  return attributes;
}

/** A gradient's colours stand in one list: place, colour, place, colour. */
function stopsOf(gradient: number[] = []): string {
  // Even places start a pair and odd ones add nothing: four numbers make two stops. The pair is
  // wrapped in a second list because `flatMap` takes one layer off.
  const stops = gradient.flatMap((place, i) => (i % 2 ? [] : [[place, colourOf(gradient[i + 1])] as const]));
  return stops.map(([place, colour]) => `<stop offset="${place}" stop-color="${colour}"/>`).join('');
}

function elementOf({viewName, props, children}: TreeNode): string {
  const element = ELEMENTS[viewName];
  const inner = children.map(elementOf).join('');
  // A known element that isn't displayed vanishes with all its children. A view that `ELEMENTS`
  // doesn't know writes no tag of its own, but its children stay.
  if (!element || props.display === 'none') return element ? '' : inner;
  const attributes = Object.entries(attributesOf(element, props))
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => ` ${name}="${escaped(value)}"`);
  const content = props.content ? escaped(props.content) : '';
  // Text comes first, then a gradient's stops, then the children, which have been written by the
  // same function.
  return `<${element}${attributes.join('')}>${content}${stopsOf(props.gradient)}${inner}</${element}>`;
}

interface Size {
  width: number;
  height: number;
}

/** `scale` is how many pixels a point has. */
export function svgOf(view: TreeNode, {width, height}: Size, scale = 1): string {
  // Without a view box of its own, the SVG gets one of the view's size, so that one unit is one
  // point.
  const {
    minX = 0,
    minY = 0,
    vbWidth = width,
    vbHeight = height,
    align = 'xMidYMid',
    meetOrSlice,
    color,
  } = view.props;
  const viewBox = `${minX} ${minY} ${vbWidth} ${vbHeight}`;
  // `none` stands alone, as stretching leaves nothing to meet or slice.
  const ratio = align === 'none' ? align : `${align} ${meetOrSlice === 1 ? 'slice' : 'meet'}`;
  // Only the outer size grows with the scale. A view of 24 by 24 at scale 2 has 48 by 48 pixels
  // and still the view box 0 0 24 24, so its shapes become sharper and keep their place.
  const size = `width="${width * scale}" height="${height * scale}" viewBox="${viewBox}"`;
  const colour = colourOf(color) ?? 'black';
  const fit = `preserveAspectRatio="${ratio}" color="${colour}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" ${size} ${fit}>${view.children.map(elementOf).join('')}</svg>`;
}

export const drawSvg = (view: TreeNode, size: Size, scale: number): Promise<Image> =>
  loadImage(Buffer.from(svgOf(view, size, scale)));
