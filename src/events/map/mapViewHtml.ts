// The page with the map, in the app's web view. It knows nothing of events; `mapMessages.ts` has what it
// is told and what it tells.
import {LOG_LEVEL, MAP_EVENT, MAP_FUNCTION} from './mapMessages';

/**
 * Neither folder ends in a slash, as `load` puts one before the file's name.
 */
export interface MapLibraryLinks {
  /** The folders with the published files of Leaflet 1.8.0 and its clusters 1.5.3. */
  leafletLink: string;
  /**
   * Without the script from here `L.markerClusterGroup` is missing: INITIALIZE_MAP then fails
   * before it tells MAP_INITIALIZED, and the page's error listener sends an entry for the log.
   */
  markerClusterLink: string;
}

// Changed files don't run: the digests are those of the published ones.
const digests = {
  'leaflet.css': 'Nh5DPXalR9stszhRpPoPEIgr5F2M4xe7DWJ7iqTp8FtJz0cvNdO/NvY2yjUSLfIS',
  'leaflet.js': '4Dmmo81xejNChaqLOci80VhUcuEAD5pXpCtqtizmdgWEzdETh3zrJvzOhU4T79cN',
  'MarkerCluster.css': 'pmjIAcz2bAn0xukfxADbZIb3t8oRT9Sv0rvO+BR5Csr6Dhqq+nZs59P0pPKQJkEV',
  'leaflet.markercluster.js': 'eXVCORTRlv4FUUgS/xmOyr66XBVraen8ATNLMESp92FKXLAMiKkerixTiBvXriZr',
};

/**
 * Builds the tag for one library file. `file` is limited to the keys of `digests`, so a file can't
 * be added without an entry there. Another release of either library needs its digests changed
 * along with the folder, or the browser refuses the files and the page has no map.
 */
function load(folder: string, file: keyof typeof digests): string {
  // The ampersand goes first; done second, it would turn the `&quot;` just made into `&amp;quot;`.
  // A folder `a&b` comes out as `a&amp;b`, and a quote in it can't end the attribute early.
  const address = `${folder}/${file}`.replace(/&/g, '&amp;').replace(/"/g, '&quot;');
  // A file from another origin can only be checked if it is fetched with CORS, hence
  // `crossorigin`. The host has to allow that, or the browser blocks the file.
  const checked = `integrity="sha384-${digests[file]}" crossorigin="anonymous"`;
  // The script has neither async nor defer, so files run in the order of their tags: Leaflet
  // before the clusters that extend it, and both before the page's own script.
  return file.endsWith('.css')
    ? `<link rel="stylesheet" href="${address}" ${checked}>`
    : `<script src="${address}" ${checked}></script>`;
}

/**
 * The page tells MAP_READY once loaded, and answers INITIALIZE_MAP with MAP_INITIALIZED. Other
 * commands have no effect before that, nor has a second INITIALIZE_MAP. Pins are found again by
 * the exact coordinates given to ADD_MARKERS, so MAP_FLY_TO has to repeat them unrounded. By
 * default it aims 0.001 degrees further south, 1.300 becoming 1.299, which leaves the pin above
 * the middle, and goes to zoom 16, where clustering is off. Selecting a pin tells MARKER_CLICKED
 * after such a command as well as after a tap, so the app hears back from its own command.
 */
export const mapViewHtml = ({leafletLink, markerClusterLink}: MapLibraryLinks): string => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0">
<title>Map View</title>
${load(leafletLink, 'leaflet.css')}
${load(markerClusterLink, 'MarkerCluster.css')}
${load(leafletLink, 'leaflet.js')}
${load(markerClusterLink, 'leaflet.markercluster.js')}
<style>
body { margin: 0; font-family: system-ui, sans-serif; }
#map { width: 100%; height: 100vh; }
.pin { filter: drop-shadow(0 4px 3px rgba(0, 0, 0, 0.25)); }
.bubble {
  box-sizing: border-box; border: 2px solid #1162ad; border-radius: 50%; background: #1c83e1;
  color: white; font-size: 14px; font-weight: 700; line-height: 36px; text-align: center;
}
.leaflet-tooltip {
  width: 160px; box-sizing: border-box; white-space: normal; overflow-wrap: anywhere;
  font-size: 8pt; font-weight: 800; line-height: 120%; text-align: center;
}
</style>
</head>
<body>
<div id="map"></div>
<script>${script}</script>
</body>
</html>`;

// Runs in the web views of old phones too, as it stands.
const script = `
var map, cluster, selected, areaPin, pins = {};
function tell(message) {
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(JSON.stringify(message));
}
function log(level, message, info) { tell({level: level, message: message, info: info}); }

function drop(width, height, color, line, path, dot) {
  var svg = '<svg xmlns="http://www.w3.org/2000/svg" width="' + width + '" height="' + height + '">' +
    '<path d="' + path + '" fill="' + color + '" stroke="' + line + '" stroke-width="2"/>' + dot + '</svg>';
  return {
    iconUrl: 'data:image/svg+xml,' + encodeURIComponent(svg),
    iconSize: [width, height], iconAnchor: [width / 2, height], className: 'pin',
  };
}
var small = 'M21 45C17 36 6 28 6 16a15 15 0 0 1 30 0c0 12-11 20-15 29Z';
var large = 'M28 63C23 51 7 40 7 23a21 21 0 0 1 42 0c0 17-16 28-21 40Z';
var looks = {
  venue: drop(42, 46, '#1C83E1', '#1162AD', small, ''),
  area: drop(42, 46, '#DB4B1E', '#A02802', small, '<circle cx="21" cy="16" r="5" fill="white"/>'),
  selected: drop(56, 64, '#1C83E1', '#1162AD', large, '<circle cx="28" cy="23" r="9" fill="white"/>'),
};
function keyOf(latlng) { return latlng[0] + '-' + latlng[1]; }

function select(pin) {
  if (selected && selected !== pin) selected.setIcon(L.icon(looks.venue)).setZIndexOffset(0);
  selected = pin;
  // Over others at the same place.
  pin.setIcon(L.icon(looks.selected)).setZIndexOffset(1000);
  var at = pin.getLatLng();
  tell({event: '${MAP_EVENT.MARKER_CLICKED}', payload: {latlng: [at.lat, at.lng]}});
}

var commands = {
  ${MAP_FUNCTION.INITIALIZE_MAP}: function (settings) {
    if (map) return;
    var box = L.latLngBounds(settings.center.southWest, settings.center.northEast);
    var zoom = settings.zoom;
    map = L.map('map', {minZoom: zoom.min, maxZoom: zoom.max, maxBounds: box});
    map.setView(box.getCenter(), zoom.default || zoom.min);
    map.attributionControl.setPrefix(false);
    if (settings.titleLayer && settings.titleLayer.url) L.tileLayer(settings.titleLayer.url).addTo(map);
    cluster = L.markerClusterGroup({
      disableClusteringAtZoom: 16,
      showCoverageOnHover: false,
      spiderfyOnMaxZoom: false,
      iconCreateFunction: function (group) {
        var count = group.getChildCount();
        return L.divIcon({html: count > 99 ? '99+' : String(count), className: 'bubble', iconSize: [40, 40]});
      },
    });
    tell({event: '${MAP_EVENT.MAP_INITIALIZED}'});
  },
  ${MAP_FUNCTION.MAP_FLY_TO}: function (params) {
    var latlng = params.latlng;
    if (!map || !latlng || !latlng.length) return;
    var options = params.options || {animate: true, duration: 0.95, latDelta: -0.001};
    var target = L.latLng(latlng[0] + (options.latDelta || 0), latlng[1] + (options.lngDelta || 0));
    var zoom = params.zoom || 16;
    var isStill = window.matchMedia('(prefers-reduced-motion: reduce)').matches;
    if (map.distance(map.getCenter(), target) > 1 || map.getZoom() !== zoom)
      map.flyTo(target, zoom, {animate: options.animate && !isStill, duration: options.duration});
    var pin = pins[keyOf(latlng)];
    if (pin) select(pin);
  },
  ${MAP_FUNCTION.ADD_MARKERS}: function (params) {
    if (!map) return;
    params.mapMarkers.forEach(function (latlng) {
      if (!latlng || !latlng.length) return;
      var pin = L.marker(latlng, {icon: L.icon(looks.venue)});
      pin.on('click', function () { select(pin); });
      pins[keyOf(latlng)] = pin;
      cluster.addLayer(pin);
    });
    map.addLayer(cluster);
  },
  ${MAP_FUNCTION.SET_AREA_OF_INTEREST}: function (params) {
    if (!map || !params) return;
    if (areaPin) return areaPin.setLatLng(params.latlng);
    areaPin = L.marker(params.latlng, {icon: L.icon(looks.area), zIndexOffset: 2000}).addTo(map);
    if (!params.popUpMsg) return;
    // The label comes from outside: text, never HTML.
    var label = document.createElement('span');
    label.textContent = params.popUpMsg;
    areaPin.bindTooltip(label, {permanent: true, direction: 'top', offset: [0, -42], opacity: 0.9});
  },
};

window.addEventListener('error', function (event) {
  var error = event.error || {};
  log(${LOG_LEVEL.error}, 'SCRIPT : error listener caught an error', {
    name: error.name, stack: error.stack, message: error.message || event.message, code: error.code,
    filename: event.filename, lineno: event.lineno, colno: event.colno,
  });
});
window.addEventListener('message', function (event) {
  var command = event.data || {};
  log(${LOG_LEVEL.info}, command);
  if (!command.func) return;
  if (!Object.prototype.hasOwnProperty.call(commands, command.func))
    return log(${LOG_LEVEL.error}, 'UNKNOWN_FUNCTION_NAME');
  commands[command.func](command.params);
});
window.addEventListener('load', function () { tell({event: '${MAP_EVENT.MAP_READY}'}); });
`;
