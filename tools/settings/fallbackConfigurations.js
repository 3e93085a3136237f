const { mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const { dirname, join, resolve } = require('node:path');

const ROOT = join(__dirname, '../..');

/** Returns the paths of the operator's documents. Staging uses the document for production unless it has its own. */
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
 * Returns the file that replaces each of the demo's documents. The keys are the names under which the code imports the
 * documents. The bundler can only read files inside the project, so the operator's documents are copied there.
 */
function prepareFallbackConfigurations(env) {
  const texts = readFallbackConfigurations(env);
  const copies = new Map();
  for (const [name, path] of pathsOf(env)) {
    // This file is loaded with `tsx`, because it uses the client's own code for reading configurations, which is in
    // TypeScript.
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
