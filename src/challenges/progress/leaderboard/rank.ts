/** Zero for whatever is no rank. */
export function readRank(rank: unknown): number {
  const number = typeof rank === 'string' ? parseInt(rank, 10) : rank;
  return typeof number === 'number' && Number.isFinite(number) ? number : 0;
}

const suffixes = new Map([
  [1, 'st'],
  [2, 'nd'],
  [3, 'rd'],
]);

/** English in every language, as the figures beside it are. */
export const ordinalSuffix = (rank: number): string =>
  (Math.floor(rank / 10) % 10 === 1 ? undefined : suffixes.get(rank % 10)) ?? 'th';
