import {StyleSheet} from 'react-native';
import {defaultSpacing, SpacingType} from '../../ui/theme/theme';

const large = defaultSpacing(SpacingType.Large);

/** The update's pages have no bar: each is left by its buttons. */
export const pageStyles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: large,
    paddingHorizontal: large,
    paddingVertical: defaultSpacing(SpacingType.Largest),
  },
  button: {alignSelf: 'stretch'},
});
