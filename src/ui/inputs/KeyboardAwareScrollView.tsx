import React from 'react';
import {KeyboardAvoidingView, ScrollView, StyleSheet, type ScrollViewProps} from 'react-native';
import {isiOS} from '../theme/deviceMetrics';

/** Keeps the focused field above the keyboard. A tap beside it closes the keyboard, a tap on a button counts. */
export const KeyboardAwareScrollView = (props: ScrollViewProps) => (
  <KeyboardAvoidingView style={styles.room} behavior={isiOS() ? undefined : 'height'}>
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      {...props}
      scrollIndicatorInsets={{right: 1}}
    />
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({
  room: {flex: 1},
});
