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
 * Gives the answer that stands. There is one a day: when the back end had taken an earlier one whose reply got
 * lost, that one stands, whatever has been chosen since.
 */
export async function declareHealth(answer: string, setIsUserGAQFit: SetIsFit) {
  const result = await tryOnce<{status: string}>({
    wish: 'declare health',
    async send() {
      await userService.declareUserHealthStatus({status: answer});
      return {data: {status: answer}};
    },
    async findOut() {
      const {data} = await userService.fetchUserHealthStatus();
      return data.hasDeclaredToday ? {data: {status: data.status}} : undefined;
    },
  });
  noteAcceptedDeclaration(result.data.status, setIsUserGAQFit);
  return result;
}
