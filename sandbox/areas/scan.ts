// The codes that the app scans. The device panel holds them up to the phone's camera.
import type {Handlers} from '../calls/calls';
import {escapeHtml} from '../calls/pages';
import type {PanelPart, Slots} from '../state/types';
import {trackerCodes} from './pairing';

const cameraPanel: PanelPart = {
  title: 'Camera',
  show(world) {
    const codes = Object.entries(trackerCodes(world)).map(
      ([name, text]) => `<button name="text" value="${escapeHtml(text)}">${escapeHtml(name)}</button>`,
    );
    return `<p class="soft">While the app scans, hold a code up to it:</p>
    <form>${codes.join(' ')}</form>
    <form><label for="cameraCode">Any other text</label> <input name="text" id="cameraCode" required>
      <button>Hold it up</button></form>`;
  },
  act: (_world, {text}) => (text ? {event: 'camera_code', payload: text} : undefined),
};

export const scanHandlers: Handlers = {};

export const slots: Slots = {panel: cameraPanel};
