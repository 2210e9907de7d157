// The map under the venues: the island's outline, and streets that nobody has ever walked.
import type {Handlers} from '../calls/calls';

const TILE = 256;

/** Longitude and latitude, clockwise from the west. */
const coast =
  `103.62,1.30 103.64,1.34 103.68,1.40 103.70,1.44 103.76,1.45 103.80,1.475 103.85,1.465 103.87,1.43
103.91,1.42 103.96,1.40 103.99,1.39 104.03,1.36 104.02,1.32 103.96,1.31 103.90,1.295 103.87,1.28 103.84,1.265
103.80,1.265 103.77,1.285 103.72,1.30 103.69,1.27 103.65,1.27`
    .split(/\s+/)
    .map(point => point.split(',').map(Number) as [lng: number, lat: number]);

/** Pixels from the corner of the whole world's map. */
const projected = ([lng, lat]: readonly [number, number], zoom: number): [number, number] => {
  const world = TILE * 2 ** zoom;
  const north = Math.asinh(Math.tan((lat * Math.PI) / 180));
  return [((lng + 180) / 360) * world, ((1 - north / Math.PI) / 2) * world];
};

function tile(zoom: number, x: number, y: number): string {
  // From the tile's own corner: a browser draws such large numbers coarsely.
  const [left, top] = [x * TILE, y * TILE];
  const outline = coast
    .map(point => projected(point, zoom))
    .map(([right, down]) => `${Math.round(right - left)},${Math.round(down - top)}`);
  // Streets stay where they are while one zooms in, and smaller ones join them.
  const streets = (zoom > 14 ? [14, 17] : [14]).map(fineness => {
    const gap = (TILE * 2 ** zoom) / 2 ** fineness;
    const lines = Array.from({length: Math.ceil(TILE / gap) + 1}, (_, line) => {
      const next = (corner: number) => (Math.floor(corner / gap) + line) * gap - corner;
      return `M${next(left)} 0v${TILE}M0 ${next(top)}h${TILE}`;
    });
    return `<path d="${lines.join('')}" stroke="white" stroke-width="${fineness === 14 ? 6 : 3}"/>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE}" height="${TILE}">
<rect width="${TILE}" height="${TILE}" fill="#c9e3ef"/>
<clipPath id="land"><polygon points="${outline.join(' ')}"/></clipPath>
<g clip-path="url(#land)"><rect width="${TILE}" height="${TILE}" fill="#e6e8d8"/>${streets.join('')}</g></svg>`;
}

export const tileHandlers: Handlers = {
  'GET /tiles/:/:/:': ({parts}) => {
    const [zoom = NaN, x = NaN, y = NaN] = parts.map(Number);
    if (![zoom, x, y].every(Number.isInteger)) return {status: 404};
    return {status: 200, body: tile(zoom, x, y), contentType: 'image/svg+xml'};
  },
};
