import { translationReady } from 'src/services/locale/translationSetup';
import { getNameOfVideoField, getTrackingPlaybackAttributes, type PlaybackState } from './playbackAttributes';
import { checkVideoType, checkVideoTypeMixpanel, checkVideoTypeSwrve } from './videoTypes';

beforeAll(() => translationReady);

const film = { id: '1', title: 'Film', genres: ['Drama'] };
const attributes = (changes: Partial<PlaybackState> = {}) =>
  getTrackingPlaybackAttributes({ event: 'Video End', videoItem: film, videoDuration: 6000, ...changes });

test('Swrve gets how long the user has watched, and Mixpanel how far the video has played', () => {
  expect(attributes({ playerTimeOnScreen: 1000, playerCurrentTime: 5997 })).toMatchObject({
    'length_of_video_(min)': 100,
    percent_watched: 16.67,
    video_completed: 'false',
    percent_watched_mixpanel: 100,
    video_completed_mixpanel: 'true',
    content_type_mixpanel: 'single',
    playback_context_mixpanel: 'vod',
  });
});

test.each([
  { isLive: true, liveChannel: { title: 'One' }, playerTimeOnScreen: 9000, playerCurrentTime: 9000 },
  { videoDuration: 0, playerTimeOnScreen: 5, playerCurrentTime: 5 },
  { videoDuration: Number.NaN, playerCurrentTime: 5 },
])('without a known length, nothing counts as watched: %j', (playback) => {
  expect(attributes(playback)).toMatchObject({
    percent_watched: 0,
    percent_watched_mixpanel: 0,
    video_completed: 'false',
    video_completed_mixpanel: 'false',
  });
});

test('the event for the start of a video contains where the user came from', () => {
  const event = 'Video Played';
  expect(attributes({ event })).toMatchObject({ stream_origin: 'Original', screen_selected_from: '', url: '' });
  const swrveData = { playedFrom: 'MINI_EPG', stripeName: 'Row', isBingeWatching: true, streamOrigin: 'YoSpace' };
  expect(attributes({ event, swrveData })).toMatchObject({
    stream_origin: 'YoSpace',
    screen_selected_from: 'MINI_EPG',
    section_title_played_from: 'Row',
    section_selected_from: 'Row',
    triggered_from: 'binge_watching',
  });
  expect(attributes({ event: 'Video Load', swrveData })).not.toHaveProperty('asset_media');
});

test.each([
  [{ title: 'Show', season_no: 2, episode_no: 5 }, 'Show S2/E5'],
  [{ title: 'Show', season_no: 0, episode_no: 3 }, 'Show S0/E3'],
  [{ title: 'Show', season_no: 2, episode_no: 0 }, 'Show S2'],
  [{ title: 'Show', episode_no: 3 }, 'Show E3'],
  [{ title: 'Film' }, 'Film'],
  [{}, ''],
])('%j is named "%s"', (videoItem, name_of_video) => {
  expect(getNameOfVideoField({ videoItem })).toEqual({ name_of_video });
});

test('each service has its own rules for the kind of playback', () => {
  const playback = { isLive: true, isCatchup: true, isSeries: true, isStartOver: true, isStartover: true };
  expect([checkVideoTypeSwrve(playback), checkVideoTypeMixpanel(playback)]).toEqual(['live', 'startover']);
  expect(checkVideoType({ ...playback, timeshift: true })).toBe('startover');
  expect(checkVideoType({ isLive: true, timeshift: true })).toBe('timeshift');
  expect(checkVideoTypeSwrve({ isCatchup: true, isSeries: true })).toBe('series');
  expect(checkVideoType({ vodType: 'TVOD' })).toBe('tvod');
  expect(attributes({ videoItem: { ...film, series_id: '' } })).toMatchObject({ content_type_mixpanel: 'series' });
  expect(attributes({ videoItem: { ...film, series_id: undefined } })).toMatchObject({ video_type: 'video' });
});
