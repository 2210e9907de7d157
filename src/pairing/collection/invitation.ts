import {dayjs} from '../../core/dates';
import {AppointmentType} from './appointmentTypes';

interface Invitation {
  name: string;
  type: AppointmentType | undefined;
  /** Until the person who was appointed must have gone. */
  days: number;
  now?: number;
}

/** In English in every language: the staff at the centre read it. */
export function invitationText({name, type, days, now = Date.now()}: Invitation): string {
  const isCollection = type === AppointmentType.Collection;
  const date = dayjs(now).add(days, 'day').locale('en').format('DD MMM YYYY');
  const verb = isCollection ? 'collect' : 'exchange';
  const whatToBring = isCollection
    ? 'the appointment booking confirmation email or sms.'
    : `${name}'s faulty MVL fitness tracker, appointment booking confirmation email or SMS.`;
  return (
    `${name} is inviting you to ${verb} a MVL fitness tracker on their behalf by ${date}. ` +
    `Please present the QR code when attending the appointment together with ${whatToBring}`
  );
}
