const { mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const { dirname, join, resolve } = require('node:path');

const ROOT = join(__dirname, '../..');

/** Where the operator's documents lie. Staging takes that of production unless it has its own. */
const pathsOf = ({ FALLBACK_CONFIGURATION: production, STAGE_FALLBACK_CONFIGURATION: staging }) =>
  Object.entries({ prod: production, stag: staging || production }).filter(([, path]) => path);

function read(path) {
  try {
    return readFileSync(resolve(ROOT, path), 'utf8');
  } catch (cause) {
    throw new Error(`The fallback configuration ${path} cannot be read: ${cause.message}`, { cause });
  }
}

const readFallbackConfigurations = (env) => Object.fromEntries(pathsOf(env).map(([name, path]) => [name, read(path)]));

/**
 * Gives, for the import of each of the demo's documents, the file that takes its place. The bundler reads files of the
 * project only, while an operator's may lie anywhere: it gets copies.
 */
function prepareFallbackConfigurations(env) {
  const texts = readFallbackConfigurations(env);
  const copies = new Map();
  for (const [name, path] of pathsOf(env)) {
    // The client's own reader of configurations is written in TypeScript.
    const { complaintAbout } = require('tsx/cjs/api').require('./complaintAbout.ts', __filename);
    const complaint = complaintAbout(texts[name]);
    if (complaint) throw new Error(`The fallback configuration ${path} cannot be used: ${complaint}`);
    const copy = join(ROOT, '.expo/fallback', `operator_config_${name}.json`);
    mkdirSync(dirname(copy), { recursive: true });
    writeFileSync(copy, texts[name]);
    copies.set(`./demo_config_${name}.generated.json`, copy);
  }
  return copies;
}

module.exports = { prepareFallbackConfigurations, readFallbackConfigurations };
