// The small signs of a page that have to be worked out: the numbers of its clauses, raised and lowered texts.

const ROMAN = Object.entries({
  m: 1000,
  cm: 900,
  d: 500,
  cd: 400,
  c: 100,
  xc: 90,
  l: 50,
  xl: 40,
  x: 10,
  ix: 9,
  v: 5,
  iv: 4,
  i: 1,
});

function roman(number: number): string {
  let rest = number;
  let text = '';
  for (const [letters, value] of ROMAN) {
    for (; rest >= value; rest -= value) text += letters;
  }
  return text;
}

/** As spreadsheets name their columns: a to z, then aa. */
const letters = (number: number): string =>
  number > 0 ? letters(Math.floor((number - 1) / 26)) + String.fromCharCode(97 + ((number - 1) % 26)) : '';

/** The mark of a list's item, by the list's `type`. */
export function numberMark(number: number, type = '1'): string {
  // Larger ones would fill the page with M's.
  const hasLetters = number > 0 && number < 4000 && /^[ai]$/i.test(type);
  if (!hasLetters) return `${number}.`;
  const text = type.toLowerCase() === 'i' ? roman(number) : letters(number);
  return `${type === type.toLowerCase() ? text : text.toUpperCase()}.`;
}

// Texts inside texts can't be moved up or down on phones, but these signs are so by themselves.
const signs = {
  sup: {from: '0123456789+-()stndrh', to: '⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁻⁽⁾ˢᵗⁿᵈʳʰ'},
  sub: {from: '0123456789+-()', to: '₀₁₂₃₄₅₆₇₈₉₊₋₍₎'},
};

/** The text in raised or lowered signs, or nothing when it has others than these. */
export function shifted(text: string, tag: 'sup' | 'sub'): string | undefined {
  const {from, to} = signs[tag];
  const places = [...text.trim()].map(sign => from.indexOf(sign));
  return places.includes(-1) ? undefined : places.map(place => [...to][place]).join('');
}
