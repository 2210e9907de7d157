import React, {useEffect, useRef, useSyncExternalStore} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {alertQueue, type AlertRequest} from './alert.web';
import {pressBack} from './backButton.web';
import {connectToPanel} from './simulator.web';

/** Mounted once at the root: draws alerts, turns Escape into the back button, listens to the device panel. */
export function SystemHost() {
  const alert = useSyncExternalStore(alertQueue.watch, alertQueue.first);

  useEffect(() => {
    const onKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || event.defaultPrevented) return;
      const open = alertQueue.first();
      if (!open) pressBack();
      else if (open.options.cancelable) dismiss(open);
    };
    window.addEventListener('keydown', onKey);
    return () => window.removeEventListener('keydown', onKey);
  }, []);

  useEffect(connectToPanel, []);

  return alert ? <AlertDialog key={alert.title} alert={alert} /> : null;
}

function dismiss({options}: AlertRequest): void {
  alertQueue.removeFirst();
  options.onDismiss?.();
}

function AlertDialog({alert}: {alert: AlertRequest}) {
  const dialog = useRef<View>(null);
  useEffect(() => {
    const before = document.activeElement as HTMLElement | null;
    const buttons = (dialog.current as unknown as HTMLElement).querySelectorAll<HTMLElement>(
      '[role="button"]',
    );
    buttons[buttons.length - 1]?.focus();
    const keepInside = (event: FocusEvent) => {
      if (!(dialog.current as unknown as HTMLElement | null)?.contains(event.target as Node))
        buttons[0]?.focus();
    };
    document.addEventListener('focusin', keepInside);
    return () => {
      document.removeEventListener('focusin', keepInside);
      before?.focus();
    };
  }, []);

  return (
    <View style={styles.backdrop}>
      <View ref={dialog} role="alertdialog" aria-modal aria-label={alert.title} style={styles.dialog}>
        <Text style={styles.title}>{alert.title}</Text>
        {alert.message ? <Text style={styles.message}>{alert.message}</Text> : null}
        <View style={styles.buttons}>
          {alert.buttons.map((button, index) => (
            <Pressable
              key={index}
              role="button"
              style={styles.button}
              onPress={() => {
                alertQueue.removeFirst();
                button.onPress?.();
              }}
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
  backdrop: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
    backgroundColor: 'rgba(38, 37, 34, 0.5)',
  },
  dialog: {width: '100%', maxWidth: 320, padding: 24, borderRadius: 8, backgroundColor: '#FFFFFF'},
  title: {fontFamily: 'ZonaPro-ExtraBold', fontSize: 16, lineHeight: 24, color: '#262522'},
  message: {marginTop: 8, fontFamily: 'ZonaPro-Regular', fontSize: 14, lineHeight: 20, color: '#262522'},
  buttons: {flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', marginTop: 16, gap: 8},
  button: {minWidth: 64, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8},
  action: {fontFamily: 'ZonaPro-SemiBold', fontSize: 14, color: '#1266B8'},
  destructive: {color: '#C23E14'},
});
