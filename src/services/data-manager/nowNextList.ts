import type { BackendNowNext, ListResponse } from 'src/services/content/backendRecords';
import { parseNowNext } from 'src/services/content/parseLists';
import type { NowNextData } from 'src/services/content/types';

const UPDATE_AFTER_SECONDS = 300;

/** Programmes of a now/next reply with the time, in seconds, at which they are out of date. */
export function nowNextList(reply: ListResponse<BackendNowNext>) {
  // Rows compare these records, so fields without a value must not exist.
  const items: NowNextData[] = JSON.parse(JSON.stringify(parseNowNext(reply)));
  const nextUpdate = reply.nextUpdateTime ? reply.nextUpdateTime / 1000 : Date.now() / 1000 + UPDATE_AFTER_SECONDS;
  return { items, total_items: reply.resultCount, nextUpdate };
}
