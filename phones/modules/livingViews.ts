// Views that do something by themselves: a camera reads codes, an animation comes to its end.
import type {Device, TreeNode} from '../types';
import {later} from './answering';

/** Begins when the view appears; what it gives tells whether the view is still there. */
type Life = (device: Device, latest: () => TreeNode | undefined) => void;

const BETWEEN_PICTURES_MS = 200;

/** Tells a code again and again while it is in sight. */
const camera: Life = (device, latest) => {
  const tag = latest()?.tag ?? 0;
  device.tell(tag, 'topCameraReady', {});
  const look = () => {
    const node = latest();
    if (!node) return;
    const {code, permissions} = device.around;
    if (code !== undefined && permissions.camera === 'granted' && node.props.barcodeScannerEnabled)
      device.tell(tag, 'topBarcodeScanned', {
        type: 'qr',
        data: code,
        raw: code,
        cornerPoints: [],
        bounds: {origin: {x: 0, y: 0}, size: {width: 0, height: 0}},
      });
    later(device, look, BETWEEN_PICTURES_MS);
  };
  later(device, look, BETWEEN_PICTURES_MS);
};

/** Its first and last picture, and how many there are to a second. */
interface Film {
  ip: number;
  op: number;
  fr: number;
}

const animation: Life = (device, latest) => {
  const {tag, props} = latest()!;
  if (props.loop !== false || !props.sourceJson) return;
  const {ip, op, fr} = JSON.parse(props.sourceJson) as Film;
  const end = () => latest() && device.tell(tag, 'topAnimationFinish', {isCancelled: false});
  later(device, end, ((op - ip) / fr) * 1000);
};

const lives: Record<string, Life> = {
  ViewManagerAdapter_ExpoCamera: camera,
  LottieAnimationView: animation,
};

export function livingViews(device: Device) {
  let drawn = new Map<number, TreeNode>();
  return {
    onDraw(views: readonly TreeNode[]): void {
      const before = drawn;
      drawn = new Map(views.filter(({viewName}) => viewName in lives).map(node => [node.tag, node]));
      for (const [tag, {viewName}] of drawn)
        if (!before.has(tag)) lives[viewName]?.(device, () => drawn.get(tag));
    },
  };
}
