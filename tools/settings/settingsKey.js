const { createHash } = require('node:crypto');
const { readFallbackConfigurations } = require('./fallbackConfigurations');

/**
 * Returns a key for the settings of a build. Two builds only have the same key if their settings are the same. The key
 * doesn't reveal any setting.
 */
function settingsKey(env) {
  const settings = Object.entries(env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  const parts = [settings.sort(([a], [b]) => (a < b ? -1 : 1)), readFallbackConfigurations(env)];
  return createHash('sha256').update(JSON.stringify(parts)).digest('hex');
}

module.exports = { settingsKey };

// Prints the key for the current settings.
if (require.main === module) {
  require('@expo/env').loadProjectEnv(process.cwd(), { mode: 'production', silent: true });
  console.log(settingsKey(process.env));
}
