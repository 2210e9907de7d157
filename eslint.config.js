const tseslint = require('typescript-eslint');
const importX = require('eslint-plugin-import-x');
const reactHooks = require('eslint-plugin-react-hooks');
const {createTypeScriptImportResolver} = require('eslint-import-resolver-typescript');

// Imports flow one way: app -> features -> api -> ui -> i18n -> core -> native.
const features = [
  'account',
  'tracker',
  'home',
  'activity',
  'pairing',
  'challenges',
  'meallog',
  'events',
  'rewards',
  'scan',
  'series',
  'profile',
].map(name => `./src/${name}/**`);
const shell = ['./src/app/**'];
const [native, core, i18n, ui, api] = ['native', 'core', 'i18n', 'ui', 'api'].map(name => `./src/${name}/**`);
const mayNotImport = (target, from, message) => ({target, from, message});
const zones = [
  mayNotImport(native, [core, ...shell, api, ui, i18n, ...features], 'native is the lowest layer'),
  mayNotImport(core, [...shell, api, ui, i18n, ...features], 'core may import native only'),
  mayNotImport(i18n, [...shell, api, ui, ...features], 'i18n may import core and native'),
  mayNotImport(ui, [...shell, api, ...features], 'ui may import i18n, core and native'),
  mayNotImport(api, [...shell, ...features], 'api may import ui, i18n, core and native'),
  ...features.map(feature => mayNotImport(feature, shell, 'features meet the shell through route names')),
  mayNotImport(
    './src/**',
    ['./sandbox/**', './e2e/**', './scripts/**'],
    'the sandbox never ships in the app',
  ),
];

module.exports = tseslint.config(
  {ignores: ['node_modules', 'dist', '.expo', '.cache', 'scripts/pictures', 'src/assets/**/*.js']},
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
        {argsIgnorePattern: '^_', varsIgnorePattern: '^_', ignoreRestSiblings: true},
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
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['src/**/*.test.{ts,tsx}', 'src/testing/**'],
    rules: {'import-x/no-restricted-paths': ['error', {zones}]},
  },
  {files: ['src/native/**'], rules: {'no-restricted-imports': 'off'}},
);
