// Codes for scanners, drawn as vectors. Their units are whole pixels wherever there are enough of them, so
// that edges are sharp.
import QR from 'qrcode';
import React, {useMemo, type Ref} from 'react';
import {PixelRatio} from 'react-native';
import Svg, {Path, Rect} from 'react-native-svg';
import {ColorName} from '../theme/theme';
import {code128} from './code128';

interface QrCodeProps {
  value: string;
  /** Of the whole drawing, in points. */
  size: number;
  /** Free space on each side, in points. Scanners want some, of the drawing or around it. */
  quietZone?: number;
  accessibilityText?: string;
  testID?: string;
  /** Its `toDataURL` gives the drawing as a picture. */
  ref?: Ref<Svg>;
}

export function QrCode({
  value,
  size,
  quietZone = 0,
  accessibilityText = 'QR Code Image',
  testID = 'qr-code',
  ref,
}: QrCodeProps) {
  const {count, d} = useMemo(() => qrPath(value), [value]);
  const unit = sharpUnit((size - 2 * quietZone) / count);
  const units = size / unit;
  // The same on all sides, and a whole number of pixels.
  const margin = Math.floor((PixelRatio.get() * (size - unit * count)) / 2) / PixelRatio.get() / unit;
  return (
    <Svg
      ref={ref}
      width={size}
      height={size}
      viewBox={`${-margin} ${-margin} ${units} ${units}`}
      testID={testID}
      {...pictureOf(accessibilityText)}
    >
      <Rect x={-margin} y={-margin} width={units} height={units} fill={ColorName.White} />
      <Path d={d} fill={ColorName.Black} />
    </Svg>
  );
}

/** One run for each row of dark units that touch: single squares would show seams. */
function qrPath(value: string) {
  const {modules} = QR.create(value, {errorCorrectionLevel: 'M'});
  const count = modules.size;
  let d = '';
  for (let row = 0; row < count; row++) {
    for (let column = 0, end = 0; column < count; column = end + 1) {
      end = column;
      while (end < count && modules.get(row, end)) end++;
      if (end > column) d += `M${column} ${row}h${end - column}v1H${column}z`;
    }
  }
  return {count, d};
}

interface BarcodeProps {
  value: string;
  /** The most that the drawing takes, in points, with the free space that scanners want on both sides. */
  width: number;
  height?: number;
  accessibilityText?: string;
  testID?: string;
}

const QUIET_UNITS = 10;

/** CODE128 on a transparent background. Nothing for a text that a barcode can't hold. */
export function Barcode({
  value,
  width,
  height = 140,
  accessibilityText = 'Barcode',
  testID = 'barcode',
}: BarcodeProps) {
  const widths = useMemo(() => code128(value), [value]);
  if (!widths) return null;
  let end = QUIET_UNITS;
  const bars = widths.map((units, index) => {
    end += units;
    return index % 2 ? '' : `M${end - units} 0h${units}v1h${-units}z`;
  });
  const units = end + QUIET_UNITS;
  return (
    <Svg
      width={units * sharpUnit(width / units)}
      height={height}
      viewBox={`0 0 ${units} 1`}
      preserveAspectRatio="none"
      testID={testID}
      {...pictureOf(accessibilityText)}
    >
      <Path d={bars.join('')} fill={ColorName.Black} />
    </Svg>
  );
}

const FEW_PIXELS = 4;

/** Rounded down to whole pixels, unless that would make the code much smaller. */
function sharpUnit(points: number): number {
  const pixels = points * PixelRatio.get();
  return (pixels < FEW_PIXELS ? pixels : Math.floor(pixels)) / PixelRatio.get();
}

/** Phones know a drawing's name and role by these properties only. */
const pictureOf = (name: string) =>
  ({accessible: true, accessibilityRole: 'image', accessibilityLabel: name}) as const;
