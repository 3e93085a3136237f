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
  const fresh = library.load().then(noteNewConfig);
  if (await withTimeout(fresh)) return fresh;
  const first = await Promise.race([fresh, library.loadStored()]);
  return 'configResponse' in first ? first : fresh;
}

/**
 * A newer configuration counts as available until it is applied. The caller may be about to apply it, but a newer request
 * can still cancel that.
 */
function noteNewConfig(result: CCResult): CCResult {
  const response = 'configResponse' in result ? result.configResponse : undefined;
  if (response?.isNew && response.lastUpdate) store.dispatch(preloadConfigSuccess(response.lastUpdate, true));
  return result;
}
