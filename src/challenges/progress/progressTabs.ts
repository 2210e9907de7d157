const FIRST_WORD = /\p{Lu}+(?!\p{Ll})|\p{Lu}?\p{Ll}+|[\p{Lo}\p{M}]+|\d+/u;

/** What a page with one tab is about: "MVPA minutes" is about "MVPA". The two weeks stand for themselves. */
export const typeWordOfOnlyTab = (label: string): string =>
  ['This Week', 'Last Week'].includes(label) ? label : (FIRST_WORD.exec(label)?.[0] ?? '');

/** Leaves an only tab: "not eligible" is also what the app says before it has asked. */
export const withoutSleep = <Tab extends {value: string}>(tabs: Tab[]): Tab[] =>
  tabs.length > 1 ? tabs.filter(({value}) => value !== 'sleep') : tabs;
