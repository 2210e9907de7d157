// The system's own bars, so faint that whatever lies beneath them can be seen.
import type {SKRSContext2D} from '@napi-rs/canvas';
import type {Device} from '../types';
import {systemFont} from './text';

const INK = 'rgba(60, 60, 70, 0.85)';

/**
 * `right` is about where the knob ends: on an Android phone 390 wide it is 376, so the case runs
 * from 356 to 374 and the knob from 375 to 376.5. The colours are those that the caller has set.
 */
function drawBattery(context: SKRSContext2D, right: number, middle: number): void {
  context.lineWidth = 1;
  context.strokeRect(right - 20, middle - 5, 18, 10);
  context.fillRect(right - 18, middle - 3, 12, 6);
  context.fillRect(right - 1, middle - 2, 1.5, 4);
}

function drawAndroidButtons(context: SKRSContext2D, width: number, middle: number): void {
  context.lineWidth = 1.5;
  // A quarter, a half and three quarters of the width: 97.5, 195 and 292.5 of 390.
  const [back, home, recent] = [width / 4, width / 2, (width * 3) / 4] as const;
  context.beginPath();
  context.moveTo(back + 6, middle - 7);
  context.lineTo(back - 6, middle);
  context.lineTo(back + 6, middle + 7);
  context.closePath();
  // Moves to where the circle begins, or else a line would join it to the arrow.
  context.moveTo(home + 7, middle);
  context.arc(home, middle, 7, 0, 2 * Math.PI);
  context.rect(recent - 6, middle - 6, 12, 12);
  context.stroke();
}

export function drawSystemBars(context: SKRSContext2D, device: Device): void {
  const {platform, window, insets, hasLightStatusBar} = device;
  const {width, height} = window;
  const isAndroid = platform === 'android';
  context.fillStyle = 'rgba(120, 130, 150, 0.14)';
  context.fillRect(0, 0, width, insets.top);
  context.fillRect(0, height - insets.bottom, width, insets.bottom);

  context.fillStyle = context.strokeStyle = hasLightStatusBar ? '#fff' : INK;
  const middle = insets.top / 2;
  context.font = systemFont(12, '500');
  context.textBaseline = 'middle';
  context.fillText('9:41', isAndroid ? 16 : 32, middle);
  drawBattery(context, width - (isAndroid ? 14 : 28), middle);
  // Set anew, since the lower bar stays dark even where the status bar is light.
  context.fillStyle = context.strokeStyle = INK;
  if (isAndroid) return drawAndroidButtons(context, width, height - insets.bottom / 2);

  // The notch begins 20 above the screen, which hides its upper round corners and leaves 30 in
  // sight.
  context.beginPath();
  // The notch, and the line to swipe up.
  context.roundRect(width / 2 - 80, -20, 160, 50, 18);
  context.roundRect(width / 2 - 67, height - 13, 134, 5, 2.5);
  context.fill();
}
