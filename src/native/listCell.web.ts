// The cells of a list. The bundler puts this module in place of the library's (see metro.config.js), which draws all of
// them again whenever the list adds a row.
import type {Component} from 'react';

type Values = Record<string, unknown>;
type CellClass = new (props: Values) => Component<Values, {separatorProps: Values}>;

const {default: LibraryCell} =
  require('react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListCellRenderer') as {
    default: CellClass;
  };

/** Made anew on every draw, for the cell's own key. */
const alwaysNew = 'onCellFocusCapture';

const isSame = (drawn: Values, next: Values) =>
  Object.keys({...drawn, ...next}).every(name => name === alwaysNew || Object.is(drawn[name], next[name]));

export default class Cell extends LibraryCell {
  shouldComponentUpdate(props: Values, {separatorProps}: {separatorProps: Values}): boolean {
    return !isSame(this.props, props) || !isSame(this.state.separatorProps, separatorProps);
  }
}
