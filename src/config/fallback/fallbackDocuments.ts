import { demoUrl } from 'src/environments/demoBackEnd';
import { loadedInTime } from 'src/platform/loadedInTime';
import { FALLBACK_FILE_PROD, FALLBACK_FILE_STAG } from '../fallbackFiles';

type JsonModule = Promise<{ default: unknown }>;

/**
 * The configurations that come with the app, for when the service and the store give none. These two are the demo's,
 * written by `tools/fallback`; in their place the bundler puts the operator's own, which the settings name.
 * Each is over a hundred thousand characters, so none is part of the start-up script.
 */
const LOADERS = new Map<string, () => JsonModule>([
  [FALLBACK_FILE_PROD, () => import('./demo_config_prod.generated.json')],
  [FALLBACK_FILE_STAG, () => import('./demo_config_stag.generated.json')],
]);

/** Gives a document as JSON text, which is what the configuration library reads. */
export async function readFallbackDocument(fileName: string): Promise<string> {
  const load = LOADERS.get(fileName);
  if (!load) throw new Error('file does not exist');
  return JSON.stringify((await loadedInTime(load())).default).replaceAll('<demoOrigin>', () => demoUrl());
}
