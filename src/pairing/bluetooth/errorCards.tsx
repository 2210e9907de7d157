import React from 'react';
import {joinWithDelimiter, pascalCase} from '../../core/text';
import {TRACKER_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {InfoType} from '../../ui/cards/CardWrapper';
import {NudgeCard} from '../../ui/cards/NudgeCard';
import {WarningIcon} from '../../ui/icons/marks';
import {TRACKER_ERRORS} from '../../tracker/vocabulary';

/** What went wrong with Bluetooth: text keys, or texts that are already translated. */
export interface ErrorViewModel {
  title: string;
  description: string;
  /** "Try again" when missing. */
  linkText?: string;
}

const errorCard = (name: string, linkText?: string): ErrorViewModel => ({
  title: `PairViaBluetooth-NudgeCard-${name}-Title`,
  description: `PairViaBluetooth-NudgeCard-${name}-Desc`,
  linkText,
});

export const TrackerNotFoundError = errorCard('TrackerNotFound', 'Global-CTA-SearchAgain');
export const BluetoothIsOffError = errorCard('UnableDetectBluetooth');
export const AndroidLocationPermissionNotGrantedError = errorCard('UnableToAccessLocation');
export const GenericBluetoothError = errorCard('GenericBluetoothError');

/** For what the user can put right in the phone's settings. */
export function errorCardOf(failure: unknown): ErrorViewModel | undefined {
  switch ((failure as {code?: unknown} | null)?.code) {
    case TRACKER_ERRORS.BLE_IS_OFF:
      return BluetoothIsOffError;
    case TRACKER_ERRORS.LOCATION_NOT_GRANTED:
      return AndroidLocationPermissionNotGrantedError;
    default:
      return undefined;
  }
}

interface BluetoothErrorCardProps {
  error: ErrorViewModel;
  appAnalyticsId: string;
  /** Without it the card has no link. */
  onPress?: () => void;
  /** The link's part of the identifier; else the name of its text. */
  linkName?: string;
}

export function BluetoothErrorCard({error, appAnalyticsId, onPress, linkName}: BluetoothErrorCardProps) {
  const {t} = useTranslation(TRACKER_MANAGEMENT);
  const {title, description, linkText = 'Global-CTA-TryAgain'} = error;
  return (
    <NudgeCard
      behaviour={{status: InfoType.Error}}
      icon={<WarningIcon />}
      title={t(title)}
      description={t(description)}
      appAnalyticsId={appAnalyticsId}
      link={
        onPress && {
          text: t(linkText),
          appAnalyticsId: joinWithDelimiter([appAnalyticsId, linkName ?? pascalCase(linkText)]),
          onPress,
        }
      }
    />
  );
}
