/*
 * Draws two items in a bar that floats over the top of the page: first the way to the session,
 * then the state of its booking. Both are worked out from the session's status on each render, and
 * nothing is kept in between. A press opens the map directly, or goes up through the book and join
 * callbacks.
 */
import React from 'react';
import {StyleSheet} from 'react-native';
import {EventSessionStatus} from '../../api/myScheduleApi';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {ColorType, defaultColor, defaultSpacing, SpacingType} from '../../ui/theme/theme';
import type {EventSessionDetailRecord} from '../eventsService';
import {CrossBig, DirectionsIcon, OpenExternallyIcon, TickBig} from '../icons';
import {ActionBar, type ActionBarItem} from './ActionBar';
import {openMap} from './contacts';
import {useMapUrls} from './useMapUrls';

interface SessionActionBarProps {
  detail: EventSessionDetailRecord;
  /** Missing when the user can't book. */
  book?: () => void;
  join: () => void;
}

const {AVAILABLE, FEW_SLOTS_LEFT, FULL, BOOKED, CAN_JOIN, CANCELED} = EventSessionStatus;
const {VENUE_UPDATED, EVENT_UPDATED, INTENSITY_UPDATED} = EventSessionStatus;
/**
 * Statuses shown as booked, among them the three that tell of an update, so a changed session does
 * not offer its booking again. Typed as a set of strings, so that any status can be looked up.
 */
const HELD = new Set<string>([BOOKED, CAN_JOIN, VENUE_UPDATED, EVENT_UPDATED, INTENSITY_UPDATED]);

const blue = defaultColor(ColorType.Primary, 0);
const grey = defaultColor(ColorType.Base, 2);

/** The way there, and the booking. */
export function SessionActionBar({detail, book, join}: SessionActionBarProps) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  const mapUrls = useMapUrls();
  const {status, isVirtual} = detail;

  const wayThere = (): ActionBarItem => {
    // Directions do not depend on the status: they stay available for a full or canceled session
    // too.
    if (!isVirtual) {
      const directions = {title: t('EventDetails-CTA-Directions'), icon: <DirectionsIcon />, color: blue};
      return {...directions, action: () => openMap(detail, mapUrls)};
    }
    // Joining is visible from the start but grey and without an action until the status is
    // CAN_JOIN; BOOKED alone does not enable it.
    const canJoin = status === CAN_JOIN;
    const color = canJoin ? blue : grey;
    const joining = {title: t('EventDetails-CTA-JoinSession'), icon: <OpenExternallyIcon color={color} />};
    return {...joining, color, disabled: !canJoin, action: canJoin ? join : undefined};
  };

  // Tries held, full and canceled in turn; what is left is offered as a booking, or shown greyed
  // out.
  const bookingItem = (): ActionBarItem => {
    const off = {color: grey, disabled: true};
    const tick = <TickBig color={grey} size={20} />;
    const cross = <CrossBig size={18} />;
    if (HELD.has(status)) return {...off, title: t('EventDetails-Label-Booked'), icon: tick};
    if (status === FULL) return {...off, title: t('EventDetails-Label-SessionFull'), icon: cross};
    if (status === CANCELED) return {...off, title: t('EventDetails-Label-Cancelled'), icon: cross};
    const title = t('EventDetails-CTA-BookNow');
    const isOpen = status === AVAILABLE || status === FEW_SLOTS_LEFT;
    // An open status is not enough. When it is AVAILABLE but book is missing, the title still says
    // to book, yet the item is off. Statuses not named above end here as well.
    if (!isOpen || !book) return {...off, title, icon: tick};
    return {title, icon: <TickBig color={blue} size={20} />, color: blue, action: book};
  };

  return (
    <ActionBar
      items={[wayThere(), bookingItem()]}
      screenName="EventSessionDetailScreen"
      layout={styles.floating}
    />
  );
}

const edge = defaultSpacing(SpacingType.Medium);

/**
 * Placed absolutely, the bar lies over the scrolling content and takes no room of its own; left
 * and right together stretch it to the page's width less both edges.
 */
const styles = StyleSheet.create({floating: {position: 'absolute', top: 0, left: edge, right: edge}});
