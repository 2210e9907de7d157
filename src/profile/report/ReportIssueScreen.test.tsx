import {fireEvent, screen} from '@testing-library/react-native';
import {strFromU8, unzipSync} from 'fflate';
import {supportReportsOf} from '../../../sandbox/areas/profile/reports';
import {Navigation} from '../../core/routeNames';
import {KTLRNLogger} from '../../core/logger';
import {authTokenStore} from '../../api/authTokenStore';
import {nativeFileLog} from '../../native/fileLog';
import {zipAsDataUrl} from '../../native/logArchive';
import * as reachability from '../../native/reachability';
import {findButton} from '../../testing/findButton';
import {renderApp} from '../../testing/renderApp';

const field = () => screen.findByLabelText('Description of issue');
const send = async () => fireEvent.press(await findButton('Send'));

test('a report arrives with a log that can be opened and holds no secret', async () => {
  const lines: string[] = [];
  for (const level of ['info', 'error'] as const)
    jest.spyOn(nativeFileLog, level).mockImplementation((tag, text) => void lines.push(`${tag} ${text}`));
  jest
    .spyOn(KTLRNLogger, 'zipLogs')
    .mockRejectedValueOnce(new Error('full'))
    .mockImplementation(async () => zipAsDataUrl({'tavrin.log': lines.join('\n')}));
  const {world, person} = await renderApp({as: 'amara', at: Navigation.ReportIssue});

  fireEvent.changeText(await field(), '');
  await send();
  expect(await screen.findByText('Please insert a description')).toBeVisible();
  fireEvent.changeText(await field(), 'x'.repeat(150));
  fireEvent.changeText(await field(), 'y'.repeat(151));
  expect(await screen.findByText('Maximum 150 characters')).toBeVisible();
  expect((await field()).props.value).toBe('x'.repeat(150));

  fireEvent.changeText(await field(), 'Café 中 steps');
  await send();
  expect(await screen.findByText('Something went wrong. Please try again.')).toBeVisible();
  await send();
  expect(await screen.findByText('Your Diagnostic Report has been sent.')).toBeVisible();
  const [report] = supportReportsOf(world);
  expect(report!.description).toMatch(/^Café 中 steps\n\nDevice Manufacturer: .*\n\n.*Active Tracker/s);
  const log = strFromU8(unzipSync(report!.archive)['tavrin.log']!);
  expect(log).toContain('HttpClient');
  for (const secret of [await authTokenStore.getAccessToken(), person.nric, person.mobileNumber])
    expect(log).not.toContain(secret);
  fireEvent.press(screen.getByText('Go to Home'));
  expect(await screen.findByText('ANNOUNCEMENTS')).toBeVisible();
});

test('a report that can’t go out says why, and its text stays', async () => {
  jest.spyOn(KTLRNLogger, 'zipLogs').mockResolvedValue(zipAsDataUrl({}));
  const {world} = await renderApp({as: 'amara', at: Navigation.ReportIssue});
  fireEvent.changeText(await field(), 'No steps');
  world.faults.push({kind: 'refusal', body: {code: 'LIMIT_REACHED'}, path: 'service-request'});
  await send();
  expect(await screen.findByText(/up to 5 reports daily/)).toBeVisible();
  jest.spyOn(reachability, 'isInternetReachable').mockResolvedValue(undefined);
  await send();
  expect(await screen.findByText('Please check your internet connection')).toBeVisible();
  expect((await field()).props.value).toBe('No steps');
});
