/**
 * Replaces `import()` by `require` in tests, because Jest supports `import()` only with an experimental option of Node.
 */
const dynamicImportAsRequire = ({ template }) => {
  const build = template.expression(
    'Promise.resolve().then(() => { const m = require(SOURCE); return m.__esModule ? m : { ...m, default: m }; })',
  );
  return {
    visitor: {
      CallExpression(path) {
        if (path.node.callee.type === 'Import') path.replaceWith(build({ SOURCE: path.node.arguments[0] }));
      },
    },
  };
};

/**
 * On phones, animations run on a separate thread, which gets their code as text. Browsers don't have that thread.
 * Without these texts, the browser's start-up script is a sixth smaller.
 */
const animationsForBrowser = ['react-native-worklets/plugin', { omitNativeOnlyData: true }];

module.exports = (api) => {
  const isBrowser = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', isBrowser ? { worklets: false, reanimated: false } : {}]],
    plugins: isBrowser ? [animationsForBrowser] : [],
    env: { test: { plugins: [dynamicImportAsRequire] } },
  };
};
