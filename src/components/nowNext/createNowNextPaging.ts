import type { DataSource } from 'src/config/types';
import type { NowNextData, StripeData } from 'src/services/content/types';
import { withFilters } from 'src/services/data-manager/dataSource';

const CHANNELS_PER_PAGE = 12;
const UPDATE_AFTER_SECONDS = 300;
/** A clock ahead of the back end's, or a kept answer, would otherwise have a page loaded again without end. */
const MIN_FRESH_SECONDS = 60;

export interface NowNextPage {
  page: number;
  offset: number;
  /** The position after its last channel. */
  limit: number;
  channelsIds: string[];
  data: NowNextData[];
  /** Seconds since the epoch. */
  nextUpdateTime?: number;
}

interface NowNextPagingState {
  pages: Record<number, NowNextPage>;
  /** The page that loaded last, apart from pages that were only brought up to date. */
  loadedPage: number;
}

type LoadPage = (channelsIds: string[], isSilent: boolean) => Promise<StripeData | null>;

interface LoadOptions {
  isSilent?: boolean;
  /** For a page that is only brought up to date. */
  keepsPosition?: boolean;
}

interface PagingOptions {
  /** A page that fails to be brought up to date shows on what it has. */
  keepsStaleData?: boolean;
}

/** Asks a now/next source for these channels alone. */
export const ofChannels = (datasource: DataSource, channelsIds: string[]) =>
  withFilters(datasource, [`channelIds[${channelsIds.join(',')}]`]);

export const pageCountOf = (channelCount: number) => Math.ceil(channelCount / CHANNELS_PER_PAGE);

function pagesOf(channelIds: string[]): NowNextPagingState {
  const pages: Record<number, NowNextPage> = {};
  for (let page = 1; page <= pageCountOf(channelIds.length); page++) {
    const offset = (page - 1) * CHANNELS_PER_PAGE;
    const limit = page * CHANNELS_PER_PAGE;
    pages[page] = { page, offset, limit, channelsIds: channelIds.slice(offset, limit), data: [] };
  }
  return { pages, loadedPage: 1 };
}

/** What runs on all channels, twelve channels at a time. */
export function createNowNextPaging(
  channelIds: string[],
  loadPage: LoadPage,
  { keepsStaleData = false }: PagingOptions = {},
) {
  let state = pagesOf(channelIds);
  const listeners = new Set<() => void>();
  // By the page's own list of channels: after a new start, the answers for the old pages belong nowhere.
  const running = new Map<string[], Promise<StripeData | undefined>>();

  function change(changes: Partial<NowNextPagingState>) {
    state = { ...state, ...changes };
    for (const listener of [...listeners]) listener();
  }

  async function request({ page, channelsIds }: NowNextPage, isSilent: boolean) {
    const result = await loadPage(channelsIds, isSilent).catch(() => null);
    const current = state.pages[page];
    if (current?.channelsIds === channelsIds) {
      const nowSeconds = Date.now() / 1000;
      const nextUpdateTime = Math.max(
        result?.nextUpdate || nowSeconds + UPDATE_AFTER_SECONDS,
        nowSeconds + MIN_FRESH_SECONDS,
      );
      const data = (result?.items ?? (keepsStaleData ? current.data : [])) as NowNextData[];
      change({ pages: { ...state.pages, [page]: { ...current, data, nextUpdateTime } } });
    }
    return result ?? undefined;
  }

  /** A page that is already on its way is not asked for twice. A failed one holds nothing until its next update. */
  async function load(pageNumber: number, { isSilent = pageNumber > 1, keepsPosition = false }: LoadOptions = {}) {
    const page = state.pages[pageNumber];
    if (!page) return undefined;
    const { channelsIds } = page;
    const loading = running.get(channelsIds) ?? request(page, isSilent).finally(() => running.delete(channelsIds));
    running.set(channelsIds, loading);
    const result = await loading;
    if (!keepsPosition && state.pages[pageNumber]?.channelsIds === channelsIds) change({ loadedPage: pageNumber });
    return result;
  }

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    load,
    /** Loads all pages up to the one with that channel. The result is the place of its record, -1 for none. */
    async loadUpTo(channelId: string) {
      const last = Object.values(state.pages).find(({ channelsIds }) => channelsIds.includes(channelId));
      if (!last) return -1;
      const pageNumbers = Array.from({ length: last.page }, (_, index) => index + 1);
      const results = await Promise.all(pageNumbers.map((page) => load(page)));
      // They end in any order, and the list goes on after the last of them.
      change({ loadedPage: last.page });
      return results.flatMap((result) => result?.items ?? []).findIndex(({ channel_id }) => channel_id === channelId);
    },
    /** The list goes on where it was, or else behind the page that has been updated last. */
    updateStalePages({ keepsPosition = true } = {}) {
      for (const { page, channelsIds, nextUpdateTime } of Object.values(state.pages)) {
        const isStale = !!nextUpdateTime && nextUpdateTime * 1000 < Date.now();
        if (isStale && !running.has(channelsIds)) void load(page, { isSilent: true, keepsPosition });
      }
    },
    /** The back end would answer otherwise now: all that was asked for is, again, and shown until the answers are there. */
    askAgain() {
      const asked = Object.values(state.pages).filter(
        ({ channelsIds, nextUpdateTime }) => nextUpdateTime || running.has(channelsIds),
      );
      // With lists of their own, they don't take the answers that are still on their way.
      const renewed = asked.map((page) => [page.page, { ...page, channelsIds: [...page.channelsIds] }]);
      change({ pages: { ...state.pages, ...Object.fromEntries(renewed) } });
      for (const { page } of asked) void load(page, { isSilent: true, keepsPosition: true });
    },
    startAnew(newChannelIds: string[]) {
      change(pagesOf(newChannelIds));
    },
  };
}
