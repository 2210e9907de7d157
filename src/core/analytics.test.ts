import {TavrRNFirebase} from '../native/firebase';
import {createNativeErrorObj, logAnalyticsEvent, parseStack} from './analytics';

test.each([
  ['screen_view', 1],
  ['screen-view', 0],
  ['screen view', 0],
  ['', 0],
])('an event named "%s" is sent %d times', (name, times) => {
  const send = jest.spyOn(TavrRNFirebase, 'logAnalyticsEvent').mockReset();
  logAnalyticsEvent({name, params: {}});
  expect(send).toHaveBeenCalledTimes(times);
});

test.each([
  ['    at Home (https://a.example/index.js?dev=true:12:34)', 'Home', 'https://a.example/index.js:12:34'],
  ['    at anonymous (address at index.android.bundle:1:2345)', 'anonymous', 'index.android.bundle:1:2345'],
  ['    at https://a.example/index.js:1:2', '<unknown>', 'https://a.example/index.js:1:2'],
  ['    at map (native)', 'map', 'native:0:0'],
  ['draw@https://a.example/index.js:5:6', 'draw', 'https://a.example/index.js:5:6'],
])('the frame "%s" is reported', (line, fn, file) => {
  const {frames} = createNativeErrorObj(
    new Error(),
    parseStack(`TypeError: a@b.example is no user\n${line}`),
  );
  expect(frames).toEqual([expect.objectContaining({src: line.trim(), fn, file})]);
});

test('a frame that says nothing, and a message that says too much', () => {
  expect(createNativeErrorObj('No user S1234567D', [{}])).toEqual({
    message: 'No user ***',
    frames: [{src: undefined, line: 0, col: 0, fn: '<unknown>', file: '<unknown>:0:0'}],
  });
});
