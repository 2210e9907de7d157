/*
 * Checks that scans 0 and 2 meet under their shared day although scan 1, from another day, lies
 * between them.
 */
import type {PdrScan} from './outletsApi';
import {scansByDay} from './scanSections';

test('each day stands once, where it is first named', () => {
  const scans = ['2026-12-20', '2026-12-21', '2026-12-20'].map((scanDate, id) => ({scanDate, id: `${id}`}));
  const sections = scansByDay(scans as PdrScan[]).map(({title, data}) => [
    title,
    data.map(({id}) => id).join(),
  ]);
  expect(sections).toEqual([
    ['20 Dec 2026', '0,2'],
    ['21 Dec 2026', '1'],
  ]);
});
