/*
 * Turns a session's status into a coloured badge, and draws nothing for a status that has none,
 * such as can_join.
 */
import React from 'react';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {BadgeType, GeneralBadge} from '../../ui/cards/badges';
import type {EventSessionDetailRecord} from '../eventsService';

export function SessionBadge({detail}: {detail: EventSessionDetailRecord}) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const {status, availableSlots} = detail;
  switch (status) {
    case 'booked':
      return <GeneralBadge type={BadgeType.Success} text={t('EventDetails-Badge-Booked')} />;
    case 'full':
      return <GeneralBadge type={BadgeType.Error} text={t('EventDetails-Badge-Full')} />;
    case 'canceled':
      return <GeneralBadge type={BadgeType.Error} text={t('EventDetails-Badge-Cancelled')} />;
    case 'few_slots_left': {
      // Only exactly 1 takes the singular text; 3 gives "3" followed by the plural one.
      const unit = availableSlots === 1 ? 'EventDetails-Badge-Slot_Left' : 'EventDetails-Badge-Slots_Left';
      return <GeneralBadge type={BadgeType.Warning} text={`${availableSlots} ${t(unit)}`} />;
    }
    // Returning null lets the caller place the badge without checking the status first.
    default:
      return null;
  }
}
