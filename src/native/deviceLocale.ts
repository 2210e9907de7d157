import {getLocales} from 'expo-localization';

/** The user's first language, such as "zh-Hans-SG"; empty when the phone doesn't say. */
export const deviceLocale = (): string => getLocales()[0]?.languageTag ?? '';
