// The app's own fonts hold Latin letters only. For the other scripts a browser takes a font of its computer, or
// else fetches ours, so that Chinese and Tamil can be read everywhere.
const firstOf = (installed: string[], file: unknown) =>
  [...installed.map(name => `local("${name}")`), `url("${String(file)}")`].join();

export const scriptFonts = [
  {
    unicodeRange: 'U+3000-303F, U+4E00-9FFF, U+FF00-FFEF',
    regular: firstOf(
      ['PingFang SC', 'PingFangSC-Regular', 'Microsoft YaHei', 'Noto Sans CJK SC', 'Noto Sans SC'],
      require('./fonts/NotoSansSC-Regular.woff2'),
    ),
    bold: firstOf(
      ['PingFang SC Semibold', 'PingFangSC-Semibold', 'Microsoft YaHei Bold', 'Noto Sans CJK SC Bold', 'Noto Sans SC Bold'],
      require('./fonts/NotoSansSC-Bold.woff2'),
    ),
  },
  {
    unicodeRange: 'U+0B80-0BFF, U+200C-200D, U+25CC',
    regular: firstOf(
      ['Tamil Sangam MN', 'Nirmala UI', 'Noto Sans Tamil'],
      require('./fonts/NotoSansTamil-Regular.woff2'),
    ),
    bold: firstOf(
      ['Tamil Sangam MN Bold', 'Nirmala UI Bold', 'Noto Sans Tamil Bold'],
      require('./fonts/NotoSansTamil-Bold.woff2'),
    ),
  },
];
