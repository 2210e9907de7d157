/** Deep equality of the plain values that travel as JSON. */
export function isDeepEqual(a: unknown, b: unknown): boolean {
  // Object.is takes NaN as equal to itself, but 0 and -0 as different.
  if (Object.is(a, b)) return true;
  if (typeof a !== 'object' || typeof b !== 'object' || a === null || b === null) return false;
  // Without this an empty list would equal an empty object, as neither has keys.
  if (Array.isArray(a) !== Array.isArray(b)) return false;
  const [left, right] = [a as Record<string, unknown>, b as Record<string, unknown>];
  const keys = Object.keys(left);
  // Equal counts aren't enough: {a: undefined} and {b: undefined} differ only in the key's name.
  return (
    keys.length === Object.keys(right).length &&
    keys.every(key => Object.hasOwn(right, key) && isDeepEqual(left[key], right[key]))
  );
}
