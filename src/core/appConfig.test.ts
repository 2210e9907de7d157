import {AppConfig} from './appConfig';

let mockConstants: Record<string, unknown> | undefined;
jest.mock('../native/buildConfig', () => ({RNTavrLibConfig: () => mockConstants}));

test.each([
  ['without the phone’s constants, the defaults hold', undefined, 'false', 500],
  ['a key that is missing gives its default', {FW_UPDATE: 'true'}, 'true', 500],
  [
    'null and a wrong type are passed on',
    {FW_UPDATE: true, VKT_AUTO_SEARCH_MEAL_DEBOUNCE_TIME_IN_MS: null},
    true,
    null,
  ],
])('%s', (_what, constants, firmwareUpdate, pause) => {
  mockConstants = constants;
  expect(AppConfig.firmwareUpdate).toBe(firmwareUpdate);
  expect(AppConfig.vktAutoSearchMealDebounceTimeInMs).toBe(pause);
});

test('the help form follows the gateway of the moment', () => {
  mockConstants = {apiBaseUrl: 'https://a.example'};
  expect(AppConfig.formSGUrl).toBe('https://a.example/request-help/form-sg-url');
  mockConstants = {apiBaseUrl: 'https://b.example'};
  expect(AppConfig.formSGUrl).toBe('https://b.example/request-help/form-sg-url');
});
