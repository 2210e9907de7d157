// What a person would see to be wrong on a phone, in plain words.
import type {Phone} from './phone';
import type {Box, Run} from './types';
import {BARS, Glass} from './layout/glass';
import {linesOf} from './layout/lines';
import {crossing, middleOf} from './layout/rects';
import {isPresented} from './layout/screens';

export function flawsOf({
  paint,
  strayTexts,
  device,
}: Pick<Phone, 'paint' | 'strayTexts' | 'device'>): string[] {
  const glass = new Glass(paint, device);
  const seen = paint.filter(({opacity}) => opacity > 0.05);
  const found = [
    ...strayTexts.map(text => `text outside of a text: ${text}`),
    ...seen.flatMap(box => textFlaws(box, device.window.width)),
    ...(device.platform === 'android' ? seen.flatMap(box => fontFlaws(box, device)) : []),
    ...seen.filter(isControl).flatMap(box => controlFlaws(glass, box)),
    ...seen.filter(isOverlay).flatMap(box => overlayFlaws(glass, box)),
    ...(device.platform === 'android' ? [...elevationFlaws(glass, seen), ...videoFlaws(seen)] : []),
    ...presentedFlaws(glass, seen),
    ...roomFlaws(glass),
  ];
  return [...new Set(found)];
}

const isField = ({node}: Box) => /TextInput/.test(node.viewName);
const isControl = (box: Box) => !!box.props.onClick || isField(box);
/** Sheets, dialogs and banners. */
const isOverlay = ({props}: Box) => ['dialog', 'alertdialog', 'alert', 'status'].includes(props.role);
/** The darkness behind a sheet, or the frame in which it rises. */
const isSheetLayer = ({props}: Box) =>
  props.position === 'absolute' && props.zIndex > 0 && props.left === 0 && props.right === 0;

const written = ({runs = []}: Box) => runs.map(({text}) => text).join('');
const inShort = (text: string) => `“${text.trim().replace(/\s+/g, ' ').slice(0, 60)}”`;

function nameOf(glass: Glass, box: Box): string {
  const texts = (view: Box): string[] => [written(view), ...glass.childrenOf(view).flatMap(texts)];
  const names = [box.props.accessibilityLabel, texts(box).join(' '), box.props.testID];
  const name = names.find(text => text?.trim());
  return name ? inShort(name) : `a view of ${Math.round(box.width)} by ${Math.round(box.height)}`;
}

function textFlaws(box: Box, windowWidth: number): string[] {
  const {x, width, height, clip, padding, props, runs, isSideways} = box;
  const right = x + width;
  // What can be swiped in may stand anywhere; a field scrolls its text by itself.
  if (!written(box).trim() || isField(box) || isSideways || x >= windowWidth || right <= 0) return [];
  const name = inShort(written(box));
  const room = width - padding.left - padding.right;
  if (room < 3) return [`${name} has no room at all`];
  const lines = linesOf(runs!, room, props);
  const needed = lines.reduce((sum, line) => sum + line.height, 0);
  const given = height - padding.top - padding.bottom;
  const beyond = Math.round(right - windowWidth);
  const isCutAtSide = beyond <= 1 && clip.width > 0 && right > clip.x + clip.width + 2;
  return [
    ...(beyond > 1 ? [`${name} runs out of the screen by ${beyond}`] : []),
    ...(x < -1 ? [`${name} begins ${Math.round(-x)} left of the screen`] : []),
    ...(isCutAtSide ? [`${name} is cut at its side`] : []),
    ...(lines.some(({isBroken}) => isBroken) ? [`${name} has a word that breaks inside`] : []),
    ...(needed > given + 2
      ? [`${name} needs a height of ${Math.round(needed)} and has ${Math.round(given)}`]
      : []),
  ];
}

/** Android takes a font that the app has loaded for its regular style alone. */
function fontFlaws(box: Box, {fonts}: Phone['device']): string[] {
  const isLost = ({letters: {family, weight, isItalic}}: Run) =>
    fonts.has(family) && (isItalic || weight === 'bold' || Number(weight) >= 700);
  return box.runs?.some(isLost) ? [`${inShort(written(box))} is bold or slanted, and so loses its font`] : [];
}

function controlFlaws(glass: Glass, control: Box): string[] {
  const shown = crossing(control, control.clip);
  const isOff = control.props.accessibilityState?.disabled;
  if (isOff || control.isSideways || shown.width < 2 || shown.height < 2) return [];
  const covers = glass.coversOf(control, middleOf(shown));
  // The whole page is, while a sheet is open.
  const isBehindAll = covers.some(cover => cover !== BARS && glass.fillsWindow(cover));
  const highest = covers.at(-1);
  if (!highest || isBehindAll || glass.canBeScrolledFree(control)) return [];
  return [`${nameOf(glass, control)} lies under ${highest === BARS ? BARS : nameOf(glass, highest)}`];
}

function overlayFlaws(glass: Glass, overlay: Box): string[] {
  const {x, y, width, height} = crossing(overlay, overlay.clip);
  if (width < 2 || height < 2) return [];
  const parts = [0.05, 0.5, 0.95];
  const spots = parts.flatMap(across => parts.map(down => ({x: x + across * width, y: y + down * height})));
  const covers = spots.flatMap(spot => glass.coversOf(overlay, spot)).filter(cover => cover !== BARS);
  const highest = covers.at(-1);
  // The next sheet may cover it, with all of its darkness, but not a screen.
  const isBehindNext = covers.some(
    cover => glass.fillsWindow(cover) && !glass.around(cover).some(({node}) => isPresented(node)),
  );
  return highest && !isBehindNext
    ? [`${nameOf(glass, overlay)} is covered by ${nameOf(glass, highest)}`]
    : [];
}

/** Android's elevation lifts parts of a page over the sheet that should cover them, also over one still closed. */
function elevationFlaws(glass: Glass, seen: Box[]): string[] {
  const lifted = seen.filter(({props}) => props.elevation > 0);
  if (!lifted.length) return [];
  const meant = glass.placesWithoutElevation();
  const layers = glass.paint.filter(
    box => isSheetLayer(box) && (box.props.display === 'none' || glass.fillsWindow(box)),
  );
  const isWronglyAbove = (part: Box, layer: Box) =>
    glass.isAbove(part, layer) && meant.get(part)! < meant.get(layer)! && !glass.around(part).includes(layer);
  return lifted
    .filter(part => layers.some(layer => isWronglyAbove(part, layer)))
    .map(part => `${nameOf(glass, part)} lies over the sheets of its page`);
}

/** Android draws a film on a surface of its own, which knows no order among others of its kind. */
function videoFlaws(seen: Box[]): string[] {
  const surfaces = seen.filter(({node}) => node.viewName.endsWith('SurfaceVideoView'));
  const isShared = surfaces.some((one, i) =>
    surfaces.slice(i + 1).some(other => {
      const {width, height} = crossing(one, other);
      return width > 0 && height > 0;
    }),
  );
  return isShared ? ['of two videos, the lower one may hide the other'] : [];
}

/** What an iPhone presents as a modal stays in front until its own stack drops it. */
function presentedFlaws(glass: Glass, seen: Box[]): string[] {
  return seen
    .filter(screen => isPresented(screen.node) && glass.parentOf(screen)?.opacity === 0)
    .map(screen => `${nameOf(glass, screen)} stays in front of what was opened after it`);
}

/** A closed sheet's frame already has the sheet's greatest height, with the close button at its top. */
function roomFlaws(glass: Glass): string[] {
  const isTooHigh = glass.paint.some(frame => {
    const {display, pointerEvents, bottom, height} = frame.props;
    const page = glass.parentOf(frame);
    if (!isSheetLayer(frame) || display !== 'none' || pointerEvents !== 'box-none' || !page?.opacity)
      return false;
    return page.y + page.height - bottom - height < glass.device.insets.top;
  });
  return isTooHigh ? ['the highest sheets of this page begin under the system’s bar'] : [];
}
