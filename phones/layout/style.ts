// Hands a view's style to Yoga, which lays out every React Native app.
import Yoga, {type Node as YogaNode} from 'yoga-layout';
import type {Props} from '../types';

/**
 * Keyed by style name. The functions read the keyword tables further down only when called, by
 * which time the whole module has loaded, so the order of these declarations doesn't matter.
 */
const enumerations: Record<string, (yoga: YogaNode, value: string) => void> = {
  flexDirection: (yoga, value) => yoga.setFlexDirection(directions[value]!),
  flexWrap: (yoga, value) => yoga.setFlexWrap(wraps[value]!),
  alignItems: (yoga, value) => yoga.setAlignItems(alignments[value]!),
  alignSelf: (yoga, value) => yoga.setAlignSelf(alignments[value]!),
  alignContent: (yoga, value) => yoga.setAlignContent(alignments[value]!),
  justifyContent: (yoga, value) => yoga.setJustifyContent(justifications[value]!),
  // Only the kind of positioning. The offsets, such as `top` and `inset`, are set through
  // `lengths`.
  position: (yoga, value) => yoga.setPositionType(positions[value]!),
  display: (yoga, value) => yoga.setDisplay(displays[value]!),
  overflow: (yoga, value) => yoga.setOverflow(overflows[value]!),
  boxSizing: (yoga, value) => yoga.setBoxSizing(boxSizings[value]!),
};

const directions: Record<string, number> = {
  column: Yoga.FLEX_DIRECTION_COLUMN,
  'column-reverse': Yoga.FLEX_DIRECTION_COLUMN_REVERSE,
  row: Yoga.FLEX_DIRECTION_ROW,
  'row-reverse': Yoga.FLEX_DIRECTION_ROW_REVERSE,
};
const wraps: Record<string, number> = {
  nowrap: Yoga.WRAP_NO_WRAP,
  wrap: Yoga.WRAP_WRAP,
  'wrap-reverse': Yoga.WRAP_WRAP_REVERSE,
};
/**
 * Serves `alignItems`, `alignSelf` and `alignContent` alike.
 */
const alignments: Record<string, number> = {
  auto: Yoga.ALIGN_AUTO,
  'flex-start': Yoga.ALIGN_FLEX_START,
  center: Yoga.ALIGN_CENTER,
  'flex-end': Yoga.ALIGN_FLEX_END,
  stretch: Yoga.ALIGN_STRETCH,
  baseline: Yoga.ALIGN_BASELINE,
  'space-between': Yoga.ALIGN_SPACE_BETWEEN,
  'space-around': Yoga.ALIGN_SPACE_AROUND,
  'space-evenly': Yoga.ALIGN_SPACE_EVENLY,
};
const justifications: Record<string, number> = {
  'flex-start': Yoga.JUSTIFY_FLEX_START,
  center: Yoga.JUSTIFY_CENTER,
  'flex-end': Yoga.JUSTIFY_FLEX_END,
  'space-between': Yoga.JUSTIFY_SPACE_BETWEEN,
  'space-around': Yoga.JUSTIFY_SPACE_AROUND,
  'space-evenly': Yoga.JUSTIFY_SPACE_EVENLY,
};
const positions: Record<string, number> = {
  absolute: Yoga.POSITION_TYPE_ABSOLUTE,
  relative: Yoga.POSITION_TYPE_RELATIVE,
  static: Yoga.POSITION_TYPE_STATIC,
};
const displays: Record<string, number> = {
  flex: Yoga.DISPLAY_FLEX,
  none: Yoga.DISPLAY_NONE,
  contents: Yoga.DISPLAY_CONTENTS,
};
const overflows: Record<string, number> = {
  hidden: Yoga.OVERFLOW_HIDDEN,
  scroll: Yoga.OVERFLOW_SCROLL,
  visible: Yoga.OVERFLOW_VISIBLE,
};
const boxSizings: Record<string, number> = {
  'border-box': Yoga.BOX_SIZING_BORDER_BOX,
  'content-box': Yoga.BOX_SIZING_CONTENT_BOX,
};

/**
 * Values go to Yoga as the style has them: numbers are points, and strings such as '50%' are read
 * by Yoga itself. The setters accept different types; `never` lets one signature fit them all, at
 * the price of a cast in `applyStyle`.
 */
const lengths: Record<string, (yoga: YogaNode, value: never) => void> = {
  // Yoga keeps this apart from `flexGrow` and `flexShrink`, which win over it if set, in whatever
  // order they come.
  flex: (yoga, value) => yoga.setFlex(value),
  flexGrow: (yoga, value) => yoga.setFlexGrow(value),
  flexShrink: (yoga, value) => yoga.setFlexShrink(value),
  flexBasis: (yoga, value) => yoga.setFlexBasis(value),
  width: (yoga, value) => yoga.setWidth(value),
  height: (yoga, value) => yoga.setHeight(value),
  minWidth: (yoga, value) => yoga.setMinWidth(value),
  minHeight: (yoga, value) => yoga.setMinHeight(value),
  maxWidth: (yoga, value) => yoga.setMaxWidth(value),
  maxHeight: (yoga, value) => yoga.setMaxHeight(value),
  // A ratio written as a string counts too: '1.5' becomes 1.5.
  aspectRatio: (yoga, value) => yoga.setAspectRatio(Number(value)),
  // Yoga prefers a gap set for rows or columns alone to this one.
  gap: (yoga, value) => yoga.setGap(Yoga.GUTTER_ALL, value),
  rowGap: (yoga, value) => yoga.setGap(Yoga.GUTTER_ROW, value),
  columnGap: (yoga, value) => yoga.setGap(Yoga.GUTTER_COLUMN, value),
  inset: (yoga, value) => yoga.setPosition(Yoga.EDGE_ALL, value),
};

const edges = {
  '': Yoga.EDGE_ALL,
  Horizontal: Yoga.EDGE_HORIZONTAL,
  Vertical: Yoga.EDGE_VERTICAL,
  Left: Yoga.EDGE_LEFT,
  Top: Yoga.EDGE_TOP,
  Right: Yoga.EDGE_RIGHT,
  Bottom: Yoga.EDGE_BOTTOM,
  Start: Yoga.EDGE_START,
  End: Yoga.EDGE_END,
};
// Runs once, on loading, and completes `lengths` before any style is applied. `Left`, for
// instance, adds `marginLeft`, `paddingLeft`, `borderLeftWidth` and `left`. Yoga stores each edge
// by itself and lets the narrower one win, so `marginLeft` beats `marginHorizontal` whichever is
// set first.
for (const [name, edge] of Object.entries(edges)) {
  lengths[`margin${name}`] = (yoga, value) => yoga.setMargin(edge, value);
  lengths[`padding${name}`] = (yoga, value) => yoga.setPadding(edge, value);
  lengths[`border${name}Width`] = (yoga, value) => yoga.setBorder(edge, value);
  // The offsets are named after single sides, in lower case; there is no style called `horizontal`
  // or `vertical`.
  const isOneSide = !['', 'Horizontal', 'Vertical'].includes(name);
  if (isOneSide) lengths[name.toLowerCase()] = (yoga, value) => yoga.setPosition(edge, value);
}

/** What Android's theme keeps free around the text of a field whose style doesn't say. In points. */
const fieldPadding = {Left: 4, Top: 10, Right: 4, Bottom: 11};

/**
 * Gives only the sides that the style leaves open, and doesn't change `props`. With
 * `paddingHorizontal: 8` alone, left and right are taken, and the result is `paddingTop: 10` and
 * `paddingBottom: 11`.
 */
export function androidFieldPadding(props: Props): Props {
  const padding: Props = {};
  for (const [side, width] of Object.entries(fieldPadding)) {
    const isAcross = side === 'Left' || side === 'Right';
    // Each name by which a style can set this side. Top and bottom have no counterpart to `Start`
    // and `End`, so their own name just comes twice.
    const names = [
      '',
      side,
      isAcross ? 'Horizontal' : 'Vertical',
      {Left: 'Start', Right: 'End'}[side] ?? side,
    ];
    // A padding of 0 is a choice as well, and keeps the theme's out.
    if (names.every(name => props[`padding${name}`] === undefined)) padding[`padding${side}`] = width;
  }
  return padding;
}

/**
 * Names in neither table, such as colours, are passed over. Nothing is reset: what the node was
 * given before stays unless this style sets it again.
 */
export function applyStyle(yoga: YogaNode, props: Props): void {
  for (const name in props) {
    const value = props[name];
    // Zero must get through, so this doesn't test for falsy values.
    if (value === undefined || value === null) continue;
    // No name is in both tables, so at most one of these two calls does anything.
    enumerations[name]?.(yoga, value);
    lengths[name]?.(yoga, value as never);
  }
}
