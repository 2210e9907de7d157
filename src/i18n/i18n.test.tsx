/*
 * Follows the app's language from the stored choice or the device through to the texts on a
 * screen. The tests share the module-wide `i18n` instance and the storage, so each one starts from
 * English again and sets the stored values it relies on.
 */
import {act, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {featureToggleNames} from '../core/featureToggles';
import {AsyncStorageUtils, StorageKeys} from '../core/storage';
import {nativeDeviceUtils, platformUtils} from '../native/platform';
import {applyLanguage} from './applyLanguage';
import {getAppLanguage, i18n, translate} from './i18n';
import {AllResources} from './resources';
import {useLanguageEffect} from './useLanguageEffect';
import {useTranslation} from './useTranslation';

beforeEach(async () => {
  jest.spyOn(platformUtils, 'isAndroid').mockReturnValue(true);
  await i18n.changeLanguage('en');
});

const deviceSpeaks = (locale: string) =>
  jest.spyOn(nativeDeviceUtils, 'getDeviceLocaleForAndroid').mockReturnValue(locale);

// Only the first two letters count, so "zh_SG" gives "zh". "fr" is read but not supported, and an
// empty locale raises an error that is caught inside; both end in English.
test.each([
  ['zh_SG', 'zh'],
  ['ms_MY', 'ms'],
  ['ta_IN', 'ta'],
  ['fr_FR', 'en'],
  ['', 'en'],
])('without a stored choice, a device set to "%s" gives %s', async (locale, language) => {
  deviceSpeaks(locale);
  expect(await getAppLanguage()).toBe(language);
});

test('the stored choice wins; a store that cannot be read gives the device language', async () => {
  deviceSpeaks('zh_SG');
  await AsyncStorageUtils.setObject(StorageKeys.APP_LANGUAGE, 'ms');
  expect(await getAppLanguage()).toBe('ms');
  // "ms" is still stored at this point, so "zh" can only come from the device, after the failed
  // read was caught.
  jest.spyOn(AsyncStorageUtils, 'getObject').mockRejectedValue(new Error('disk full'));
  expect(await getAppLanguage()).toBe('zh');
});

// `applyLanguage` keeps the wanted language and the first answer in module variables. Fresh
// modules make sure that no earlier test has set them, and the storage has to come from the same
// fresh set.
test('the back end is asked in the stored language before the texts are there', () =>
  jest.isolateModulesAsync(async () => {
    const {AsyncStorageUtils: storage} = await import('../core/storage');
    const {languageOfAnswers} = await import('./applyLanguage');
    // Both values must be stored before the question, since its first answer is kept.
    await storage.setObject(StorageKeys.APP_TOGGLES, {[featureToggleNames.multilingualToggle]: true});
    await storage.setObject(StorageKeys.APP_LANGUAGE, 'ms');
    expect(await languageOfAnswers()).toBe('ms');
  }));

test('a screen follows the language while the multilingual toggle is on', async () => {
  await AsyncStorageUtils.setObject(StorageKeys.APP_LANGUAGE, 'ms');
  // Filled anew by each drawing of `Screen`, because the function changes with the toggle.
  let changeAppLanguage: (language?: string) => Promise<void>;
  const Screen = ({toggle}: {toggle: boolean}) => {
    const {t} = useTranslation('wallet-management');
    ({changeAppLanguage} = useLanguageEffect(toggle));
    // The label stays English in every language, so one query finds the element throughout.
    return <Text accessibilityLabel={t('Global-CTA-Next', {lng: 'en'})}>{t('Global-CTA-Next')}</Text>;
  };

  // With the toggle off, the stored "ms" has no effect.
  render(<Screen toggle={false} />);
  await act(() => changeAppLanguage());
  expect(screen.getByLabelText('Next')).toHaveTextContent('Next');

  screen.rerender(<Screen toggle />);
  await act(() => changeAppLanguage());
  expect(screen.getByLabelText('Next')).toHaveTextContent('Seterusnya');
  expect(translate('Global-CTA-Next')).toBe('Seterusnya');

  // A language that is passed in goes before the stored "ms".
  await act(() => changeAppLanguage('en'));
  expect(screen.getByLabelText('Next')).toHaveTextContent('Next');
});

test('of two changes under way the newest holds; without its texts a language shows English, and is asked again', async () => {
  const fetchChinese = jest.spyOn(AllResources, 'zh').mockRejectedValueOnce(new Error('offline'));
  // Both calls note their language before either fetch settles, so "ta" is the wanted one when the
  // Chinese fetch fails, and Chinese is not applied.
  await Promise.all([applyLanguage('zh'), applyLanguage('ta')]);
  expect(i18n.language).toBe('ta');
  expect(translate('Global-CTA-Next')).toBe('அடுத்து');

  fetchChinese.mockRejectedValueOnce(new Error('offline'));
  await applyLanguage('zh');
  expect(translate('Global-CTA-Next')).toBe('Next');
  // The failed fetch left no Chinese tables behind, so this call fetches again, now with the real
  // loader.
  await applyLanguage('zh');
  expect(translate('Global-CTA-Next')).toBe('下一步');
  expect(translate('Workout-Label-Step', {ns: 'workout_management'})).toBe('Step');
});
