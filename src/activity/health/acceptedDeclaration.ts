import {tryOnce} from '../../api/attempts';
import {userService} from '../../api/userService';
import {HealthDeclaration} from './healthDeclaration';
import {updateGAQStatusInCacheIfPresent} from './unfitDays';

type SetIsFit = (isFit: boolean) => void;

/** Whatever follows from a declaration, once the back end has accepted it: from a sheet, a page or a sign-up. */
export function noteAcceptedDeclaration(answer: string, setIsUserGAQFit: SetIsFit): void {
  setIsUserGAQFit(answer === HealthDeclaration.fit || answer === HealthDeclaration.conditionalFit);
  void updateGAQStatusInCacheIfPresent({status: answer});
}

/**
 * Gives the answer that stands, and whether it is the one chosen. There is one a day: an earlier one stands, whether
 * its reply got lost or it was made on another phone.
 */
export async function declareHealth(answer: string, setIsUserGAQFit: SetIsFit) {
  const {data} = await tryOnce<{status: string}>({
    wish: 'declare health',
    again: 'refused',
    byAnybody: true,
    async send(attempt) {
      await userService.declareUserHealthStatus({status: answer}, attempt);
      return {data: {status: answer}};
    },
    async findOut() {
      const {data: current} = await userService.fetchUserHealthStatus();
      return current.hasDeclaredToday ? {data: {status: current.status}} : undefined;
    },
  });
  noteAcceptedDeclaration(data.status, setIsUserGAQFit);
  return {data: {...data, isAsChosen: data.status === answer}};
}
