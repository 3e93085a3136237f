/** Jest runs CommonJS, where nothing answers an `import()`: there it becomes a `require`. */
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
 * Phones run animations on a thread of their own, from copies of their code as text. A browser has no such thread: without
 * the copies its start-up script is a sixth smaller.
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
