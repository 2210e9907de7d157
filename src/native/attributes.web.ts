// What a view's properties become in a page, beyond what the library makes of them. The bundler puts this module in
// place of the library's own (see metro.config.js).
type ToAttributes = (element: unknown, ...given: unknown[]) => Record<string, unknown>;

const {default: toAttributes} = require('react-native-web/dist/modules/createDOMProps') as {
  default: ToAttributes;
};

const stop = (event: Event) => event.stopPropagation();

const toOwnAttributes: ToAttributes = (element, ...given) => {
  const {disabled, ...attributes} = toAttributes(element, ...given);
  // A drawing without a name is decoration, which readers would call "image".
  if (element === 'svg' && !attributes['aria-label']) attributes['aria-hidden'] = true;
  if (!disabled) return attributes;
  // A button that is off keeps the focus: browsers take it from one that switches itself off, and never bring it back.
  // Readers are told by `aria-disabled`.
  return element === 'button' ? {...attributes, onClick: stop} : {...attributes, disabled};
};

export default toOwnAttributes;
