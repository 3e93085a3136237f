const { createHash } = require('node:crypto');
const { readFallbackConfigurations } = require('./fallbackConfigurations');

/** Two builds have the same key only if the same settings go into their programs. It tells none of the settings. */
function settingsKey(env) {
  const settings = Object.entries(env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  const parts = [settings.sort(([a], [b]) => (a < b ? -1 : 1)), readFallbackConfigurations(env)];
  return createHash('sha256').update(JSON.stringify(parts)).digest('hex');
}

module.exports = { settingsKey };

// Prints the key that a build of now would have.
if (require.main === module) {
  require('@expo/env').loadProjectEnv(process.cwd(), { mode: 'production', silent: true });
  console.log(settingsKey(process.env));
}
