import { simulatedReceiver } from 'src/platform/cast/simulatedReceiver';
import type { CastMediaStatus, CastTrack, RemoteMediaClient } from 'src/platform/cast/types';
import { deviceInfo } from 'src/platform/device';
import type { ContentMetadata } from 'src/services/content/types';
import { findChoice } from 'src/services/profiles/languageChoices';
import { setActiveProfile } from 'src/store/profiles/actions';
import { setSubtitlesLanguage } from 'src/store/user/actions';
import { NO_SUBTITLES } from '../kit/tracks/chooseTracks';
import type { MediaTrack } from '../kit/tracks/types';
import { connectKit } from './connectKit';
import type { Player } from './player';
import { film, NOW_MS, otherFilm, type WatchedPlayer, watchedPlayer } from './testing/watchedPlayer';

const [norwegianSound, english, swedish, norwegian, swedishSound]: CastTrack[] = [
  { id: 1, type: 'audio', language: 'no' },
  { id: 2, type: 'text', language: 'en' },
  { id: 3, type: 'text', language: 'sv' },
  { id: 4, type: 'text', language: 'no' },
  { id: 5, type: 'audio', language: 'sv' },
];
const mediaTracks = [norwegianSound!, english!, swedish!, norwegian!, swedishSound!];

const LOADING_MS = 500;

/** The tracks of the next stream that the receiver opens. */
let offered = mediaTracks;

let watched: WatchedPlayer;
beforeEach(() => {
  offered = mediaTracks;
  jest.useFakeTimers({ now: NOW_MS });
});
afterEach(() => {
  watched.end();
  jest.useRealTimers();
});

/** Locks the phone. The library then loses the receiver's media for a while. */
let lock = () => {};

/**
 * Reports a start as Google's library does: with the first status that says "playing", of each subscription and after
 * each lock.
 */
function startsOf({ onMediaStatusUpdated }: RemoteMediaClient, listener: (status: CastMediaStatus) => void) {
  let hasStarted = false;
  lock = () => {
    hasStarted = false;
  };
  return onMediaStatusUpdated((status) => {
    if (hasStarted || status?.playerState !== 'PLAYING') return;
    hasStarted = true;
    listener(status);
  });
}

/**
 * Plays a film on a receiver. `sent` collects the ids of the tracks that the player makes the receiver play. `playing` is
 * for a receiver that already plays the film: with which tracks, and which phone has sent it.
 */
async function castFilm(subtitlesLanguage: string, playing?: { activeTrackIds: number[]; deviceId: string }) {
  watched = watchedPlayer();
  const { player, store } = watched;
  const { port } = connectKit(() => player);
  const { onLoadData, onReceiverData, onNextItem, onSelectAudioTrack, onSelectTextTrack } = port;
  Object.assign(player.ports.kit, { onLoadData, onReceiverData, onNextItem, onSelectAudioTrack, onSelectTextTrack });
  store.dispatch(setSubtitlesLanguage(subtitlesLanguage));
  watched.play(film);
  await watched.wait(3);

  const castClient = simulatedReceiver(
    () => new Promise((resolve) => setTimeout(resolve, LOADING_MS, { mediaTracks: offered, streamDuration: 1800 })),
  );
  const sent: number[][] = [];
  const { activeTrackIds = [], deviceId = deviceInfo.uniqueId } = playing ?? {};
  const customData = { assetId: film.id, sessionId: 'cast-1', deviceId };
  void castClient.loadMedia({ mediaInfo: { contentId: 'film', streamDuration: 1800, customData } });
  if (playing) {
    await watched.wait(1);
    await castClient.setActiveTrackIds(activeTrackIds);
  }
  const chooseElsewhere = castClient.setActiveTrackIds;
  castClient.onMediaPlaybackStarted = (listener) => startsOf(castClient, listener);
  castClient.setActiveTrackIds = async (ids) => void sent.push(ids);
  player.set({ castClient, isCastConnected: true });
  await watched.wait(2);
  return { sent, player, store, castClient, chooseElsewhere };
}

test('subtitles that are off on the phone are off on the receiver from the start', async () => {
  const { sent } = await castFilm('off');
  expect(sent.length).toBeGreaterThan(0);
  expect(new Set(sent.map(String))).toEqual(new Set(['1']));
});

test('the user can change and switch off the subtitles on a receiver', async () => {
  const { sent, player } = await castFilm('no');
  expect(sent.at(-1)).toEqual([1, 4]);
  player.onTextTrackPress(swedish!);
  expect(sent.at(-1)).toEqual([1, 3]);
  await watched.wait(1);
  player.onTextTrackPress(player.state.tracks.textTracks[0]!);
  expect(sent.at(-1)).toEqual([1]);
  await watched.wait(1);
  expect(sent.at(-1)).toEqual([1]);
});

test.each([
  ['another phone has sent', 'another phone'],
  ['this phone has sent earlier', deviceInfo.uniqueId],
])('a film that %s keeps its tracks, except for those that the viewer changes here', async (_sender, deviceId) => {
  const { sent, player, castClient } = await castFilm('off', { activeTrackIds: [5, 4], deviceId });
  const { selectedAudioTrack, selectedTextTrack } = player.state.tracks;
  expect([selectedAudioTrack?.id, selectedTextTrack?.id]).toEqual([5, 4]);
  await castClient.pause();
  await castClient.play();
  await watched.wait(2);
  expect(sent).toEqual([]);
  player.onTextTrackPress(swedish!);
  player.onAudioTrackPress(norwegianSound!);
  await watched.wait(2);
  expect(sent).toEqual([
    [5, 3],
    [1, 3],
  ]);
});

const shownIds = ({ state }: Player) => [state.tracks.selectedAudioTrack?.id, state.tracks.selectedTextTrack?.id];

test.each<[string, number[], (number | undefined)[]]>([
  ['other tracks', [5, 3], [5, 3]],
  ['subtitles that only the television offers', [1, 2], [1, 2]],
  ['no subtitles', [1], [1, undefined]],
  ['other subtitles, if the receiver reports no audio', [3], [1, 3]],
  ['no subtitles, if the receiver reports no audio', [], [1, undefined]],
])('the menu shows what somebody chooses elsewhere: %s', async (_choice, playing, shown) => {
  const { player, sent, chooseElsewhere } = await castFilm('no');
  await chooseElsewhere(playing);
  expect(shownIds(player)).toEqual(shown);
  expect(sent).toEqual([[1, 4]]);
});

test('the menu shows a choice at once, and what really plays if the receiver refuses it', async () => {
  const { player, castClient, chooseElsewhere } = await castFilm('no');
  await chooseElsewhere([1, 4]);
  castClient.setActiveTrackIds = () => Promise.reject(new Error('Refused'));
  player.onTextTrackPress(swedish!);
  expect(shownIds(player)).toEqual([1, 3]);
  await watched.wait(1);
  expect(shownIds(player)).toEqual([1, 4]);
});

test('a choice stays in the menu if the receiver never reports what it plays', async () => {
  const { player, sent, castClient } = await castFilm('no');
  player.onTextTrackPress(swedish!);
  await watched.wait(1);
  await castClient.pause();
  expect(shownIds(player)).toEqual([1, 3]);
  expect((await castClient.getMediaStatus())?.activeTrackIds).toBeUndefined();
  expect(sent.at(-1)).toEqual([1, 3]);
});

test('a receiver that reports its tracks late gets the languages of this phone then, and only once', async () => {
  offered = [];
  const { sent, castClient, chooseElsewhere } = await castFilm('sv');
  expect(sent).toEqual([]);
  const status = await castClient.getMediaStatus();
  Object.assign(status!.mediaInfo!, { mediaTracks });
  await castClient.play();
  await chooseElsewhere([1, 4]);
  expect(sent).toEqual([[1, 3]]);
});

test('subtitles that somebody has chosen elsewhere stay on each time the phone that has sent the film is unlocked', async () => {
  const { sent, player, chooseElsewhere } = await castFilm('off');
  const sentBefore = sent.length;
  for (const subtitles of [3, 4]) {
    lock();
    await chooseElsewhere([1, subtitles]);
    await watched.wait(2);
    expect([sent.length, player.state.tracks.selectedTextTrack?.id]).toEqual([sentBefore, subtitles]);
  }
  player.onAudioTrackPress(swedishSound!);
  expect(sent.at(-1)).toEqual([5, 4]);
});

test('subtitles that the viewer chooses while the connection is lost are still chosen when it returns', async () => {
  const { player, castClient, chooseElsewhere } = await castFilm('no');
  let reconnect = () => {};
  castClient.setActiveTrackIds = (ids) =>
    new Promise((resolve) => {
      reconnect = () => resolve(chooseElsewhere(ids));
    });
  lock();
  player.onTextTrackPress(swedish!);
  // The first status after the interruption still contains the old subtitles.
  await chooseElsewhere([1, 4]);
  reconnect();
  await watched.wait(2);
  expect(player.state.tracks.selectedTextTrack?.id).toBe(3);
  player.onAudioTrackPress(swedishSound!);
  reconnect();
  await watched.wait(2);
  expect((await castClient.getMediaStatus())?.activeTrackIds).toEqual([5, 3]);
});

type Casting = Awaited<ReturnType<typeof castFilm>>;

/** Lets this phone play another item on the receiver. */
async function sendItem({ castClient }: Casting, item: ContentMetadata, play = () => watched.play(item)) {
  play();
  const customData = { assetId: item.id, sessionId: `cast-${item.id}`, deviceId: deviceInfo.uniqueId };
  void castClient.loadMedia({ mediaInfo: { contentId: 'other', streamDuration: 1800, customData } });
  await watched.wait(3);
}

/** Plays another episode: the next one, or one that the viewer chooses in the list. */
async function playNextEpisode(casting: Casting, isFromList = false) {
  const episode = { ...otherFilm, series_id: 'series' };
  watched.play({ ...film, series_id: 'series' });
  await sendItem(casting, episode, isFromList ? undefined : () => casting.player.playNextEpisode(otherFilm, 'ranOut'));
}

test.each([
  ['the next episode', false],
  ['an episode from the list', true],
])('%s keeps the languages of a receiver that another phone has started', async (_episode, isFromList) => {
  const casting = await castFilm('off', { activeTrackIds: [5, 4], deviceId: 'another phone' });
  await playNextEpisode(casting, isFromList);
  expect(casting.sent.length).toBeGreaterThan(0);
  expect(new Set(casting.sent.map(String))).toEqual(new Set(['5,4']));
});

test('what somebody has chosen on a receiver applies neither to another film nor to the video on this phone', async () => {
  const casting = await castFilm('no');
  const { player, sent, chooseElsewhere } = casting;
  await chooseElsewhere([5, 3]);
  await playNextEpisode(casting);
  expect(sent.at(-1)).toEqual([5, 3]);
  await sendItem(casting, { ...film, id: 'third' });
  expect(sent.at(-1)).toEqual([1, 4]);

  await chooseElsewhere([5, 3]);
  player.set({ castClient: undefined });
  player.onLoad({
    textTracks: [
      { index: 0, language: 'sv' },
      { index: 1, language: 'no' },
    ],
  });
  expect(player.state.tracks.selectedTextTrack?.language).toBe('no');
});

test.each([
  ['no subtitles', [], [1]],
  ['only Swedish subtitles', [swedish!], [1, 3]],
  ['subtitles that only the television offers', [english!, norwegian!], [1, 2]],
])('after an episode with %s, the next one has those of the viewer’s language again', async (_what, texts, playing) => {
  offered = [norwegianSound!, ...texts];
  const casting = await castFilm('no');
  lock();
  await casting.chooseElsewhere(playing);
  offered = mediaTracks;
  await watched.wait(2);
  await playNextEpisode(casting);
  expect(casting.sent.at(-1)).toEqual([1, 4]);
});

test('a language that is chosen on a receiver with three-letter codes is saved for the profile with its two-letter code', async () => {
  const { player, store } = await castFilm('no');
  const profile = { id: 'anna', name: 'Anna', audioLanguage: 'no', subtitleLanguage: 'no' };
  store.dispatch(setActiveProfile(profile));
  player.onTextTrackPress({ id: 6, type: 'text', language: 'fin' });
  player.onAudioTrackPress({ id: 7, type: 'audio', language: 'swe' });
  const { user } = store.state();
  expect(user).toMatchObject({ subtitlesLanguage: 'fi', audioLanguage: 'sv' });
  expect(findChoice(user.languageChoices, profile, 'subtitleLanguage')).toBe('fi');
  expect(findChoice(user.languageChoices, profile, 'audioLanguage')).toBe('sv');
});

test('subtitles without a language leave the next film’s language as it is, and turn its subtitles on', async () => {
  const { player, store } = await castFilm('sv');
  const languageAfter = (track: MediaTrack) => {
    player.onTextTrackPress(track);
    return store.state().user.subtitlesLanguage;
  };
  const unnamed: MediaTrack = { index: 0, type: 'text/vtt', language: '' };
  expect([unnamed, NO_SUBTITLES, unnamed].map(languageAfter)).toEqual(['sv', 'off', 'en']);
});
