import {HealthDeclaration} from './healthDeclaration';
import {updateGAQStatusInCacheIfPresent} from './unfitDays';

/** Whatever follows from a declaration, once the back end has accepted it: from a sheet, a page or a sign-up. */
export function noteAcceptedDeclaration(answer: string, setIsUserGAQFit: (isFit: boolean) => void): void {
  setIsUserGAQFit(answer === HealthDeclaration.fit || answer === HealthDeclaration.conditionalFit);
  void updateGAQStatusInCacheIfPresent({status: answer});
}
