import {needData, needItems} from './answers';
import {InternalServerError} from './errors';

test('a list loses its odd items, and an answer without what is needed is a failure', () => {
  const good = {id: 0, name: 'A', price: null};
  const list = [good, null, 'x', {id: 1}, {id: null, name: 'B'}] as (typeof good)[];
  expect(needItems('id', 'name')({data: list}).data).toEqual([good]);
  for (const data of ['', null, undefined]) expect(() => needData({data})).toThrow(InternalServerError);
  expect(() => needItems('id')({data: '' as unknown as {id: 1}[]})).toThrow(InternalServerError);
  expect(needData({data: 0}).data).toBe(0);
});
