// What the installed apps ask of the phone and of its user. Each line has its reason in the app: whoever
// needs another, or installs a library that brings one along, says so here.
import assert from 'node:assert/strict';
import {readFileSync} from 'node:fs';
import path from 'node:path';
import {test} from 'node:test';
import {androidManifest} from './projects/androidManifest';
import {iphoneInfo} from './projects/iphoneInfo';
import {makeProjects} from './projects/makeProjects';

const projects = makeProjects('go.example.org');

test('the Android app asks for what it needs, and for nothing else', async () => {
  assert.deepEqual(await androidManifest(projects), {
    permissions: [
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'ACCESS_NETWORK_STATE',
      'CAMERA',
      'INTERNET',
      'POST_NOTIFICATIONS',
      'READ_CALENDAR',
      // Later systems let people choose pictures without it.
      'READ_EXTERNAL_STORAGE up to 32',
      'VIBRATE',
      'WRITE_CALENDAR',
      'WRITE_EXTERNAL_STORAGE up to 32',
    ],
    // Of which other apps it may know. Links are opened without asking whether there is one.
    queries: [
      'ACTION_VIDEO_CAPTURE',
      'CustomTabsService',
      'IMAGE_CAPTURE',
      'IS_READY_TO_PAY',
      'OPEN_DOCUMENT_TREE',
      'PAY',
      'SEND */*',
      'UPDATE_PAYMENT_DETAILS',
      // For previews of files, which expo-file-system offers and nobody opens.
      'VIEW */*',
      'VIEW content',
      'VIEW https',
    ],
    opensFor: ['MAIN', 'VIEW https go.example.org', 'VIEW tavr'],
  });
});

test('the iPhone app says why it asks, and asks for nothing else', () => {
  // Without its sentence, a request ends the app. The share sheet asks for PhotoLibraryAdd.
  const calendar = 'Tavrin writes your bookings into your calendar when you ask it to.';
  const {translated, ...info} = iphoneInfo(projects);
  const all = Object.keys(info.sentences).sort();
  for (const names of Object.values(translated)) names.sort();
  // Of the languages that people have chosen, the phone takes the first that is listed. English has its sentences below.
  assert.deepEqual(translated, {en: [], 'zh-Hans': all, ms: all, ta: all});
  assert.deepEqual(info, {
    // Without them, the app ends at every start.
    hasScenes: true,
    sentences: {
      CalendarsFullAccess: calendar,
      Calendars: calendar,
      Camera: 'Tavrin uses the camera to scan QR codes and to photograph your meals.',
      LocationWhenInUse: 'Tavrin shows events and outlets near you.',
      // Nothing asks, but the App Store wants it: a library could.
      Motion: 'Tavrin doesn’t read your movements.',
      PhotoLibraryAdd: 'Tavrin saves the pictures that you share into your photos.',
      PhotoLibrary: 'Tavrin reads the pictures that you choose: QR codes and photos of your meals.',
    },
    opensFor: ['tavr', 'sg.tavrin.app', 'applinks:go.example.org'],
    asksFor: [],
    background: [],
  });
});

test('Android’s release builds are neither shrunk nor renamed', () =>
  assert.match(
    readFileSync(path.join(projects, 'android/gradle.properties'), 'utf8'),
    /^android\.enableMinifyInReleaseBuilds=false$/m,
  ));

test('the Android app stays light on a dark phone, and follows each link once', () => {
  const read = (file: string) => readFileSync(path.join(projects, 'android/app/src/main', file), 'utf8');
  assert.match(read('res/values/styles.xml'), /"AppTheme" parent="Theme\.AppCompat\.Light/);
  const activity = read('java/sg/tavrin/app/MainActivity.kt');
  // The library reads the link as soon as the activity begins.
  assert.match(activity, /FROM_HISTORY[^]*intent\?\.data = null[^]*super\.onCreate/);
  // It drops a link that comes before the script runs, unless the activity has kept it.
  assert.match(activity, /fun onNewIntent\(intent: [\w.]+\) \{\s+setIntent\(intent\)\s+super\.onNewIntent/);
});
