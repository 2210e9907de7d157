import React from 'react';
import {StyleSheet} from 'react-native';
import {Announced} from '../states/Announced';
import {ParaMed} from '../text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

/** What is wrong with the field above. Keeps its height without errors, so that the form doesn't jump. */
export const FieldErrors = ({id, errors = []}: {id?: string; errors?: string[]}) => (
  <Announced id={id} message={errors.join(' ')} style={styles.errors}>
    {errors.map((error, index) => (
      <ParaMed
        key={index}
        weight={FontWeight.SemiBold}
        text={error}
        color={defaultColor(ColorType.Accent, 0)}
        layout={styles.error}
        testID={`error-${index}`}
      />
    ))}
  </Announced>
);

const styles = StyleSheet.create({
  errors: {minHeight: 22, marginBottom: defaultSpacing(SpacingType.Small)},
  error: {marginTop: defaultSpacing(SpacingType.Smallest)},
});
