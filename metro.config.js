const { getDefaultConfig } = require('expo/metro-config');
const { passToDemo } = require('./tools/liveReload/passToDemo');
const { prepareFallbackConfigurations } = require('./tools/settings/fallbackConfigurations');
const { requireSettings } = require('./tools/settings/requiredSettings');
const { settingsKey } = require('./tools/settings/settingsKey');

requireSettings(process.env);

const config = getDefaultConfig(__dirname);

/**
 * A module runs when one of its exports is first used, not when it is imported. So the start only runs a part of the
 * code.
 */
const getTransformOptions = async () => ({ transform: { inlineRequires: true } });

/**
 * With this first line in a script, browsers cache the compiled form of all its functions. Without it, they only cache
 * the functions that run while the script loads. All others, which are most of the code, are compiled again at each
 * visit.
 */
const COMPILE_ALL = '//# allFunctionsCalledOnLoad\n';

/** The configuration library has a script of its own, which also runs at each start. */
const LIBRARY_SCRIPT = 'initializeCcLib';

/**
 * The name of a file in the web build. It contains a key that stands for the settings of the build. `./start` uses it
 * to find out whether the settings have changed since the build.
 */
const KEY_FILE = 'settings-key.txt';
const key = settingsKey(process.env);

const serialize = config.serializer.customSerializer;
const customSerializer = Object.assign(async (entry, preModules, graph, options) => {
  const output = await serialize(entry, preModules, graph, options);
  if (graph.transformOptions.platform !== 'web' || !output.artifacts) return output;
  const startUpScripts = output.artifacts.filter(
    ({ type, filename, metadata }) => type === 'js' && (!metadata.isAsync || filename.includes(LIBRARY_SCRIPT)),
  );
  for (const script of startUpScripts) {
    script.source = COMPILE_ALL + script.source;
    const map = output.artifacts.find(({ filename }) => filename === `${script.filename}.map`);
    if (!map) continue;
    const { mappings, ...rest } = JSON.parse(map.source);
    // In a source map, `mappings` has a semicolon at the end of each line of the script. This semicolon is for the line
    // that was added at the top.
    map.source = JSON.stringify({ ...rest, mappings: `;${mappings}` });
  }
  output.artifacts.push({ type: 'text', filename: KEY_FILE, originFilename: KEY_FILE, source: key, metadata: {} });
  return output;
}, serialize);

/**
 * Code of the gesture library that never runs in browsers: its former gestures, which the client doesn't switch on, and
 * two components that no screen uses.
 */
const UNUSED_GESTURES = /\/web_hammer\/|^\.\/components\/(Swipeable|DrawerLayout)$/;

/** Replaces the demo's fallback configurations by the operator's. */
const fallbackConfigurations = prepareFallbackConfigurations(process.env);
const resolveRequest = (context, moduleName, platform) => {
  if (platform === 'web' && UNUSED_GESTURES.test(moduleName)) return { type: 'empty' };
  const filePath = fallbackConfigurations.get(moduleName);
  return filePath ? { type: 'sourceFile', filePath } : context.resolveRequest(context, moduleName, platform);
};

module.exports = {
  ...config,
  // The settings are part of the cached code, so each set of settings needs its own cache.
  cacheVersion: `${config.cacheVersion} ${key}`,
  resolver: { ...config.resolver, resolveRequest },
  server: { ...config.server, enhanceMiddleware: passToDemo(process.env.PORT || 8080) },
  transformer: { ...config.transformer, getTransformOptions },
  serializer: { ...config.serializer, customSerializer },
};
