const FIRST_S_YEAR = 68;

export const userProfileUtils = {
  /** Weight in kilograms, height in centimetres; not-a-number when either is missing. */
  calculateBMI(weight: number, height: number): number {
    if (!weight || !height) return NaN;
    const bmi = weight / (height / 100) ** 2;
    return Number(bmi.toFixed(1));
  },

  /** Identity numbers of people born from 1968 on begin with their year of birth. */
  nricToYobGenerator(identifier: string): string | null {
    if (identifier.length !== 9) return null;
    const digits = parseInt(identifier.slice(1, 3), 10);
    if (Number.isNaN(digits)) return null;
    if (identifier.startsWith('S') && digits >= FIRST_S_YEAR) return String(1900 + digits);
    return identifier.startsWith('T') ? String(2000 + digits) : null;
  },
};
