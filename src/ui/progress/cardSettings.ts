// The back end lays out some cards itself. Its settings come by name, and any of them may be missing or new.
import type {ImageSourcePropType} from 'react-native';
import {ColorType, defaultColor} from '../theme/theme';

const spacings = new Map([
  ['smallest', 4],
  ['small', 8],
  ['medium', 16],
]);

export const getSpacing = (name?: string): number => spacings.get(name ?? '') ?? 24;

const orderOf = ({order}: {order?: number}) => (typeof order === 'number' ? order : Infinity);

/** Equal orders keep their sequence; what has none comes last. */
export const inOrder = <Item extends {order?: number}>(items: readonly Item[]): Item[] =>
  [...items].sort((a, b) => (orderOf(a) === orderOf(b) ? 0 : orderOf(a) - orderOf(b)));

/** A colour of the theme by its role; undefined for a role that the theme doesn't know. */
export const colorOfRole = (role: string, shade: number): string | undefined =>
  Object.values<string>(ColorType).includes(role) ? defaultColor(role as ColorType, shade) : undefined;

/** A dotted name is a path into the group of pictures. */
export function pictureByName(group: object, name = ''): ImageSourcePropType | undefined {
  let found: unknown = group;
  for (const part of name.split('.')) {
    if (typeof found !== 'object' || found === null || !Object.hasOwn(found, part)) return undefined;
    found = (found as Record<string, unknown>)[part];
  }
  return found as ImageSourcePropType;
}
