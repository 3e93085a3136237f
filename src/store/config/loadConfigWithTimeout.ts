import type { CCLib } from 'cclib/ccLib';
import type { CCResult } from 'cclib/loadResult';
import { withTimeout } from 'src/services/time/withTimeout';
import { store } from '../core/store';
import { preloadConfigSuccess } from './actions';

/**
 * Loads the configuration from the service. A start waits for it, so after five seconds the stored or built-in one is
 * returned instead. The library stores a response that arrives later, and the client applies it when the viewer next
 * taps the first tab.
 */
export async function loadConfigWithTimeout(library: CCLib): Promise<CCResult> {
  const fresh = library.load();
  if (await withTimeout(fresh)) return fresh;
  const first = await Promise.race([fresh, library.loadStored()]);
  if (!('configResponse' in first)) return fresh;
  void fresh.then((late) => {
    const response = late !== first && 'configResponse' in late ? late.configResponse : undefined;
    if (response?.isNew && response.lastUpdate) store.dispatch(preloadConfigSuccess(response.lastUpdate, true));
  });
  return first;
}
