import {percentEscape, reportText} from './reportText';

test('a report holds what the user wrote, the phone and the tracker, escaped for the service desk', () => {
  const device = 'App Version: 1.0.0';
  const tracker = {deviceId: '7', model: 'RUDIV3', name: 'RUDIV3_7', displayInformation: {name: 'Rudiv'}};
  expect(reportText({description: 'No steps', device, tracker: tracker as never})).toBe(
    'No steps\n\nApp Version: 1.0.0\n\nActive Tracker Model: Rudiv\nActive Tracker Device Id: 7\nActive Tracker Name: RUDIV3_7',
  );
  expect(reportText({description: ' ', device, tracker: null})).toMatch(/\n\nNo Active Tracker paired$/);
  expect(percentEscape('a b\n@*_+-./é中%')).toBe('a%20b%0A@*_+-./%E9%u4E2D%25');
});
