const saysSomething = (item: unknown): boolean =>
  typeof item === 'object' ? !!item && Object.keys(item).length > 0 : item !== undefined;

/** Without the empty items of its lists: for one of them, SurveyJS draws nothing at all. */
export function drawableSurvey<Part>(part: Part): Part {
  if (Array.isArray(part)) return part.filter(saysSomething).map(drawableSurvey) as Part;
  if (typeof part !== 'object' || !part) return part;
  return Object.fromEntries(
    Object.entries(part).map(([name, value]) => [name, drawableSurvey(value)]),
  ) as Part;
}
