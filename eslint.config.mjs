import { readdirSync } from 'node:fs';

import importPlugin from 'eslint-plugin-import';
import reactHooks from 'eslint-plugin-react-hooks';
import tseslint from 'typescript-eslint';

const banned = {
  effects: {
    name: 'redux-saga/effects',
    message:
      'Import effects from typed-redux-saga (`yield* call(…)`), and takeLatest and the like from core/sagas/sagaHelpers.',
  },
  watchers: {
    name: 'typed-redux-saga',
    importNames: ['takeLatest', 'takeEvery', 'takeLeading'],
    message:
      'Import it from core/sagas/sagaHelpers: there, the watcher goes on after an error in its worker.',
  },
  nativeTexts: {
    name: 'react-native',
    importNames: ['Text', 'TextInput', 'Alert', 'Button', 'Switch', 'RefreshControl'],
    message:
      'Use the component in src/ui (for alerts core/alerts/alerts): it has the app’s fonts and also works in a browser.',
  },
  store: {
    group: ['**/app/store'],
    message:
      'In a screen use core/store/hooks, in a saga `put` and `appSelect`, elsewhere core/store/storeAccess.',
  },
  sagas: {
    // dataSaga is a function that other sagas call; it has no watchers.
    regex: '/(?!dataSaga$)\\w*[sS]agas?$',
    caseSensitive: true,
    message:
      'Only app/rootSaga.ts imports a *Sagas file. Put an action, or move the function that you need to a separate file.',
  },
  scenes: {
    regex: '/\\w+Scene$',
    caseSensitive: true,
    message:
      'Only the navigators import a *Scene file. Open a screen with `appLinkRequest(scenes.getXScene())`; move shared parts to a component.',
  },
  dormant: {
    regex: '/dormant/',
    message: 'Nothing reaches that code yet. Move what you need out of the dormant folder.',
  },
};

const restrict = (...kinds) => {
  const all = kinds.map((kind) => banned[kind]);
  return {
    'no-restricted-imports': [
      'error',
      {
        paths: all.filter((ban) => ban.name),
        patterns: all.filter((ban) => !ban.name),
      },
    ],
  };
};

/** The folders of src, highest layer first. At run time a file imports only from lower layers. */
const layers = [
  ['app'],
  ['features'],
  ['ui'],
  ['server', 'navigation', 'engagement'],
  ['core'],
  ['platform'],
];

/** These files may import types, but no code, from higher layers. */
const mayImportTypes = [
  'src/core/store/appState.ts',
  'src/core/storage/persistentStorage.ts',
  'src/navigation/scenes/**',
  'src/server/cache/{appDataWire,dataNames}.ts',
];

const restrictLayers = (files, forbidden, allowTypeImports = false, ...others) => ({
  files,
  rules: {
    '@typescript-eslint/no-restricted-imports': [
      'error',
      {
        patterns: [
          {
            regex: '^\\.\\./',
            message: 'Write "@/…" for a file of another folder.',
          },
          forbidden.length > 0 && {
            regex: `^@/(${forbidden.join('|')})/`,
            allowTypeImports,
            message:
              'That folder is in a higher layer, or beside this one (see ARCHITECTURE.md). Move what you need down, or let the app pass it in (core/store/connection).',
          },
          ...others,
        ].filter(Boolean),
      },
    ],
  },
});

/** The folders of higher layers, and those beside this one. */
const notBelow = (folder) => {
  const height = layers.findIndex((folders) => folders.includes(folder));
  return layers
    .slice(0, height + 1)
    .flat()
    .filter((other) => other !== folder);
};

const layerRules = [
  ...layers.flat().map((folder) => restrictLayers([`src/${folder}/**`], notBelow(folder))),
  ...mayImportTypes.map((file) => restrictLayers([file], notBelow(file.split('/')[1]), true)),
];

/**
 * The folders of src/features, highest first. A feature uses only the code of those below it. Two in
 * one row may use each other.
 */
const features = [
  ['zul'],
  ['home'],
  ['map'],
  ['food'],
  ['account'],
  ['more'],
  ['shop', 'seasonCards'],
  ['ridephotos'],
  ['passes'],
  ['member'],
  ['park'],
];

const folders = readdirSync(new URL('src/features', import.meta.url), { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map(({ name }) => name);
const unlisted = folders.find((name) => !['dormant', ...features.flat()].includes(name));
if (unlisted) {
  throw new Error(`Add "${unlisted}" to the list of features in eslint.config.mjs.`);
}

/** Names such as loginActions, but not those of hooks and trackers such as usePhotoActions. */
const actionsFile = '(.*/)?(?!(use|track)[A-Z])[a-z]\\w*Actions$';

const featureRules = features.flatMap((row, height) => {
  const usable = features.slice(height).flat().join('|');
  return row.map((feature) =>
    restrictLayers([`src/features/${feature}/**`], ['app'], false, {
      regex: `^@/features/(?!(${usable})/)(?!${actionsFile})`,
      caseSensitive: true,
      allowTypeImports: true,
      message: `"${feature}" uses only code of the features below it (see the list in eslint.config.mjs). Types and *Actions files may come from all: dispatch an action instead. Or move what you need down: what the park has to features/park, the member's record to features/member, a shared component to ui.`,
    }),
  );
});

/** The names of the park's pages that only read begin with these words. */
const changingPage = '/\\/(?!Get|Verify|Terms)\\w+$/i';
const requestWithoutLook =
  'CallExpression[callee.name=/^ask(Controller|Form)$/]:not(:has(Property[key.name=/^(unclearText|isLogin|queryBasketId)$/]))';
const changesSomething =
  'This request changes something, and its answer may get lost. Send it with `changeOnServer`, which then looks at what the server has. For a basket use `changeBasket`. If the app cannot look, give `unclearText`.';

export default tseslint.config(
  {
    ignores: ['node_modules', 'dist', 'ios', 'android', '.expo', '.cache', '**/*.js', '**/*.cjs'],
  },
  ...tseslint.configs.recommended,
  {
    files: ['**/*.{ts,tsx}'],
    languageOptions: {
      parserOptions: { projectService: true, tsconfigRootDir: import.meta.dirname },
    },
    plugins: { import: importPlugin, 'react-hooks': reactHooks },
    settings: {
      'import/ignore': ['node_modules'],
      // Without a TypeScript parser the rule against cycles finds nothing.
      'import/parsers': { '@typescript-eslint/parser': ['.ts', '.tsx'] },
      'import/resolver': { [`${import.meta.dirname}/scripts/importResolver.cjs`]: {} },
    },
    rules: {
      'import/no-cycle': ['error', { ignoreExternal: true }],
      'import/no-default-export': 'error',
      'import/order': [
        'error',
        {
          groups: [['builtin', 'external'], 'internal', 'parent', 'sibling'],
          pathGroups: [{ pattern: '@/**', group: 'internal' }],
          pathGroupsExcludedImportTypes: [],
          'newlines-between': 'always',
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-misused-promises': 'error',
      '@typescript-eslint/await-thenable': 'error',
      '@typescript-eslint/consistent-type-imports': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
    },
  },
  {
    // The compiler does not check these files.
    files: ['**/*.mjs'],
    languageOptions: {
      globals: Object.fromEntries(
        Object.getOwnPropertyNames(globalThis).map((name) => [name, 'readonly']),
      ),
    },
    rules: { 'no-undef': 'error' },
  },
  {
    files: ['src/**'],
    rules: restrict('effects', 'watchers', 'nativeTexts', 'store', 'sagas', 'scenes'),
  },
  {
    files: ['src/features/**'],
    ignores: ['src/features/dormant/**'],
    rules: restrict('effects', 'watchers', 'nativeTexts', 'store', 'sagas', 'scenes', 'dormant'),
  },
  {
    files: ['src/ui/**', 'src/platform/**'],
    rules: restrict('effects', 'watchers', 'store', 'sagas', 'scenes'),
  },
  {
    // Methods of React Native fail on phones when they are called without their object.
    files: ['src/platform/**'],
    rules: { '@typescript-eslint/unbound-method': 'error' },
  },
  {
    files: ['src/app/*'],
    rules: restrict('effects', 'watchers', 'nativeTexts'),
  },
  {
    files: ['src/app/navigators/**', 'src/app/gallery/**'],
    rules: restrict('effects', 'watchers', 'nativeTexts', 'store', 'sagas'),
  },
  {
    files: ['src/**'],
    // The map has special colours, and HTML outside React cannot use the theme.
    ignores: [
      'src/ui/theme/**',
      'src/platform/**',
      'src/features/map/map/parkGround.ts',
      '**/*.test.*',
    ],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'Literal[value=/^(#([0-9a-f]{3,4}){1,2}|rgba?\\(.*)$/i]',
          message: 'Use a colour from ui/theme/colors.',
        },
        {
          selector: `${requestWithoutLook} > TemplateLiteral.arguments > TemplateElement[tail=true][value.raw=${changingPage}]`,
          message: changesSomething,
        },
        {
          selector: `${requestWithoutLook} > Literal.arguments[value=${changingPage}]`,
          message: changesSomething,
        },
      ],
    },
  },
  ...layerRules,
  ...featureRules,
  {
    files: ['park-server/**'],
    ignores: ['**/*.test.ts'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              group: ['**/src/**'],
              allowTypeImports: true,
              message:
                'The park server may import only types from the app, because the code needs a phone or browser.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['src/**/*.test.{ts,tsx}', 'src/**/test[A-Z]*'],
    rules: { 'no-restricted-imports': 'off', '@typescript-eslint/no-restricted-imports': 'off' },
  },
  {
    files: ['*.config.ts', 'scripts/**', 'e2e/**', 'pictures/**'],
    rules: { 'import/no-default-export': 'off' },
  },
);
