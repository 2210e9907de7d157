// CODE128, as tills scan it. Each symbol is six widths, bars and gaps by turns, of 11 units together.
const SYMBOLS = (
  '212222222122222221121223121322131222122213122312132212221213221312231212112232122132122231113222123122' +
  '123221223211221132221231213212223112312131311222321122321221312212322112322211212123212321232121111323' +
  '131123131321112313132113132311211313231113231311112133112331132131113123113321133121313121211331231131' +
  '213113213311213131311123311321331121312113312311332111314111221411431111111224111422121124121421141122' +
  '141221112214112412122114122411142112142211241211221114413111241112134111111242121142121241114212124112' +
  '124211411212421112421211212141214121412121111143111341131141114113114311411113411311113141114131311141' +
  '411131211412211214211232'
).match(/.{6}/g)!;
const STOP = '2331112';
const START_TEXT = 104;
const START_DIGIT_PAIRS = 105;
const CHECK_MODULUS = 103;

/** The widths of bars and gaps by turns, a bar first. Nothing for a text that holds more than printable ASCII. */
export function code128(text: string): number[] | undefined {
  if (!/^[ -~]+$/.test(text)) return undefined;
  const isPairs = /^(\d\d){2,}$/.test(text);
  const data = isPairs
    ? text.match(/../g)!.map(Number)
    : Array.from(text, character => character.charCodeAt(0) - 32);
  const start = isPairs ? START_DIGIT_PAIRS : START_TEXT;
  const check = data.reduce((sum, value, index) => sum + value * (index + 1), start) % CHECK_MODULUS;
  const widths = [start, ...data, check].map(value => SYMBOLS[value]).join('') + STOP;
  return Array.from(widths, Number);
}
