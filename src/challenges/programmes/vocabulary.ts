// The words that challenges, series and partner programmes share. The values are what the back end sends.

export const ProgrammeType = {
  CHALLENGES: 'CHALLENGES',
  PARTNER_PROGRAMME: 'PartnerProgramme',
  SERIES: 'SERIES',
} as const;

export const RecommendedProgrammeType = {...ProgrammeType, ARTICLE: 'Article'} as const;

export const ProgrammeState = {NOT_STARTED: 'NOT_STARTED', STARTED: 'STARTED', ENDED: 'ENDED'} as const;
export type ProgrammeState = keyof typeof ProgrammeState;

/** Of the user, in a programme. */
export const RegistrationStatus = {WITHDRAWN: 'WITHDRAWN', ACTIVE: 'ACTIVE', PENDING: 'PENDING'} as const;
export type RegistrationStatus = keyof typeof RegistrationStatus;
