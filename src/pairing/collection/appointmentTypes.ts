// The words of appointments. The values are what is sent.

export enum AppointmentType {
  Collection = 'Collection',
  Exchange = 'Exchange',
  GeneralSupport = 'General Support',
}

export enum EligibleStatus {
  UNDER_REQUIRED_AGE = 'UNDER_REQUIRED_AGE',
  GLINTARA_USER = 'GLINTARA_USER',
  ELIGIBLE = 'ELIGIBLE',
  NOT_ELIGIBLE = 'NOT_ELIGIBLE',
  /** The user must join a challenge first. */
  NOT_JOINED_CHALLENGE = 'NOT_JOINED_CHALLENGE',
  /** The user is in the challenge, and must agree to its terms first. */
  MISS_USER_CONSENT = 'MISS_USER_CONSENT',
}
