/**
 * Sets the lint rules for the repository and turns the layering of `src` into errors. The folder
 * patterns built first are combined into zones, each a pair of importing files and what they may
 * not import. The exported list hands these zones to `import-x/no-restricted-paths` for app code,
 * leaving out tests and `src/testing`. Where several entries match a file, a later one overrides
 * an earlier one's setting of the same rule, so their order matters.
 */
const tseslint = require('typescript-eslint');
const importX = require('eslint-plugin-import-x');
const reactHooks = require('eslint-plugin-react-hooks');
const {createTypeScriptImportResolver} = require('eslint-import-resolver-typescript');

// Imports flow one way: app -> areas -> api -> ui -> i18n -> core -> native.
// An area may import only areas that stand after it here.
const areaOrder = [
  'home',
  'profile',
  'scan',
  'series',
  'events',
  'pairing',
  'challenges',
  'activity',
  'rewards',
  'account',
  'tracker',
];
const folderOf = name => `./src/${name}/**`;
// Meals stand alone: nobody imports them, and they import no other area.
const alone = folderOf('meallog');
/**
 * Meals count as an area for the layers: those below may not import them, and they may not import
 * the shell.
 */
const features = [...areaOrder.map(folderOf), alone];
const shell = ['./src/app/**'];
/**
 * Names are matched by position, so both lists have to keep the same order.
 */
const [native, core, i18n, ui, api] = ['native', 'core', 'i18n', 'ui', 'api'].map(name => `./src/${name}/**`);
/**
 * `target` is the importing side and `from` what is closed to it; the message appears with the
 * error.
 */
const mayNotImport = (target, from, message) => ({target, from, message});
/**
 * An area's index decides what is closed to it: `scan`, at 2, may not import `home`, `profile` or
 * `meallog`, but may import `series` and those after it. `home`, at 0, is barred from `meallog`
 * alone among the areas. A new area has to be put into `areaOrder` to get any of these zones. The
 * shell is a target of the last zone only, so it may import from every layer.
 */
const zones = [
  mayNotImport(native, [core, ...shell, api, ui, i18n, ...features], 'native is the lowest layer'),
  mayNotImport(core, [...shell, api, ui, i18n, ...features], 'core may import native only'),
  mayNotImport(i18n, [...shell, api, ui, ...features], 'i18n may import core and native'),
  mayNotImport(ui, [...shell, api, ...features], 'ui may import i18n, core and native'),
  mayNotImport(api, [...shell, ...features], 'api may import ui, i18n, core and native'),
  ...features.map(feature => mayNotImport(feature, shell, 'areas meet the shell through route names')),
  ...areaOrder.map((name, index) =>
    mayNotImport(
      folderOf(name),
      [...areaOrder.slice(0, index).map(folderOf), alone],
      'an area may import only areas after it: see areaOrder in eslint.config.js',
    ),
  ),
  mayNotImport(alone, areaOrder.map(folderOf), 'meallog stands alone'),
  mayNotImport(
    './src/**',
    ['./sandbox/**', './e2e/**', './phones/**', './scripts/**'],
    'the sandbox never ships in the app',
  ),
];

// The first entry holds nothing but `ignores`, which makes it apply to the whole run; with another
// key beside it, it would limit that entry only. The last entry has to come after the one that
// restricts `react-native` imports, since it lifts that rule for `src/native`, where the wrappers
// themselves need them.
module.exports = tseslint.config(
  {
    ignores: [
      'node_modules',
      'dist',
      '.expo',
      '.cache',
      'android',
      'ios',
      'scripts/pictures',
      'src/assets/**/*.js',
    ],
  },
  ...tseslint.configs.recommended,
  {
    plugins: {'import-x': importX, 'react-hooks': reactHooks},
    settings: {
      'import-x/resolver-next': [createTypeScriptImportResolver({project: './tsconfig.json'})],
      'import-x/extensions': ['.ts', '.tsx', '.web.ts', '.web.tsx'],
      'import-x/parsers': {'@typescript-eslint/parser': ['.ts', '.tsx']},
    },
    rules: {
      'import-x/no-cycle': ['error', {ignoreExternal: true}],
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      '@typescript-eslint/no-require-imports': 'off',
      '@typescript-eslint/no-unused-vars': [
        'error',
        {argsIgnorePattern: '^_', varsIgnorePattern: '^_|^React$', ignoreRestSiblings: true},
      ],
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'react-native',
              importNames: ['Platform', 'Alert', 'BackHandler', 'RefreshControl', 'NativeModules'],
              message: 'Take it from src/native, which has a browser twin.',
            },
          ],
        },
      ],
    },
  },
  {
    // What nobody waits for hides its failure: `await` it, or say with `void` that it is on purpose.
    files: ['**/*.{ts,tsx}'],
    languageOptions: {parserOptions: {projectService: true, tsconfigRootDir: __dirname}},
    rules: {
      '@typescript-eslint/no-floating-promises': [
        'error',
        {allowForKnownSafeCalls: [{from: 'package', package: 'node:test', name: ['test', 'it', 'describe']}]},
      ],
      '@typescript-eslint/no-misused-promises': ['error', {checksVoidReturn: {attributes: false}}],
      // In a `try`, a promise that is returned without `await` fails, and ends, after the `catch` and the `finally`.
      '@typescript-eslint/return-await': ['error', 'error-handling-correctness-only'],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['src/**/*.test.{ts,tsx}', 'src/testing/**'],
    rules: {'import-x/no-restricted-paths': ['error', {zones}]},
  },
  {files: ['src/native/**'], rules: {'no-restricted-imports': 'off'}},
);
