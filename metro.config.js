const { getDefaultConfig } = require('expo/metro-config');
const { prepareFallbackConfigurations } = require('./tools/settings/fallbackConfigurations');
const { requireSettings } = require('./tools/settings/requiredSettings');
const { settingsKey } = require('./tools/settings/settingsKey');

requireSettings(process.env);

const config = getDefaultConfig(__dirname);

/** A module runs when something of it is first used, not when the file that imports it does: the start runs a part of the code. */
const getTransformOptions = async () => ({ transform: { inlineRequires: true } });

/**
 * Browsers keep the compiled form of what runs while a script loads. The rest, which is most of a start, they would
 * compile again at each visit. This first line makes them keep it all.
 */
const COMPILE_ALL = '//# allFunctionsCalledOnLoad\n';

/** By this file of a web build, `./start` knows whether the settings have changed since. */
const KEY_FILE = 'settings-key.txt';
const key = settingsKey(process.env);

const serialize = config.serializer.customSerializer;
const customSerializer = Object.assign(async (entry, preModules, graph, options) => {
  const output = await serialize(entry, preModules, graph, options);
  if (graph.transformOptions.platform !== 'web' || !output.artifacts) return output;
  const startUpScripts = output.artifacts.filter(({ type, metadata }) => type === 'js' && !metadata.isAsync);
  for (const script of startUpScripts) {
    script.source = COMPILE_ALL + script.source;
    const map = output.artifacts.find(({ filename }) => filename === `${script.filename}.map`);
    if (!map) continue;
    const { mappings, ...rest } = JSON.parse(map.source);
    // All code stands a line lower.
    map.source = JSON.stringify({ ...rest, mappings: `;${mappings}` });
  }
  output.artifacts.push({ type: 'text', filename: KEY_FILE, originFilename: KEY_FILE, source: key, metadata: {} });
  return output;
}, serialize);

/** Puts the operator's fallback configurations in the place of the demo's. */
const fallbackConfigurations = prepareFallbackConfigurations(process.env);
const resolveRequest = (context, moduleName, platform) => {
  const filePath = fallbackConfigurations.get(moduleName);
  return filePath ? { type: 'sourceFile', filePath } : context.resolveRequest(context, moduleName, platform);
};

module.exports = {
  ...config,
  // The kept code of a file has the settings written in.
  cacheVersion: `${config.cacheVersion} ${key}`,
  resolver: { ...config.resolver, resolveRequest },
  transformer: { ...config.transformer, getTransformOptions },
  serializer: { ...config.serializer, customSerializer },
};
