// Copies properties, as `{...a, ...b}` does. The bundler puts this module in place of the helper for browsers of long
// ago (see metro.config.js), which the library runs several times for each view, property by property.
export default Object.assign;
