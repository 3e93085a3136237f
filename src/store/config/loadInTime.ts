import type { CCLib } from 'cclib/ccLib';
import type { CCResult } from 'cclib/loadResult';
import { soon } from 'src/services/time/soon';
import { store } from '../core/store';
import { preloadConfigSuccess } from './actions';

/**
 * The service's configuration, or after five seconds the one at hand: a start waits for it. The library stores what
 * comes later, and the viewer gets it at the next look at the home tab.
 */
export async function loadInTime(library: CCLib): Promise<CCResult> {
  const fresh = library.load();
  if (await soon(fresh)) return fresh;
  const first = await Promise.race([fresh, library.loadAtHand()]);
  if (!('configResponse' in first)) return fresh;
  void fresh.then((late) => {
    const response = late !== first && 'configResponse' in late ? late.configResponse : undefined;
    if (response?.isNew && response.lastUpdate) store.dispatch(preloadConfigSuccess(response.lastUpdate, true));
  });
  return first;
}
