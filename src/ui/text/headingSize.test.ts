/*
 * Checks that a heading of 28 keeps its size when its longest unbroken word fits, and shrinks when
 * not.
 */
import {headingSize} from './headingSize';

const phone = {width: 360, height: 780, scale: 2, fontScale: 1};
const large = {...phone, fontScale: 1.5};

// The last case: 13 letters of 0.6 make 7.8, and (360 - 96) / 1.5 / 7.8 gives 22.
test.each([
  ['a heading whose words fit', 'Complete your emergency contact', phone, 28],
  [
    'a Chinese sentence, which may break anywhere',
    '您的健身应用程序已连接，现在就开始记录您的活动吧',
    large,
    28,
  ],
  ['a Tamil word that finds no room', 'QR குறியீடு செல்லுபடியாகவில்லை', phone, 16],
  ['a Tamil word of wide letters', 'ஆய்வின் இணைப்பு கிடைக்கவில்லை', {...large, width: 320}, 13],
  ['a long word in a large font', 'Get Active Questionnaire', large, 22],
])('%s', (_, text, window, size) => expect(headingSize(text, 28, window)).toBe(size));
