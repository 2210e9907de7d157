// Answers are checked where they come in, so that screens can rely on them:
//   client().get<Offer[]>('/offers').then(needItems('id', 'name'))
import {KTLRNLogger} from '../core/logger';
import {InternalServerError} from './errors';
import type {ApiResult} from './httpClient';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** An empty answer is a failure, with a message and a way to try again: else the page would stay blank. */
export function needData<Data>(result: ApiResult<Data>): ApiResult<NonNullable<Data>> {
  const {data} = result;
  if (data === null || data === undefined || data === '')
    throw new InternalServerError('The answer is empty');
  return {...result, data};
}

/** Drops the items that lack one of these fields: they cost themselves, not the list. No list gives an empty one. */
export function itemsWith<Item>(list: readonly Item[] | null | undefined, ...fields: (keyof Item)[]): Item[] {
  if (!Array.isArray(list)) return [];
  const items = list.filter(
    item => isRecord(item) && fields.every(field => (item[field as string] ?? '') !== ''),
  );
  if (items.length < list.length) {
    KTLRNLogger.error('Brisko', {
      message: 'Items of a list were left out',
      fields,
      count: list.length - items.length,
    });
  }
  return items;
}

/** For an answer that is a list of its own: what is no list is a failure, an odd item is dropped. */
export const needItems =
  <Field extends string>(...fields: Field[]) =>
  <Item extends {[Name in Field]?: unknown}>(result: ApiResult<Item[]>): ApiResult<Item[]> => {
    if (!Array.isArray(result.data)) throw new InternalServerError('The answer is no list');
    return {...result, data: itemsWith(result.data, ...fields)};
  };
