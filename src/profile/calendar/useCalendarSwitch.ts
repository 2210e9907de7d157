/*
 * Keeps the calendar switch, the stored preference and the phone's calendar permission in step. A
 * press moves the switch at once, and the slower work behind it either confirms that position or
 * puts it back. Turning on goes through the permission and a first sync, and any failure there
 * ends in off; turning off asks for confirmation first.
 */
import {useEffect, useRef, useState} from 'react';
import {KTLRNLogger} from '../../core/logger';
import {AsyncStorageUtils, StorageKeys} from '../../core/storage';
import {calendarSync} from '../../events/calendarSync';
import {USER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {Alert} from '../../native/alert';
import {deviceCalendar} from '../../native/deviceCalendar';
import {platformUtils} from '../../native/platform';
import {TavrLibSettings} from '../../native/systemSettings';

/** The system won't ask again: only its settings help. */
async function isAccessRefused(): Promise<boolean> {
  const access = await deviceCalendar.readAccess();
  // The value that means refusal differs by platform. Outside iOS, 'denied' is not treated as
  // final, so the permission is requested again.
  return access === (platformUtils.isiOS() ? 'denied' : 'restricted');
}

async function readChoice(): Promise<boolean> {
  const [isWanted, access] = await Promise.all([
    AsyncStorageUtils.getObject<boolean>(StorageKeys.PREFERENCE_CALENDAR),
    deviceCalendar.readAccess(),
  ]);
  // Nothing stored counts as off. If access was withdrawn in the system settings, the switch shows
  // off although the stored choice stays true.
  return isWanted === true && access === 'authorized';
}

/** Whether bookings are mirrored into the phone's calendar, and what a press on the switch leads to. */
export function useCalendarSwitch() {
  const {t} = useTranslation(USER_MANAGEMENT);
  const [isOn, setIsOn] = useState(false);
  // A ref, because the callback of the first read belongs to the first render and would not see
  // later state. Once the switch has been pressed, a late read must not overwrite it.
  const isTouched = useRef(false);
  useEffect(() => {
    readChoice().then(
      choice => isTouched.current || setIsOn(choice),
      () => undefined,
    );
  }, []);

  // The switch moves before the write ends. The promise is returned so that startMirroring can
  // wait for the write.
  const choose = (choice: boolean): Promise<void> => {
    setIsOn(choice);
    return AsyncStorageUtils.setObject(StorageKeys.PREFERENCE_CALENDAR, choice);
  };
  const turnOff = () => void choose(false);

  const startMirroring = async () => {
    if ((await deviceCalendar.requestAccess()) !== 'authorized') return turnOff();
    // Stored before the first run: one that ends late must not write over a newer choice, or another login's.
    await choose(true);
    await calendarSync.syncEvents();
  };

  // Both buttons end in off, undoing the early move made by the press. The alert can't be
  // dismissed otherwise, so the switch isn't left on without access.
  const explainRefusal = () =>
    Alert.alert(
      t('Settings-Calendar-Permission-Title'),
      t('Settings-Calendar-Permission-Desc'),
      [
        {text: t('Settings-Cancel'), style: 'cancel', onPress: turnOff},
        {
          text: t('Settings-GoTo-Settings'),
          onPress() {
            turnOff();
            void TavrLibSettings.openSettings();
          },
        },
      ],
      {cancelable: false},
    );

  const turnOn = async () => {
    try {
      // The await matters: without it a rejected permission request, write or sync would escape
      // this catch and leave the switch on.
      if (await isAccessRefused()) explainRefusal();
      else await startMirroring();
    } catch (error) {
      KTLRNLogger.error('Brisko', {message: 'The calendar could not be synced', error});
      turnOff();
    }
  };

  // While the question is open the switch already shows off, but the stored choice is still true.
  // 'No' therefore only has to restore the visible state.
  const askToTurnOff = () =>
    Alert.alert(
      t('Settings-TurnOff-Sync-Title'),
      t('Settings-TurnOff-Sync-Desc'),
      [
        {text: t('Settings-No'), style: 'cancel', onPress: () => setIsOn(true)},
        {text: t('Settings-TurnOff'), style: 'destructive', onPress: turnOff},
      ],
      {cancelable: false},
    );

  return {
    isOn,
    flip() {
      isTouched.current = true;
      setIsOn(!isOn);
      // isOn still holds the value from before the press, since setting state doesn't change it
      // within this render.
      if (isOn) askToTurnOff();
      else void turnOn();
    },
  };
}
