// Answers are checked where they come in, so that screens can rely on them:
//   client().get<Offer[]>('/offers').then(needItems('id', 'name'))
//   client().get<Offer>('/offers/7').then(needRecord('name'))
// What fails is the whole answer. Inside a record, `itemsWith` and `recordWith` leave out what is odd.
import {KTLRNLogger} from '../core/logger';
import {InternalServerError} from './errors';
import type {ApiResult} from './httpClient';

const isEmpty = (value: unknown): boolean => value === null || value === undefined || value === '';

const hasFields = (value: unknown, fields: readonly PropertyKey[]): boolean =>
  typeof value === 'object' &&
  value !== null &&
  !Array.isArray(value) &&
  fields.every(field => !isEmpty((value as Record<PropertyKey, unknown>)[field]));

/** An empty answer is a failure, with a message and a way to try again: else the page would stay blank. */
export function needData<Data>(result: ApiResult<Data>): ApiResult<NonNullable<Data>> {
  if (isEmpty(result.data)) throw new InternalServerError('The answer is empty');
  return result as ApiResult<NonNullable<Data>>;
}

/** For an answer that says nothing without these fields. */
export const needRecord =
  <Field extends string = never>(...fields: Field[]) =>
  <Data extends {[Name in Field]?: unknown} | null | undefined>(result: ApiResult<Data>) => {
    if (!hasFields(result.data, fields)) throw new InternalServerError('The answer lacks what is needed');
    return result as ApiResult<NonNullable<Data>>;
  };

/** Undefined for what is no record, or lacks one of these fields. */
export const recordWith = <Data extends object>(
  record: Data | null | undefined,
  ...fields: (keyof Data)[]
): Data | undefined => (hasFields(record, fields) ? record! : undefined);

/** Drops what is no record, is empty or lacks one of these fields: it costs itself, not the list. No list gives an empty one. */
export const itemsWith = <Item>(
  list: readonly Item[] | null | undefined,
  ...fields: (keyof Item)[]
): Item[] => usableOf(list, item => hasFields(item, fields) && Object.keys(item as object).length > 0);

/** The same for lists of plain texts and numbers. */
export const textsOf = (list: readonly string[] | null | undefined): string[] =>
  usableOf(list, item => typeof item === 'string' && !!item);
export const numbersOf = (list: readonly number[] | null | undefined): number[] =>
  usableOf(list, item => typeof item === 'number');

function usableOf<Item>(list: readonly Item[] | null | undefined, isUsable: (item: Item) => boolean): Item[] {
  if (!Array.isArray(list)) return [];
  const items = (list as Item[]).filter(isUsable);
  const count = list.length - items.length;
  if (count) KTLRNLogger.error('Brisko', {message: 'Items of a list were left out', count});
  return items;
}

/** For an answer that is a list of its own: what is no list is a failure, an odd item is dropped. */
export const needItems =
  <Field extends string = never>(...fields: Field[]) =>
  <Item extends {[Name in Field]?: unknown}>(result: ApiResult<Item[]>): ApiResult<Item[]> => {
    if (!Array.isArray(result.data)) throw new InternalServerError('The answer is no list');
    return {...result, data: itemsWith(result.data, ...fields)};
  };
