import type { ContentMetadata } from 'src/services/content/types';
import { getNextEpisodeData } from 'src/services/data-manager/details';
import { selectPlayerSetting } from 'src/store/config/selectors';
import { store } from 'src/store/core/store';
import { selectActiveProfile, selectAgeLimit } from 'src/store/profiles/selectors';
import { selectPurchasedContent } from 'src/store/stripe/selectors';
import { selectLanguage, selectUserEntitlementTag } from 'src/store/user/selectors';
import { type BingePlayback, type BingeViewer, hasBinge, isAutoplayDue, isNextAllowed, isOfferDue } from './bingeRules';
import { nextEpisodeRequest } from './nextEpisodeRequest';

interface NextEpisode {
  /** True if there is a next episode and the user may play it. */
  hasNextEpisode: boolean;
  nextEpisodeData?: ContentMetadata;
}

interface BingePorts {
  read(): BingePlayback;
  onChange(next: NextEpisode): void;
  setShowBingeWatching(isShown: boolean): void;
  setIsBingeDismissed(isDismissed: boolean): void;
  onCloseSubtitle(): void;
  /** Saves the position in the current episode. */
  saveBookmarkIfNeeded(): void;
  playNextEpisode(next: ContentMetadata, isAutoplay: boolean): void;
}

function viewer(): BingeViewer {
  const state = store.getState();
  return {
    ageLimit: selectAgeLimit(state),
    purchases: selectPurchasedContent(state),
    nowMs: Date.now(),
    threshold: selectPlayerSetting(state).binge_watching_threshold,
  };
}

/** Offers the next episode of a series near the end of the current one, and plays it in the same player. */
export function createBingeWatching(ports: BingePorts) {
  let next: NextEpisode = { hasNextEpisode: false };
  let requestedFor: readonly unknown[] = [];
  let isFetching = false;

  function change(changed: NextEpisode) {
    if (changed.hasNextEpisode === next.hasNextEpisode && changed.nextEpisodeData === next.nextEpisodeData) return;
    next = changed;
    ports.onChange(next);
  }

  async function fetchNextEpisode(item: ContentMetadata) {
    const state = store.getState();
    const requestKey = requestedFor;
    isFetching = true;
    const found = await getNextEpisodeData({
      dataSource: nextEpisodeRequest(item, {
        language: selectLanguage(state),
        entitlementTag: selectUserEntitlementTag(state),
        profile: selectActiveProfile(state),
      }),
    });
    if (requestKey !== requestedFor) return;
    isFetching = false;
    // An episode without an id is ignored, because the player couldn't play it.
    change({ hasNextEpisode: false, nextEpisodeData: found?.id ? found : undefined });
    update();
  }

  /** Requests the next episode when the item or the active profile has changed. */
  function fetchIfChanged(playback: BingePlayback) {
    const { videoItem } = playback;
    const mayContinue = hasBinge(playback) && !!videoItem?.series_id;
    const requestKey = mayContinue ? [videoItem.id, videoItem.series_id, selectActiveProfile(store.getState())] : [];
    if (requestKey.length === requestedFor.length && requestKey.every((part, index) => part === requestedFor[index]))
      return;
    const isOtherItem = requestKey[0] !== requestedFor[0];
    requestedFor = requestKey;
    isFetching = false;
    // Forget the next episode that was found for the previous item: it may be the one that plays now.
    if (isOtherItem) change({ hasNextEpisode: false });
    if (mayContinue) void fetchNextEpisode(videoItem);
  }

  function offer(playback: BingePlayback, nextEpisodeData: ContentMetadata) {
    const watching = viewer();
    change({ nextEpisodeData, hasNextEpisode: isNextAllowed(playback.videoItem, nextEpisodeData, watching) });
    if (!isOfferDue(playback, nextEpisodeData, watching)) return;
    ports.setShowBingeWatching(true);
    ports.onCloseSubtitle();
  }

  /** Call this whenever the playback changes, which is about once a second. */
  function update() {
    const playback = ports.read();
    fetchIfChanged(playback);
    const { nextEpisodeData } = next;
    if (isFetching || !nextEpisodeData) return;
    if (!playback.isBingeDismissed) offer(playback, nextEpisodeData);
    if (isAutoplayDue(playback)) playNext(true);
  }

  function playNext(isAutoplay: boolean) {
    if (next.nextEpisodeData) ports.playNextEpisode(next.nextEpisodeData, isAutoplay);
  }

  return {
    update,
    onCloseBingeWatching() {
      ports.setIsBingeDismissed(true);
      ports.saveBookmarkIfNeeded();
      ports.setShowBingeWatching(false);
    },
    onPressBingeWatchingNextAsset: () => playNext(false),
    release() {
      requestedFor = [];
    },
  };
}

export type BingeWatching = ReturnType<typeof createBingeWatching>;
