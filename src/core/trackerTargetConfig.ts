import {AppConfig} from './appConfig';

export const trackerTargetConfig = {
  /** The build uses the reduced daily step target. */
  get isStepTargetEnable(): boolean {
    return AppConfig.stepTargetToggle === 'true';
  },
  get isEligibleBasedOnCollectionDate(): boolean {
    return AppConfig.eligibilityBasedOnCollectionDateToggle === 'true';
  },
};
