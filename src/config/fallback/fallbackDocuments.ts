import { demoUrl } from 'src/environments/demoBackEnd';
import { importWithTimeout } from 'src/platform/importWithTimeout';
import { FALLBACK_FILE_PROD, FALLBACK_FILE_STAG } from '../fallbackFiles';

type JsonModule = Promise<{ default: unknown }>;

/**
 * The configurations that are part of the app, for when neither the service nor the storage has one. These two belong
 * to the demo, and `tools/fallback` writes them. In a build for an operator, the bundler replaces them by the files
 * that the settings name. Each file has more than a hundred thousand characters, so they are loaded separately from the
 * start-up script.
 */
const LOADERS = new Map<string, () => JsonModule>([
  [FALLBACK_FILE_PROD, () => import('./demo_config_prod.generated.json')],
  [FALLBACK_FILE_STAG, () => import('./demo_config_stag.generated.json')],
]);

/** Returns a document as JSON text, because the configuration library reads texts. */
export async function readFallbackDocument(fileName: string): Promise<string> {
  const load = LOADERS.get(fileName);
  if (!load) throw new Error('file does not exist');
  return JSON.stringify((await importWithTimeout(load())).default).replaceAll('<demoOrigin>', () => demoUrl());
}
