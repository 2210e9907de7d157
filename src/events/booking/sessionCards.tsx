/*
 * Draws the cards and labels for sessions at two moments: while they are being chosen and after
 * the booking was tried. The cards share one layout of day, time and status label, and differ in
 * their frame and in whether they can be pressed. None of them holds a selection: they show what
 * they are given and report a press through a callback. The head and the selected label are
 * exported because the children's card uses them too.
 */
import React, {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {joinWithDelimiter} from '../../core/text';
import {sha256Hex} from '../../core/signing';
import {EVENT_MANAGEMENT} from '../../i18n/namespaces';
import {useTranslation} from '../../i18n/useTranslation';
import {CardWrapper} from '../../ui/cards/CardWrapper';
import {ParaMed, ParaSmall, ParaSmallest} from '../../ui/text/text';
import {ColorName, defaultSpacing, FontWeight, SpacingType} from '../../ui/theme/theme';
import type {SessionRegistrationOutcome, UpcomingSession} from '../eventsService';
import {Cross, Tick} from '../icons';

/**
 * The part that a session on offer and a booked or failed one have in common, so that one
 * component can draw the times of both.
 */
type Times = Pick<UpcomingSession, 'weekdayFull' | 'date' | 'startTime' | 'endTime'>;

interface CardHeadProps {
  title: string;
  /** Stands at the end of the title's row. */
  label?: ReactNode;
  /**
   * Affects the title alone; a label brings its own colour.
   */
  color?: string;
}

/**
 * The title takes the free width of the row, and the label may wrap below it when space is short.
 */
export const CardHead = ({title, label, color}: CardHeadProps) => (
  <View style={styles.head}>
    <ParaMed text={title} weight={FontWeight.ExtraBold} color={color} layout={styles.title} />
    {label}
  </View>
);

/**
 * StatusLabel and the styles are constants declared further down. That works because they are read
 * when the label is drawn, after the whole module has run; using them at the top level here would
 * throw.
 */
export function SelectedLabel() {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  return (
    <StatusLabel icon={<Tick />} text={t('Global-StatusLabel-Selected')} color={ColorName.DelightGreen} />
  );
}

const StatusLabel = ({icon, text, color}: {icon: ReactNode; text: string; color: string}) => (
  <View style={styles.label}>
    {icon}
    <ParaSmallest text={text} weight={FontWeight.SemiBold} color={color} />
  </View>
);

/**
 * Day and times are joined as they come, with no parsing or conversion between time zones. A
 * fragment leaves the spacing to the surrounding card.
 */
const SessionTimes = ({session, label}: {session: Times; label?: ReactNode}) => (
  <>
    <CardHead title={`${session.weekdayFull} ${session.date}`} label={label} />
    <ParaSmall text={`${session.startTime} - ${session.endTime}`} weight={FontWeight.SemiBold} />
  </>
);

interface BookingSessionCardProps {
  upcomingSession: UpcomingSession;
  hasSelected: boolean;
  stateChanged: (id: string, selected: boolean) => void;
  screenName: string;
}

/**
 * A session the user can tick or untick. The label follows hasSelected, so it appears once the
 * parent has taken up the change. Analytics gets a hash of the session's id in place of the id.
 */
export const BookingSessionCard = ({
  upcomingSession,
  hasSelected,
  stateChanged,
  screenName,
}: BookingSessionCardProps) => (
  <CardWrapper
    behaviour={{
      selected: hasSelected,
      // Adds the id, so a list can give all its cards the same kind of handler.
      onStateChange: selected => stateChanged(upcomingSession.id, selected),
    }}
    appAnalyticsId={joinWithDelimiter([screenName, 'BookingSessionCard'])}
    appAnalyticsParams={{upcomingSessionId: sha256Hex(upcomingSession.id)}}
  >
    <SessionTimes session={upcomingSession} label={hasSelected ? <SelectedLabel /> : null} />
  </CardWrapper>
);

/** The session on the screen: always part of the booking. */
export const DefaultBookingSessionCard = ({
  upcomingSession,
  screenName,
}: Pick<BookingSessionCardProps, 'upcomingSession' | 'screenName'>) => (
  <FramedCard
    color={ColorName.DelightGreen}
    id={joinWithDelimiter([screenName, 'DefaultBookingSessionCard'])}
  >
    <SessionTimes session={upcomingSession} label={<SelectedLabel />} />
  </FramedCard>
);

/**
 * One session from the answer to a booking. It can't be pressed, as the attempt is over.
 */
export function RegisteredSessionCard({
  session,
  screenName,
}: {
  session: SessionRegistrationOutcome;
  screenName: string;
}) {
  const {t} = useTranslation(EVENT_MANAGEMENT);
  // An exact match: any other status, also one this code doesn't know, is shown as failed.
  const isBooked = session.status === 'Booked';
  // Used for both frame and label, so they can't disagree.
  const color = isBooked ? ColorName.DelightGreen : ColorName.HotCinnamon;
  // The reason depends on its text alone, not on the status, so a booked session that comes with
  // one shows it too.
  return (
    <FramedCard color={color} id={joinWithDelimiter([screenName, 'RegisteredSessionCard'])}>
      <SessionTimes
        session={session}
        label={
          <StatusLabel
            icon={isBooked ? <Tick /> : <Cross />}
            text={t(isBooked ? 'Global-StatusLabel-Booked' : 'Global-StatusLabel-FailedToBook')}
            color={color}
          />
        }
      />
      {session.statusReason ? (
        <ParaSmall text={session.statusReason} weight={FontWeight.SemiBold} color={ColorName.LinenDark} />
      ) : null}
    </FramedCard>
  );
}

/**
 * A plain view without press handling, which is what makes the default session impossible to
 * untick. The id serves as testID and isn't sent to analytics from here.
 */
const FramedCard = ({color, id, children}: {color: string; id: string; children: ReactNode}) => (
  <View style={[styles.framed, {borderColor: color}]} testID={id}>
    {children}
  </View>
);

/**
 * The title's basis of 40% matters together with flexWrap: the label moves to a new line when the
 * row can't hold both.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    gap: defaultSpacing(SpacingType.Small),
  },
  title: {flex: 1, flexBasis: '40%'},
  label: {flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 22},
  framed: {
    padding: defaultSpacing(SpacingType.Medium),
    borderWidth: 2,
    borderRadius: 4,
    backgroundColor: ColorName.White,
  },
});
