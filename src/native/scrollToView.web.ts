import type {View} from 'react-native';

/** Browsers keep clear of their keyboard by themselves. */
export const scrollToView = (view: View): void =>
  (view as unknown as HTMLElement).scrollIntoView({block: 'nearest'});
