/*
 * Checks the timing rules as pure functions first, and then the controller with a fake player. The
 * rule tests change single fields of a base episode that stands exactly at the first second of its
 * offer. The controller tests go through `startPlayer`, whose ports write into a local playback
 * state and call `update` again, so that each change comes back to the controller as in a running
 * player. The order of the player's actions is read from `done`.
 */
import type { ContentMetadata } from 'src/services/content/types';
import { startStore } from 'src/store/testing/startStore';
import { type BingePlayback, type BingeViewer, isAutoplayDue, isOfferDue, offerSeconds } from './bingeRules';
import { createBingeWatching } from './createBingeWatching';

/**
 * 1800 − 1778 leaves 22 seconds, which is just what a threshold of 20 seconds allows (20 + 2). One
 * second earlier, 23 are left and the offer isn't due.
 */
const episode: BingePlayback = {
  videoItem: { id: 'e1', series_id: 's', title: 'Series', item_type: 'VOD', type: 'episode' },
  isCatchup: false,
  isVodAsset: true,
  isLive: false,
  isStartOver: false,
  videoDuration: 1800,
  playerCurrentTime: 1778,
  isSeeking: false,
  isPaused: false,
  showBingeWatching: false,
  isBingeDismissed: false,
};
/**
 * The age limit of 12 admits the next episode, which is rated 9. The clock lies between the two
 * `expires` values below, so one rental has ended and the other still runs.
 */
const viewer: BingeViewer = { ageLimit: 12, nowMs: Date.UTC(2026, 0, 2), threshold: 20_000 };
/**
 * Only the current item has a `vod_type` here. The next episode has none, so it takes over `TVOD`
 * and needs a rental of its own.
 */
const rented = { videoItem: { id: 'e1', series_id: 's', vod_type: 'TVOD' } };

// Undefined takes the default of 5 seconds, but null counts as 0. With 60 seconds, the remainder
// after full minutes is 0, which leaves just the 2 seconds of the autoplay.
test.each([
  [undefined, 7],
  [null, 2],
  [20_000, 22],
  [60_000, 2],
])('a threshold of %s offers the next episode %s seconds before the end', (threshold, seconds) => {
  expect(offerSeconds(threshold)).toBe(seconds);
});

const forSale = { vod_type: 'TVOD' };

// The last column describes the next episode, and the two before it change the playback and the
// viewer. In the short clip, 5 seconds are left, which is near enough, but the position 15 hasn't
// passed the 22 seconds of the offer.
test.each<[string, Partial<BingePlayback>, Partial<BingeViewer>, boolean, ContentMetadata?]>([
  ['opens near the end', {}, {}, true],
  ['stays closed a second earlier', { playerCurrentTime: 1777 }, {}, false],
  ['stays closed in a clip that is shorter than the offer', { videoDuration: 20, playerCurrentTime: 15 }, {}, false],
  ['stays closed during a pause', { isPaused: true }, {}, false],
  ['stays closed during a seek', { isSeeking: true }, {}, false],
  ['stays closed if the next episode is above the age limit', {}, { ageLimit: 7 }, false],
  ['stays closed if the next episode is not rented', rented, {}, false],
  [
    'stays closed if the rental of the next episode has ended',
    rented,
    { purchases: [{ assetId: 'e2', expires: '2026-01-01' }] },
    false,
  ],
  ['opens if the next episode is rented', rented, { purchases: [{ assetId: 'e2', expires: '2026-01-03' }] }, true],
  ['stays closed if a free episode is followed by one that is not rented', {}, {}, false, forSale],
  ['opens if a free episode is followed by a rented one', {}, { purchases: [{ assetId: 'e2' }] }, true, forSale],
  ['opens if a rented episode is followed by a free one', rented, {}, true, { vod_type: 'SVOD' }],
])('the offer %s', (_fact, playback, watching, isDue, nextKind = {}) => {
  const next = { id: 'e2', parental_rating: 9, ...nextKind };
  expect(isOfferDue({ ...episode, ...playback }, next, { ...viewer, ...watching })).toBe(isDue);
});

test('the next episode starts two seconds before the end, if its offer is open', () => {
  // The position is rounded down to 1798, so 2 seconds are left and the autoplay is due.
  const atEnd = { ...episode, playerCurrentTime: 1798.4 };
  expect(isAutoplayDue({ ...atEnd, showBingeWatching: true })).toBe(true);
  expect(isAutoplayDue(atEnd)).toBe(false);
  expect(isAutoplayDue({ ...episode, showBingeWatching: true })).toBe(false);
});

/** Starts a fake player that does what the offer asks for, with a back end that knows the next episode. */
async function startPlayer() {
  const backEnd = startStore(
    { Tv: { binge_watching_next: '/series/:id/play-next' } },
    { '/series/s/play-next': () => ({ body: { item: { assetId: 'e2', itemType: 'VOD', title: 'Second' } } }) },
  );
  const done: string[] = [];
  let playback = episode;
  let onFound: () => void = () => {};
  const found = new Promise<void>((resolve) => {
    onFound = resolve;
  });
  const binge = createBingeWatching({
    read: () => playback,
    // The first report after the response still has `hasNextEpisode` false, because the right to
    // play is checked afterwards. Waiting for true ensures that the check is done.
    onChange: ({ hasNextEpisode }) => hasNextEpisode && onFound(),
    setShowBingeWatching: (showBingeWatching) => play({ showBingeWatching }),
    setIsBingeDismissed: (isBingeDismissed) => play({ isBingeDismissed }),
    onCloseSubtitle: () => done.push('close menu'),
    saveBookmarkIfNeeded: () => done.push('save bookmark'),
    playNextEpisode(next, isAutoplay) {
      done.push(`play ${next.id}${isAutoplay ? ' by itself' : ''}`);
      // Clearing the item makes the controller forget the next episode, so later updates can't
      // start it a second time.
      play({ videoItem: undefined, playerCurrentTime: 0, videoDuration: 0 });
    },
  });
  function play(changes: Partial<BingePlayback>) {
    playback = { ...playback, ...changes };
    binge.update();
  }
  // With 5 seconds left, the offer is due but the autoplay isn't yet.
  play({ playerCurrentTime: 1795 });
  await found;
  return { ...backEnd, binge, play, done, playback: () => playback };
}

test('the next episode starts at the end of the current one', async () => {
  const { play, done, requestsTo, playback } = await startPlayer();
  // The entries `seriesId[s]` and `episodeAssetId[e1]` of the request's filter arrive as query
  // parameters.
  expect(requestsTo('/series/s/play-next')[0]?.query).toMatchObject({
    seriesId: 's',
    episodeAssetId: 'e1',
    imageContext: 'playNextLandscape',
  });
  expect(playback().showBingeWatching).toBe(true);
  play({ playerCurrentTime: 1798 });
  expect(done).toEqual(['close menu', 'play e2 by itself']);
});

test('a closed offer stays closed, but the button for the next episode still works', async () => {
  const { binge, play, done, playback } = await startPlayer();
  // Sets the dismissal before it hides the offer. In the other order, the update that follows the
  // hiding would find the offer due and open it again.
  binge.onCloseBingeWatching();
  play({ playerCurrentTime: 1799 });
  expect(playback().showBingeWatching).toBe(false);
  expect(done).toEqual(['close menu', 'save bookmark']);
  binge.onPressBingeWatchingNextAsset();
  expect(done.at(-1)).toBe('play e2');
});
