const js = require('@eslint/js');
const reactHooks = require('eslint-plugin-react-hooks');
const tseslint = require('typescript-eslint');

// The floors of the house, from the ground up. Each imports only from those below it, types and tests aside, and on the
// features' floors only from those named before it.
const STATE = [
  'session', 'files', 'organisation', 'messenger', 'richText', 'feed', 'citizen', 'corona', 'overview', 'managerment', 'shell',
];
const SCREENS = ['richText', 'feed', 'organisation', 'messenger', 'citizen', 'overview', 'corona', 'managerment'];
const DRAWN = ['components', 'modules', 'navigation', 'windows'];
const drawn = `(${DRAWN.join('|')})`;
const floors = [
  { folders: ['settings', 'platform', 'contants'] },
  { folders: ['base'], below: true },
  ...STATE.map((feature) => ({ folders: [feature], below: true })),
  { folders: ['base/components'] },
  ...SCREENS.map((feature) => ({ folders: [`${feature}/components`, `${feature}/modules`] })),
  { folders: ['store'], below: true },
  { folders: ['shell/components', 'shell/navigation', 'shell/windows'] },
];

// The way through the house: screen → action → saga → resource → service, and back through the reducers.
const device = {
  // What only draws may be used where things are drawn.
  regex: '^(expo(?!-(image|font|asset)$)(-.*|/.*)?|@expo/(?!vector-icons)|@react-native-community/|react-native-(webview|share|blob-util|maps)|leaflet|mqtt|idb-keyval)',
  message: 'Only app/platform touches the device: add what is missing there.',
};
const drawing = {
  regex: `^(react-native|react-native-.*|react|@react-navigation/.*)$|/${drawn}(/|$)`,
  message: 'Nothing below the screens draws, or knows who does.',
};
const services = {
  regex: '/(api|callApi|resources|resultOf|fetchEntity)$|/api/|/platform/http$',
  message: 'Screens ask for things with actions; sagas call the services.',
};
const contained = {
  regex: '^(@legendapp/list|@react-navigation/stack$)|/platform/layers/modalLayer$',
  message: 'RowList, createStack and base/components/layers/ModalLayer show the same, and contain what can not be drawn.',
};
const floorsAbove = (index) => {
  const names = floors.slice(index + 1).flatMap(({ folders, below }) => folders.map((folder) => (below ? `${folder}(?!/${drawn})` : folder)));
  return names.length > 0 ? [{ regex: `^(\\.\\./)+(${names.join('|')})(/|$)`, message: 'Upstairs: what both floors need belongs to the lower one.' }] : [];
};
const borders = floors.map(({ folders, below }, index) => {
  const isGround = index === 0;
  const patterns = [...(isGround ? [] : [device, ...(below ? [drawing] : [services, contained])]), ...floorsAbove(index)];
  return {
    files: folders.map((folder) => `app/${folder}/**`),
    ignores: ['**/*.test.ts', 'app/*/testing/**', 'app/store/testClient.ts', ...(below ? [`app/*/{${DRAWN}}/**`] : [])],
    rules: { '@typescript-eslint/no-restricted-imports': ['error', { patterns: patterns.map((pattern) => ({ ...pattern, allowTypeImports: true })) }] },
  };
});

// The types know these, and browsers in use don't.
const NEW = ['toReversed', 'toSorted', 'toSpliced', 'with'];
const without = (properties, message) => ({ 'no-restricted-properties': ['error', ...properties.map((property) => ({ property, message }))] });

const editorPage = {
  files: ['editor-page/**'],
  ignores: ['editor-page/src/engine.ts', 'editor-page/src/host/nativeEdits.ts'],
  rules: {
    '@typescript-eslint/no-restricted-imports': ['error', {
      patterns: [
        {
          regex: '^(\\.\\./)+app/(?!richText/|base/(emoji/|(characters|foldVietnamese|links)$))',
          message: 'The editor page is a program of its own: it shares only what has no state and no screens.',
        },
        { regex: '^draft-js', message: 'Only engine.ts names the engine.' },
      ],
    }],
  },
};

module.exports = tseslint.config(
  { ignores: ['dist/', 'public/', 'node_modules/', '.expo/', 'test-results/', 'playwright-report/'] },
  js.configs.recommended,
  // Texts and addresses aside, which read better in one piece.
  { rules: { 'max-len': ['error', { code: 140, ignoreStrings: true, ignoreTemplateLiterals: true, ignoreRegExpLiterals: true, ignoreUrls: true }] } },
  {
    files: ['**/*.{js,mjs}'],
    languageOptions: {
      globals: Object.fromEntries(
        ['process', 'console', 'Buffer', 'URL', 'fetch', 'setTimeout', 'clearTimeout', 'require', 'module', '__dirname', 'document', 'Image'].map((name) => [name, 'readonly']),
      ),
    },
  },
  {
    files: ['**/*.{ts,tsx,mts}'],
    extends: [tseslint.configs.recommended, reactHooks.configs.flat.recommended],
    languageOptions: { parserOptions: { projectService: true, tsconfigRootDir: __dirname } },
    rules: {
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: false }],
      '@typescript-eslint/await-thenable': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
      // Sagas that only start others have nothing to yield; a ref may be handed on while drawing, just not read.
      'require-yield': 'off',
      'react-hooks/refs': 'off',
      'react-hooks/exhaustive-deps': 'error',
      eqeqeq: ['error', 'smart'],
    },
  },
  { files: ['**/*.test.ts', 'e2e/**', 'phone/**'], rules: { '@typescript-eslint/no-explicit-any': 'off' } },
  // The browser tests' fixtures are read off empty patterns, and handed on with a function called "use".
  { files: ['{e2e,phone}/**/*.ts'], rules: { 'no-empty-pattern': 'off', 'react-hooks/rules-of-hooks': 'off' } },
  { files: ['app/**'], rules: { 'no-console': 'error' } },
  { files: ['app/**', 'editor-page/**'], ignores: ['**/*.test.ts'], rules: without(NEW, 'Chromium 109 lacks it, the last that older machines get.') },
  {
    files: ['editor-page/**', 'app/richText/*.ts', 'app/base/{emoji/*,characters,foldVietnamese,links}.ts'],
    ignores: ['**/*.test.ts'],
    rules: without([...NEW, 'findLast', 'hasOwn', 'replaceAll', 'replaceChildren'], 'The editor page also runs in web views that lack it.'),
  },
  ...borders,
  editorPage,
  { files: ['app/platform/log.ts'], rules: { 'no-console': 'off' } },
);
