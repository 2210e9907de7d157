/** Of kilometres. The number is shown as it comes. */
export function getDistanceLabel(distance: number): string {
  // 0.555 * 1000 is 555.0000000000001.
  if (distance < 1) return `(${Number((distance * 1000).toPrecision(12))}m)`;
  return `(${distance > 50 ? '>50' : distance}km)`;
}
