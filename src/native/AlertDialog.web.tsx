import React, {useEffect, useRef} from 'react';
import {Pressable, ScrollView, StyleSheet, Text, View} from 'react-native';
import {alertQueue, wayOutOf, type AlertRequest} from './alert.web';
import {useFocusTrap} from './focusTrap.web';
import {systemColours} from './systemColours.web';

const MESSAGE_ID = 'system-alert-message';

export function AlertDialog({alert}: {alert: AlertRequest}) {
  const {title, message, buttons} = alert;
  const dialog = useFocusTrap(true);
  const harmless = useRef<View>(null);
  // After the trap, which has noted where the focus goes back to. A second Enter must not agree to anything, so
  // without a way out the focus stays on the alert itself.
  useEffect(() => harmless.current?.focus(), []);

  return (
    <View style={[StyleSheet.absoluteFill, styles.screen]}>
      <Pressable
        aria-hidden
        tabIndex={-1}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
        onPress={() => alertQueue.dismiss(alert)}
      />
      <View
        ref={dialog}
        role="alertdialog"
        aria-modal
        aria-label={title}
        {...(message ? {'aria-describedby': MESSAGE_ID} : null)}
        style={styles.dialog}
      >
        <ScrollView contentContainerStyle={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          {message ? (
            <Text id={MESSAGE_ID} style={styles.message}>
              {message}
            </Text>
          ) : null}
        </ScrollView>
        <View style={styles.buttons}>
          {buttons.map((button, index) => (
            <Pressable
              key={index}
              ref={button === wayOutOf(alert) ? harmless : undefined}
              role="button"
              style={styles.button}
              onPress={() => alertQueue.choose(alert, button)}
            >
              <Text style={[styles.action, button.style === 'destructive' && styles.destructive]}>
                {button.text ?? 'OK'}
              </Text>
            </Pressable>
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    // Above bottom sheets, which lie at 1010.
    zIndex: 2000,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
  },
  backdrop: {backgroundColor: systemColours.dimmed},
  dialog: {
    width: '100%',
    maxWidth: 320,
    maxHeight: '100%',
    borderRadius: 8,
    backgroundColor: systemColours.surface,
  },
  texts: {padding: 24, paddingBottom: 8, gap: 8},
  title: {
    fontFamily: 'ZonaPro-ExtraBold, sans-serif',
    fontSize: 16,
    lineHeight: 24,
    color: systemColours.ink,
  },
  message: {
    fontFamily: 'ZonaPro-Regular, sans-serif',
    fontSize: 14,
    lineHeight: 20,
    color: systemColours.ink,
  },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    padding: 16,
    paddingTop: 8,
    gap: 8,
  },
  button: {
    minWidth: 64,
    maxWidth: '100%',
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
  },
  action: {
    fontFamily: 'ZonaPro-SemiBold, sans-serif',
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'right',
    color: systemColours.action,
  },
  destructive: {color: systemColours.danger},
});
