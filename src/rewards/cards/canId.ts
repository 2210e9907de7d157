// The numbers of cards and memberships outside the app.

export const CAN_ID_MAX_LENGTH = 16;
export const MEMBER_ID_MAX_LENGTH = 20;

const WEIGHTS = [2, 9, 8, 7, 6, 5, 4, 3, 2, 9, 8, 7, 6, 5, 4];

/** The number on the back of a transit card; its last digit checks the others. */
export function isValidCanID(text: string): boolean {
  if (!/^\d{16}$/.test(text)) return false;
  if (text.startsWith('1111') && text[4] !== '7') return false;
  const sum = WEIGHTS.reduce((total, weight, index) => total + weight * Number(text[index]), 0);
  return Number(text[15]) === (sum % 11) % 10;
}

export const isValidMemberID = (text: string, shortest: number): boolean =>
  text.length >= shortest && text.length <= MEMBER_ID_MAX_LENGTH && /^[a-zA-Z0-9]+$/.test(text);
