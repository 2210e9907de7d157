import {tryOnce} from '../../api/attempts';
import {isBusinessRejection} from '../../api/errorCodes';
import {userService} from '../../api/userService';
import {HealthDeclaration} from './healthDeclaration';
import {updateGAQStatusInCacheIfPresent} from './unfitDays';

type SetIsFit = (isFit: boolean) => void;

/** Whatever follows from a declaration, once the back end has accepted it: from a sheet, a page or a sign-up. */
export function noteAcceptedDeclaration(answer: string, setIsUserGAQFit: SetIsFit): void {
  setIsUserGAQFit(answer === HealthDeclaration.fit || answer === HealthDeclaration.conditionalFit);
  void updateGAQStatusInCacheIfPresent({status: answer});
}

async function findTodays() {
  const {data} = await userService.fetchUserHealthStatus();
  return data.hasDeclaredToday ? {data: {status: data.status}} : undefined;
}

/**
 * Gives the answer that stands, and whether it is the one chosen. There is one a day: an earlier one stands, whether
 * its reply got lost or it was made on another phone.
 */
export async function declareHealth(answer: string, setIsUserGAQFit: SetIsFit) {
  const {data} = await tryOnce<{status: string}>({
    wish: 'declare health',
    again: 'refused',
    async send(attempt) {
      await userService.declareUserHealthStatus({status: answer}, attempt);
      return {data: {status: answer}};
    },
    findOut: findTodays,
  }).catch(async (failure: unknown) => {
    // This phone may know of no earlier one.
    const todays = isBusinessRejection(failure) ? await findTodays() : undefined;
    if (!todays) throw failure;
    return todays;
  });
  noteAcceptedDeclaration(data.status, setIsUserGAQFit);
  return {data: {...data, isAsChosen: data.status === answer}};
}
