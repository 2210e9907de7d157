// What a text is written with, and how much room that takes.
import {readdirSync} from 'node:fs';
import path from 'node:path';
import {createCanvas, GlobalFonts} from '@napi-rs/canvas';
import type {Letters, Props, Run, TreeNode} from '../types';

const folder = path.join(import.meta.dirname, '../../src/assets/fonts');
// An iPhone's own letters aren't free. These are nearly as wide.
const SYSTEM_FONT = 'Roboto';
const OTHER_SCRIPTS = ['NotoSansSC', 'NotoSansTamil'];
const WEIGHTS: Record<string, number> = {Thin: 100, Light: 300, Medium: 500, Bold: 700, Black: 900};
for (const file of readdirSync(folder).filter(name => /\.(ttf|woff2)$/.test(name))) {
  const {name} = path.parse(file);
  const [family = '', face = ''] = name.split('-');
  // The app loads each of its files by a name of its own; a phone chooses among its own ones by the weight.
  GlobalFonts.registerFromPath(path.join(folder, file), name);
  if (![SYSTEM_FONT, ...OTHER_SCRIPTS].includes(family) || face.includes('Condensed')) continue;
  GlobalFonts.registerFromPath(path.join(folder, file), family, {
    weight: WEIGHTS[face.replace('Italic', '')] ?? 400,
    style: face.endsWith('Italic') ? 'italic' : 'normal',
  });
}
const otherFonts = [...OTHER_SCRIPTS, 'Noto Sans'].map(family => `"${family}"`).join(', ');

export interface Writing {
  fontScale: number;
  /** Those that the app has loaded; all others are drawn with the phone's own. */
  fonts: ReadonlyMap<string, unknown>;
}

function scaleOf({allowFontScaling, maxFontSizeMultiplier}: Props, {fontScale}: Writing): number {
  if (allowFontScaling === false) return 1;
  return maxFontSizeMultiplier >= 1 ? Math.min(fontScale, maxFontSizeMultiplier) : fontScale;
}

export function lettersOf(props: Props, writing: Writing, around?: Letters): Letters {
  const scale = scaleOf(props, writing);
  const family = writing.fonts.has(props.fontFamily) ? props.fontFamily : SYSTEM_FONT;
  return {
    size: props.fontSize === undefined ? (around?.size ?? 14 * scale) : props.fontSize * scale,
    family: props.fontFamily === undefined ? (around?.family ?? SYSTEM_FONT) : family,
    weight: String(props.fontWeight ?? around?.weight ?? '400'),
    isItalic: props.fontStyle === undefined ? (around?.isItalic ?? false) : props.fontStyle === 'italic',
    letterSpacing:
      props.letterSpacing === undefined ? (around?.letterSpacing ?? 0) : props.letterSpacing * scale,
    lineHeight: props.lineHeight === undefined ? around?.lineHeight : props.lineHeight * scale,
    color: props.color ?? around?.color,
    // The whole text's own is drawn by its box.
    background: around && (props.backgroundColor ?? around.background),
    decoration: props.textDecorationLine ?? around?.decoration,
    transform: props.textTransform ?? around?.transform,
  };
}

/** The pieces of a text view, those of the texts within it included. */
export function runsOf(text: TreeNode, writing: Writing, around?: Letters): Run[] {
  const letters = lettersOf(text.props, writing, around);
  return text.children.flatMap((child): Run[] => {
    if (child.viewName === 'RCTRawText')
      return [{text: cased(String(child.props.text ?? ''), letters), letters}];
    if (/Text$/.test(child.viewName)) return runsOf(child, writing, letters);
    return [{text: '', letters, view: child}];
  });
}

function cased(text: string, {transform}: Letters): string {
  if (transform === 'uppercase') return text.toUpperCase();
  if (transform === 'lowercase') return text.toLowerCase();
  if (transform === 'capitalize') return text.replace(/(?<!\p{L})\p{L}/gu, letter => letter.toUpperCase());
  return text;
}

/** As the canvas writes it. */
export const fontOf = ({isItalic, weight, size, family}: Letters): string =>
  `${isItalic ? 'italic ' : ''}${weight} ${size}px "${family}", ${otherFonts}`;

const canvas = createCanvas(1, 1).getContext('2d');
const known = new Map<string, number>();

function measured(letters: Letters, text: string, measure: (size: TextMetrics) => number): number {
  const font = fontOf(letters);
  const key = `${font}|${text}`;
  let size = known.get(key);
  if (size === undefined) {
    canvas.font = font;
    size = measure(canvas.measureText(text));
    known.set(key, size);
  }
  return size;
}

export const widthOf = (text: string, letters: Letters): number =>
  measured(letters, text, ({width}) => width) + text.length * letters.letterSpacing;

/** Of a line. */
export const heightOf = (letters: Letters): number =>
  letters.lineHeight ??
  // No text contains this mark: it keeps heights from being taken for widths.
  measured(
    letters,
    '\0',
    size => size.fontBoundingBoxAscent + size.fontBoundingBoxDescent || letters.size * 1.2,
  );
