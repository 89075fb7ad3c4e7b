const { readdirSync } = require('node:fs');
const js = require('@eslint/js');
const reactHooks = require('eslint-plugin-react-hooks');
const tseslint = require('typescript-eslint');

// The house has one way through: screen → action → saga → resource → service, and back through the reducers.
// Who imports against it is told here, so that nobody has to watch for it.
const device = {
  // What only draws may be used where things are drawn.
  regex: '^(expo(?!-(image|font|asset)$)(-.*|/.*)?|@expo/(?!vector-icons)|@react-native-community/|react-native-(webview|share|blob-util)|mqtt|idb-keyval)',
  message: 'Only app/platform touches the device: add what is missing there.',
};
const drawing = {
  regex: '^(react-native|react-native-.*|react|@react-navigation/.*)$|/components(/|$)',
  message: 'Nothing below the screens draws, or knows who does.',
};
const services = {
  regex: '/(api|callApi|resources|resultOf|fetchEntity)$|/api/|/platform/http$',
  message: 'Screens ask for things with actions; sagas call the services.',
};
const sharedFolders = ['base', 'contants', 'platform', 'settings'];
const featureFolders = readdirSync(`${__dirname}/app`).filter((folder) => !sharedFolders.includes(folder));
const features = {
  regex: `^(\\.\\./)+(${featureFolders.join('|')})(/|$)`,
  message: 'The generic layer serves all features and knows none.',
};
const client = {
  regex: '^(\\.\\./)+app/(?!richText/|base/(emoji/|foldVietnamese$))',
  message: 'The editor page is a program of its own: it shares only what has no state and no screens.',
};
const engine = { regex: '^draft-js', message: 'Only engine.ts names the engine.' };
const borders = (...patterns) => ({
  '@typescript-eslint/no-restricted-imports': ['error', { patterns: patterns.map((pattern) => ({ ...pattern, allowTypeImports: true })) }],
});
const belowScreens = ['actions', 'api', 'reducer', 'saga', 'sagas', 'selectors'];
const roomsBelow = (feature) => belowScreens.flatMap((room) => [`app/${feature}/${room}.ts`, `app/${feature}/${room}/**/*.ts`]);

module.exports = tseslint.config(
  { ignores: ['dist/', 'public/', 'node_modules/', '.expo/', 'test-results/', 'playwright-report/'] },
  js.configs.recommended,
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
      eqeqeq: ['error', 'smart'],
    },
  },
  { files: ['**/*.test.ts', 'e2e/**'], rules: { '@typescript-eslint/no-explicit-any': 'off' } },
  // The browser tests' fixtures are read off empty patterns, and handed on with a function called "use".
  { files: ['e2e/**/*.ts'], rules: { 'no-empty-pattern': 'off', 'react-hooks/rules-of-hooks': 'off' } },
  { files: ['app/**'], rules: { 'no-console': 'error', ...borders(device) } },
  { files: ['app/**/components/**'], rules: borders(device, services) },
  { files: [...roomsBelow('*'), 'app/store/**/*.ts'], rules: borders(device, drawing) },
  { files: ['app/base/**'], ignores: ['app/base/components/**', ...roomsBelow('base')], rules: borders(device, features, drawing) },
  { files: roomsBelow('base'), rules: borders(device, features, drawing) },
  { files: ['app/richText/**'], rules: borders(device, drawing, features) },
  { files: ['editor-page/**'], ignores: ['editor-page/src/engine.ts', 'editor-page/src/host/nativeEdits.ts'], rules: borders(client, engine) },
  { files: ['app/platform/**'], rules: { '@typescript-eslint/no-restricted-imports': 'off' } },
  { files: ['app/platform/log.ts'], rules: { 'no-console': 'off' } },
);
