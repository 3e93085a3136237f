import type { ContentMetadata } from 'src/services/content/types';
import { getNextEpisodeData } from 'src/services/data-manager/get-next-episode-data/getNextEpisodeData';
import { keepsPosition } from 'src/services/playback/keepsPosition';
import { ageLimitOf } from 'src/services/profiles/ageLimit';
import { selectPlayerSetting } from 'src/store/config/selectors';
import { store } from 'src/store/core/store';
import { setPlayer } from 'src/store/player/actions';
import { selectPlayerConfig } from 'src/store/player/selectors';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { selectPurchasedContent } from 'src/store/stripe/selectors';
import { selectLanguage, selectUserCountryCode, selectUserEntitlementTag } from 'src/store/user/selectors';
import { SWRVE_VIDEO_END } from 'src/tracking/events/eventNames';
import { type BingePlayback, type BingeViewer, hasBinge, isAutoplayDue, isNextAllowed, isOfferDue } from './bingeRules';
import { nextEpisodeRequest } from './nextEpisodeRequest';

interface NextEpisode {
  /** There is one, and it may be played. */
  hasNextEpisode: boolean;
  nextEpisodeData?: ContentMetadata;
}

interface BingePorts {
  read(): BingePlayback;
  onChange(next: NextEpisode): void;
  setShowBingeWatching(isShown: boolean): void;
  setIsBingeDismissed(isDismissed: boolean): void;
  setIsAutoplay(isAutoplay: boolean): void;
  onCloseSubtitle(): void;
  /** Of the item that still plays. */
  saveBookmark(position: number): void;
  track(event: string): void;
  prepareForNewSession(): void;
}

function viewer(): BingeViewer {
  const state = store.getState();
  return {
    ageLimit: ageLimitOf(selectActiveProfile(state), selectUserCountryCode(state)),
    purchases: selectPurchasedContent(state),
    nowMs: Date.now(),
    threshold: selectPlayerSetting(state).binge_watching_threshold,
  };
}

/** Offers a series' next episode near the end of one, and plays it in the same player. */
export function createBingeWatching(ports: BingePorts) {
  let next: NextEpisode = { hasNextEpisode: false };
  let askedFor: readonly unknown[] = [];
  let isFetching = false;

  function change(changed: NextEpisode) {
    if (changed.hasNextEpisode === next.hasNextEpisode && changed.nextEpisodeData === next.nextEpisodeData) return;
    next = changed;
    ports.onChange(next);
  }

  async function fetchFor(item: ContentMetadata) {
    const state = store.getState();
    const question = askedFor;
    isFetching = true;
    const nextEpisodeData = await getNextEpisodeData({
      dataSource: nextEpisodeRequest(item, {
        language: selectLanguage(state),
        entitlementTag: selectUserEntitlementTag(state),
        profile: selectActiveProfile(state),
      }),
    });
    if (question !== askedFor) return;
    isFetching = false;
    change({ hasNextEpisode: false, nextEpisodeData });
    update();
  }

  /** To be called whenever the playback changes, so about once a second. */
  function update() {
    const playback = ports.read();
    const { videoItem } = playback;
    const mayContinue = hasBinge(playback) && !!videoItem?.series_id;
    const question = mayContinue ? [videoItem.id, videoItem.series_id, selectActiveProfile(store.getState())] : [];
    if (question.length !== askedFor.length || question.some((part, index) => part !== askedFor[index])) {
      const isOtherItem = question[0] !== askedFor[0];
      askedFor = question;
      isFetching = false;
      // The record at hand follows on the last item: for this one it may be itself.
      if (isOtherItem) change({ hasNextEpisode: false });
      if (mayContinue) void fetchFor(videoItem);
    }
    const { nextEpisodeData } = next;
    if (isFetching || !nextEpisodeData) return;
    if (!playback.isBingeDismissed) {
      const watching = viewer();
      change({ nextEpisodeData, hasNextEpisode: isNextAllowed(videoItem, nextEpisodeData, watching) });
      if (isOfferDue(playback, nextEpisodeData, watching)) {
        ports.setShowBingeWatching(true);
        ports.onCloseSubtitle();
      }
    }
    if (isAutoplayDue(playback)) playNext(true);
  }

  function saveBookmark(playback: BingePlayback) {
    if (keepsPosition(playback)) ports.saveBookmark(playback.playerCurrentTime);
  }

  function playNext(isAutoplay: boolean) {
    const playback = ports.read();
    const { videoItem } = playback;
    const { nextEpisodeData } = next;
    if (!nextEpisodeData || !videoItem?.series_id) return;
    // What ends is saved and told before the player forgets it.
    saveBookmark(playback);
    ports.track(SWRVE_VIDEO_END);
    ports.prepareForNewSession();
    ports.setIsBingeDismissed(true);
    ports.setShowBingeWatching(false);
    ports.setIsAutoplay(isAutoplay);
    const { swrveData } = selectPlayerConfig(store.getState());
    const { series_id, title } = videoItem;
    store.dispatch(
      setPlayer({
        videoItem: { ...nextEpisodeData, series_id, title },
        swrveData: { ...swrveData, isBingeWatching: true },
      }),
    );
  }

  return {
    update,
    onCloseBingeWatching() {
      ports.setIsBingeDismissed(true);
      saveBookmark(ports.read());
      ports.setShowBingeWatching(false);
    },
    onPressBingeWatchingNextAsset: () => playNext(false),
    release() {
      askedFor = [];
    },
  };
}

export type BingeWatching = ReturnType<typeof createBingeWatching>;
