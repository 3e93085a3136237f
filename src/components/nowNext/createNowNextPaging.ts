import type { DataSource } from 'src/config/types';
import { createEmitter } from 'src/platform/createEmitter';
import type { NowNextData, StripeData } from 'src/services/content/types';
import { withFilters } from 'src/services/data-manager/dataSource';

const CHANNELS_PER_PAGE = 12;
const UPDATE_AFTER_SECONDS = 300;
/**
 * The minimum time between two requests of a page. The response says when to update next, but that time may already be
 * over if the device's clock is ahead or the response was cached. Without a minimum, the requests would never end.
 */
const MIN_FRESH_SECONDS = 60;

export interface NowNextPage {
  page: number;
  offset: number;
  /** The index after the page's last channel. */
  limit: number;
  channelsIds: string[];
  data: NowNextData[];
  /** Seconds since the epoch. */
  nextUpdateTime?: number;
  /** When its last request failed. Undefined after a response. */
  failedMs?: number;
}

interface NowNextPagingState {
  pages: Record<number, NowNextPage>;
  /** The page after which the list continues when the user scrolls on. */
  loadedPage: number;
}

type LoadPage = (channelsIds: string[], isSilent: boolean) => Promise<StripeData | null>;

interface LoadOptions {
  isSilent?: boolean;
  /**
   * Whether `loadedPage` stays as it is. Set this to update a page that was loaded before. When the user scrolls on,
   * the list then still continues after its last page, and not after the updated one.
   */
  keepsPosition?: boolean;
  /**
   * Whether the profile, language or subscription has changed since the page was loaded. If the request then fails, the
   * page's old items are removed, because they may be unsuitable for the new viewer.
   */
  isForNewViewer?: boolean;
}

/** Returns the data source with a filter for these channels. */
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

/**
 * When the first of the failed pages has failed, for `useRetryLater`. Undefined if none has. With the time of the last
 * one, each further failure would begin a new pause for all of them.
 */
export function firstFailureOf(pages: Record<number, NowNextPage>): number | undefined {
  const failures = Object.values(pages).flatMap(({ failedMs }) => failedMs ?? []);
  return failures.length > 0 ? Math.min(...failures) : undefined;
}

export const recordsOf = (pages: Record<number, NowNextPage>): NowNextData[] =>
  Object.values(pages).flatMap(({ data }) => data);

/**
 * One record for each channel. It has no programmes if the channel's page isn't loaded yet, or if the back end has left
 * the channel out because nothing is on there now. But from children, the back end also withholds channels, so those for
 * which `canBeWithheld` is true are only listed if it has sent them.
 */
export const listedChannels = (
  pages: Record<number, NowNextPage>,
  canBeWithheld: (channelId: string) => boolean = () => false,
): NowNextData[] =>
  Object.values(pages).flatMap(({ data, channelsIds }) =>
    channelsIds.flatMap((id) => {
      const record = data.find(({ channel_id }) => channel_id === id);
      return record ?? (canBeWithheld(id) ? [] : withoutPrograms(id));
    }),
  );

const withoutPrograms = (channel_id: string): NowNextData => ({ channel_id, now: {}, next: {}, future: {} });

/** Loads the current and next programmes of all channels, twelve channels at a time. */
export function createNowNextPaging(channelIds: string[], loadPage: LoadPage) {
  let state = pagesOf(channelIds);
  const changes = createEmitter<void>();
  // The running requests. Each key is the list of channels of a page, compared by identity. `reset` creates new
  // lists, so responses to earlier requests no longer match a page and are ignored.
  const running = new Map<string[], Promise<StripeData | undefined>>();

  function change(patch: Partial<NowNextPagingState>) {
    state = { ...state, ...patch };
    changes.emit();
  }

  async function request({ page, channelsIds }: NowNextPage, isSilent: boolean, isForNewViewer: boolean) {
    const result = await loadPage(channelsIds, isSilent).catch(() => null);
    const current = state.pages[page];
    if (current?.channelsIds === channelsIds) {
      const nowSeconds = Date.now() / 1000;
      const wantedUpdate = result?.nextUpdate || nowSeconds + UPDATE_AFTER_SECONDS;
      const nextUpdateTime = Math.max(wantedUpdate, nowSeconds + MIN_FRESH_SECONDS);
      const data = (result?.items ?? (isForNewViewer ? [] : current.data)) as NowNextData[];
      const failedMs = result ? undefined : Date.now();
      change({ pages: { ...state.pages, [page]: { ...current, data, nextUpdateTime, failedMs } } });
    }
    return result ?? undefined;
  }

  /**
   * Loads a page. If it is already loading, this waits for the running request. If the request fails, the page keeps
   * its old items until it is repeated, unless `isForNewViewer` is true.
   */
  async function load(
    pageNumber: number,
    { isSilent = pageNumber > 1, keepsPosition = false, isForNewViewer = false }: LoadOptions = {},
  ) {
    const page = state.pages[pageNumber];
    if (!page) return undefined;
    const { channelsIds } = page;
    const loading =
      running.get(channelsIds) ?? request(page, isSilent, isForNewViewer).finally(() => running.delete(channelsIds));
    running.set(channelsIds, loading);
    const result = await loading;
    if (!keepsPosition && state.pages[pageNumber]?.channelsIds === channelsIds) change({ loadedPage: pageNumber });
    return result;
  }

  return {
    getState: () => state,
    subscribe: changes.subscribe,
    load,
    /**
     * Loads the page with this channel. Returns the channel's index in `listedChannels`, or -1 if it isn't there. If the
     * page can't be loaded now, the channel's record has no programmes yet.
     */
    async loadPageOf(channelId: string, canBeWithheld?: (channelId: string) => boolean) {
      const page = Object.values(state.pages).find(({ channelsIds }) => channelsIds.includes(channelId));
      if (!page) return -1;
      await load(page.page);
      return listedChannels(state.pages, canBeWithheld).findIndex(({ channel_id }) => channel_id === channelId);
    },
    /** Loads the pages with these channels, unless they were requested before. */
    loadNew(channelIds: readonly (string | undefined)[]) {
      for (const { page, channelsIds, nextUpdateTime } of Object.values(state.pages)) {
        const isNew = !nextUpdateTime && !running.has(channelsIds);
        if (isNew && channelsIds.some((id) => channelIds.includes(id))) void load(page, { isSilent: true });
      }
    },
    /**
     * Loads outdated pages again. This doesn't change which page comes next when the user scrolls on. With
     * `keepsPosition: false`, the next page is the one after the page that was updated last. Pages whose last request has
     * failed are only loaded with `repeatsFailed: true`.
     */
    updateStalePages({ keepsPosition = true, repeatsFailed = false } = {}) {
      for (const { page, channelsIds, nextUpdateTime, failedMs } of Object.values(state.pages)) {
        const isStale = failedMs ? repeatsFailed : !!nextUpdateTime && nextUpdateTime * 1000 < Date.now();
        if (isStale && !running.has(channelsIds)) void load(page, { isSilent: true, keepsPosition });
      }
    },
    /**
     * Loads all pages again that were requested before. Called after a change on which the response depends, for
     * example of the profile or the channels. The old items stay visible until the new ones have arrived.
     */
    refetch(newChannelIds = Object.values(state.pages).flatMap(({ channelsIds }) => channelsIds)) {
      // These pages have new lists of channels. `request` therefore ignores responses to earlier requests, because
      // their lists are no longer the same objects as those of the pages.
      const { pages } = pagesOf(newChannelIds);
      const requested = Object.values(state.pages).filter(
        ({ page, channelsIds, nextUpdateTime }) => pages[page] && (nextUpdateTime || running.has(channelsIds)),
      );
      for (const { page, data, nextUpdateTime } of requested) pages[page] = { ...pages[page]!, data, nextUpdateTime };
      change({ pages, loadedPage: Math.min(state.loadedPage, pageCountOf(newChannelIds.length)) });
      for (const { page } of requested) void load(page, { isSilent: true, keepsPosition: true, isForNewViewer: true });
    },
    reset(newChannelIds: string[]) {
      change(pagesOf(newChannelIds));
    },
  };
}
