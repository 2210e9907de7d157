import type {ResourceLanguage} from 'i18next';
import type {SupportedLanguages} from './languages';
import {en} from './messages/en';

/**
 * Language code -> its message tables. English is there from the start, for every look-up can fall back to it;
 * the others are fetched when their language is first applied. A namespace that they lack is English everywhere.
 */
export const AllResources: Record<SupportedLanguages, () => Promise<ResourceLanguage>> = {
  en: async () => en,
  zh: async () => (await import('./messages/zh')).zh,
  ms: async () => (await import('./messages/ms')).ms,
  ta: async () => (await import('./messages/ta')).ta,
};
