import type { ContentMetadata } from 'src/services/content/types';
import type { PlayerItemConfig } from 'src/store/player/types';
import { type PlaybackViewer, refusalOf, streamOf } from './playback';

const viewer: PlaybackViewer = {
  isGuest: false,
  isGeoblocked: false,
  countryCode: 'no',
  profile: { parentalLevel: 12 },
};

test.each<[string, ContentMetadata, Partial<PlaybackViewer>, string | undefined]>([
  ['what suits the profile plays', { parental_rating: 12 }, {}, undefined],
  ['what is above its age limit does not', { parental_rating: '15' }, {}, 'ageLimit'],
  [
    'a profile without a limit has that of its country',
    { parental_rating: 18 },
    { profile: { parentalLevel: -1 } },
    'ageLimit',
  ],
  ['without a profile there is no limit', { parental_rating: 18 }, { profile: undefined }, undefined],
  ['what another channel has the rights to does not play', { blackedOut: true }, {}, 'blackout'],
  ['guests sign in first', {}, { isGuest: true }, 'login'],
  ['so does who is abroad', {}, { isGeoblocked: true }, 'login'],
])('%s', (_fact, item, changes, refusal) => {
  expect(refusalOf(item, { ...viewer, ...changes })).toBe(refusal);
});

const NOW_SECONDS = 1000;
const channel: ContentMetadata = { id: '7', type: 'tv_channel', playback_urls: [{ url: 'live' }] };
const aProgramme = (air_time_start: number, air_time_end: number): ContentMetadata => ({
  item_type: 'EPG',
  channel_id: '7',
  air_time_start,
  air_time_end,
  catchupInstance: { url: 'catchup' },
});
const film: ContentMetadata = {
  item_type: 'VOD',
  playback_urls: [
    { type: 'movie', url: 'film' },
    { type: 'trailer', url: 'trailer' },
  ],
};

test.each<[string, PlayerItemConfig, string | undefined]>([
  ['a film plays its own stream', { videoItem: film }, 'film'],
  ['its trailer plays when asked for', { videoItem: film, playbackType: 'trailer' }, 'trailer'],
  ['a channel plays live', { videoItem: channel }, 'live'],
  ['a programme on air plays its channel', { videoItem: aProgramme(900, 1100) }, 'live'],
  ['a past programme plays its recording', { videoItem: aProgramme(800, 900) }, 'catchup'],
  ['a coming programme has nothing to play yet', { videoItem: aProgramme(1100, 1200) }, undefined],
])('%s', (_fact, config, stream) => {
  const findChannel = (id: string | undefined) => (id === '7' ? channel : undefined);
  expect(streamOf(config, findChannel, NOW_SECONDS * 1000)).toBe(stream);
});
