import {tryOnce} from '../api/attempts';
import {BFFErrorCodes} from '../api/errorCodes';
import {eventsApi, type ChildrenAttendance} from '../events/eventsService';

/** After a lost answer, "they have checked in already" is the answer. */
export const checkInChildrenOnce = (attendance: ChildrenAttendance) =>
  tryOnce<unknown>({
    wish: `check in ${attendance.dependentIds.join()} ${attendance.attendanceId}`,
    again: 'refused',
    send: attempt => eventsApi.checkinDependents(attendance, attempt),
    findOut: async (_attempt, refusal) =>
      refusal?.code === BFFErrorCodes.DEPENDENT_ATTENDANCE_ALREADY_CHECKIN ? {data: null} : undefined,
  });
