import { simulatedReceiver } from 'src/platform/cast/simulatedReceiver';
import type { CastTrack } from 'src/platform/cast/types';
import { setSubtitlesLanguage } from 'src/store/user/actions';
import { createTracks } from '../kit/tracks/createTracks';
import { film, NOW_MS, type WatchedPlayer, watchedPlayer } from './testing/watchedPlayer';

const [norwegianSound, english, swedish, norwegian]: CastTrack[] = [
  { id: 1, type: 'audio', language: 'no' },
  { id: 2, type: 'text', language: 'en' },
  { id: 3, type: 'text', language: 'sv' },
  { id: 4, type: 'text', language: 'no' },
];
const mediaTracks = [norwegianSound!, english!, swedish!, norwegian!];

let watched: WatchedPlayer;
beforeEach(() => {
  jest.useFakeTimers({ now: NOW_MS });
});
afterEach(() => {
  watched.end();
  jest.useRealTimers();
});

/** Plays a film on a receiver. `sent` collects the ids of the tracks that the player makes the receiver play. */
async function castFilm(subtitlesLanguage: string) {
  watched = watchedPlayer();
  const { player, store } = watched;
  Object.assign(player.ports.kit, createTracks({ onChange: (tracks) => player.set({ tracks }) }));
  store.dispatch(setSubtitlesLanguage(subtitlesLanguage));
  watched.play(film);
  await watched.wait(3);

  const castClient = simulatedReceiver(async () => ({ mediaTracks, streamDuration: 1800 }));
  const sent: number[][] = [];
  castClient.setActiveTrackIds = async (ids) => void sent.push(ids);
  player.set({ castClient, isCastConnected: true });
  await castClient.loadMedia({ mediaInfo: { contentId: 'film' } });
  await watched.wait(2);
  return { sent, player, store };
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

test('a language that is chosen on a receiver with three-letter codes is saved with its two-letter code', async () => {
  const { player, store } = await castFilm('no');
  player.onTextTrackPress({ id: 5, type: 'text', language: 'fin' });
  player.onAudioTrackPress({ id: 6, type: 'audio', language: 'swe' });
  expect(store.state().user).toMatchObject({ subtitlesLanguage: 'fi', audioLanguage: 'sv' });
});
