import {screen} from '@testing-library/react-native';

/** The button as soon as it takes a press, or is off: a press on one that is still off does nothing, and says nothing. */
export const findButton = (name: string | RegExp, {disabled = false} = {}) =>
  screen.findByRole('button', {name, disabled});
