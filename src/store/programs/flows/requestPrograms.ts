import { call, select } from 'redux-saga/effects';
import type { StripeData } from 'src/services/content/types';
import { getEpgData } from 'src/services/data-manager/guide';
import { selectUserEntitlementTag } from '../../user/selectors';
import { selectGuideFilters } from '../guideFilters';
import type { ProgramsByChannels } from '../types';

/**
 * Requests the programmes of some channels between two times, within the limits of the active profile. Returns
 * undefined without channels or without a response.
 */
export function* requestPrograms(channelsIds: string[], startMs: number, endMs: number) {
  const channelIds = channelsIds.join(',');
  if (!channelIds) return undefined;
  const entitlementTag: string = yield select(selectUserEntitlementTag);
  const filter: string[] = yield select(selectGuideFilters);
  const response: StripeData | undefined = yield call(getEpgData, {
    dataSource: { Service: 'Tv', request: { method: 'epg_list' }, params: { filter } },
    channelIds,
    entitlementTag,
    startTS: startMs,
    endTs: endMs,
  });
  // A channel with an empty list is known to have no programmes; one without a list is not loaded.
  return response && { ...Object.fromEntries(channelsIds.map((id) => [id, []])), ...byChannel(response) };
}

function byChannel({ items }: StripeData): ProgramsByChannels {
  const programs: ProgramsByChannels = {};
  for (const program of items) {
    if (!program.channel_id) continue;
    programs[program.channel_id] ??= [];
    programs[program.channel_id]?.push(program);
  }
  return programs;
}
