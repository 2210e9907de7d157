import React, {useId} from 'react';
import {StyleSheet} from 'react-native';
import {Announced} from '../states/Announced';
import {ParaMed} from '../text/text';
import {ColorType, defaultColor, defaultSpacing, FontWeight, SpacingType} from '../theme/theme';

interface FieldErrorsProps {
  /** Of `useErrorLink`. */
  id?: string;
  /** A blank one only marks the field. */
  errors?: string[];
  /** They have been heard elsewhere. */
  areTold?: boolean;
}

/** What is wrong with the field above. Keeps its height without errors, so that the form doesn't jump. */
export function FieldErrors({id, errors = [], areTold}: FieldErrorsProps) {
  const texts = errors.filter(error => error.trim());
  return (
    <Announced id={id} message={texts.join(' ')} isSilent={areTold} style={styles.errors}>
      {texts.map((error, index) => (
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
}

/** Whoever comes back to a field hears once more what is wrong with it. `field` goes into the one, `id` into the errors. */
export function useErrorLink(isRefused: boolean) {
  const id = useId();
  return {id, field: {'aria-invalid': isRefused, 'aria-describedby': isRefused ? id : undefined}};
}

export type ErrorLink = ReturnType<typeof useErrorLink>;

const styles = StyleSheet.create({
  errors: {minHeight: 22, marginBottom: defaultSpacing(SpacingType.Small)},
  error: {marginTop: defaultSpacing(SpacingType.Smallest)},
});
