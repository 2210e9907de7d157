import {itemsWith, needData, needItems, needRecord, numbersOf, recordWith, textsOf} from './answers';
import {InternalServerError} from './errors';

test('a list loses its odd items, and an answer without what is needed is a failure', () => {
  const good = {id: 0, name: 'A', price: null};
  const list = [good, null, 'x', {id: 1}, {id: null, name: 'B'}] as (typeof good)[];
  expect(needItems('id', 'name')({data: list}).data).toEqual([good]);
  for (const data of ['', null, undefined]) expect(() => needData({data})).toThrow(InternalServerError);
  expect(() => needItems('id')({data: '' as unknown as {id: 1}[]})).toThrow(InternalServerError);
  expect(needData({data: 0}).data).toBe(0);
});

test('inside a record, what is odd is left out', () => {
  const odd = [null, {}, 'odd', 7] as never[];
  expect([itemsWith(odd), textsOf(odd), numbersOf(odd)]).toEqual([[], ['odd'], [7]]);
  expect([itemsWith(null), textsOf(undefined)]).toEqual([[], []]);
  const good = {id: 0};
  expect(recordWith(good, 'id')).toBe(good);
  expect(needRecord('id')({data: good}).data).toBe(good);
  for (const data of [null, {}, {id: ''}, [good], 'odd'] as unknown as (typeof good)[]) {
    expect(recordWith(data, 'id')).toBeUndefined();
    expect(() => needRecord('id')({data})).toThrow(InternalServerError);
  }
});
