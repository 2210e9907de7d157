import {InfoType} from '../../ui/cards/CardWrapper';
import {Validity} from '../ValidityEllipse';
import type {HealthStatus} from './healthDeclaration';

/** Title, description and event text are keys of the user texts; the back end's own texts pass through. */
export interface HealthStatusCard {
  title: string;
  description: string;
  isWarning: boolean;
  status: InfoType;
  validity: string;
  /** Made by the back end; shown as it stands. */
  validityText: string;
  eventStatus?: InfoType;
  eventText?: string;
}

const statusOf: Record<string, InfoType> = {
  [Validity.valid]: InfoType.Default,
  [Validity.expiring]: InfoType.Warning,
};

/** Says how long the declaration holds, and why it can't be changed now. */
export function healthStatusCardOf(
  {validity, validityText, validityInformation, hasDeclaredToday}: Partial<HealthStatus>,
  hasActiveSession: boolean,
): HealthStatusCard | null {
  if (!validity || !validityText || validity === Validity.none) return null;
  const pill = {validity, validityText};
  const status = statusOf[validity] ?? InfoType.Error;
  if (hasDeclaredToday) {
    return {
      ...pill,
      title: 'HealthDeclaration-NudgeCard-GAQ-Valid-Title',
      description: 'HealthDeclaration-NudgeCard-GAQ-ValidDisabled-Desc-V2',
      isWarning: false,
      status,
    };
  }
  if (hasActiveSession) {
    return {
      ...pill,
      title: 'HealthDeclaration-NudgeCard-Active-Session-Title',
      description: 'HealthDeclaration-NudgeCard-Active-Session-Desc',
      isWarning: false,
      status: InfoType.Warning,
      eventStatus: InfoType.Warning,
      eventText: 'HealthDeclaration-NudgeCard-Active-Session-In-Progress-Label',
    };
  }
  return {
    ...pill,
    title:
      validity === Validity.valid
        ? 'HealthDeclaration-NudgeCard-GAQ-Valid-Title'
        : 'HealthDeclaration-NudgeCard-GAQUpdate-Title',
    description: validityInformation || 'HealthDeclaration-NudgeCard-Default-Desc',
    isWarning: validity !== Validity.valid,
    status,
  };
}
