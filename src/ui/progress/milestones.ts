// A bar of several segments, each of which ends at a milestone.

export interface ProgressMarker {
  /** In the unit of the progress. */
  position: number;
  /** At the segment's right end, above and below the bar. */
  topLabel?: string;
  bottomLabel?: string;
  /** "heart" or "star", after the label. */
  topIcon?: string;
  bottomIcon?: string;
}

/** The share of the segment's own way that is done, in per cent. */
export function calculateProgress(
  markers: readonly ProgressMarker[],
  index: number,
  progress: unknown,
  magnitude?: number,
): number {
  const marker = markers[index];
  if (!marker) return 0;
  const done = typeof progress === 'number' && !Number.isNaN(progress) ? progress : 0;
  if (done >= marker.position) return 100;

  const left = marker.position - done;
  // Only the last part of the way is shown.
  if (magnitude) return magnitude > left ? 100 - (100 * left) / magnitude : 0;
  if (index === 0) return (100 * done) / marker.position;
  const start = markers[index - 1]!.position;
  return done >= start ? 100 - (100 * left) / (marker.position - start) : 0;
}

/** How much of the bar each segment takes, from 0 to 1. */
export function segmentShares(markers: readonly ProgressMarker[]): number[] {
  const total = markers.at(-1)?.position ?? 0;
  return markers.map(({position}, index) =>
    total > 0 ? (position - (markers[index - 1]?.position ?? 0)) / total : 1 / markers.length,
  );
}
