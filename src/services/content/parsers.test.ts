import type { BackendItem } from './backendRecords';
import { parseGallery, parseNowNext, parsePrograms } from './parseLists';
import { parseEpisodes, parseNextEpisode, parseSeries } from './parseSeries';
import { isCoreContentMetadata, isEditorialMetadata, isNowNextData, isVodData } from './typeGuards';

const stream = {
  url: 'https://streams/1',
  drmType: 'WIDEVINE',
  streamType: 'DASH',
  streamId: 's1',
  contentProviderId: 'cp',
  availableFrom: 1,
  availableTo: 2,
};

const anItem = (fields: BackendItem = {}): BackendItem => ({
  airingId: 'airing',
  assetId: 'asset',
  id: 'own',
  itemType: 'EPG',
  type: 'program',
  title: 'Title',
  stream,
  ...fields,
});
const onDemand = (fields: BackendItem = {}) => anItem({ itemType: 'VOD', type: 'movie', ...fields });

describe('a programme', () => {
  test('has the id of its airing, and only its own stream even if the back end sends a list', () => {
    const [program] = parsePrograms({ items: [anItem({ playback_urls: [{ url: 'other' }, { url: 'another' }] })] });
    expect(program).toMatchObject({ id: 'airing', program_type: 'program', blackedOut: false });
    expect(program?.playback_urls).toEqual([
      {
        activateTs: 1,
        deactivateTs: 2,
        contentProviderId: 'cp',
        drmType: 'WIDEVINE',
        streamId: 's1',
        streamType: 'DASH',
        url: 'https://streams/1',
      },
    ]);
    expect(parsePrograms({ items: [anItem({ airingId: undefined })] })[0]?.id).toBe('asset');
  });

  test('takes missing fields of its catch-up instance from its stream', () => {
    const item = anItem({ catchupInstance: { url: 'https://catchup', activateTs: 0, sourceCrid: 'crid' } });
    expect(parsePrograms({ items: [item] })[0]?.catchupInstance).toMatchObject({
      url: 'https://catchup',
      activateTs: 1,
      streamId: 's1',
      sourceCrid: 'crid',
    });
  });

  test('can have the start time 0, but for an on-demand item, 0 means that it was never broadcast', () => {
    const times = { startTimeMillis: 0, endTimeMillis: 1500 };
    const [program, movie] = parsePrograms({ items: [anItem(times), onDemand(times)] });
    expect([program?.air_time_start, program?.air_time_end]).toEqual([0, 1.5]);
    expect([movie?.air_time_start, movie?.air_time_end]).toEqual([undefined, 1.5]);
  });
});

test('an on-demand item has the id of its asset, and a playback address', () => {
  const expected = { id: 'asset', playback_urls: [{ type: 'movie', format: 'WIDEVINE', stream_type: 'DASH' }] };
  expect(parsePrograms({ items: [onDemand()] })[0]).toMatchObject(expected);
  expect(parseGallery({ items: [onDemand()] })[0]).toMatchObject(expected);
  expect(parseGallery({ items: [anItem()] })[0]).toMatchObject({ ...expected, id: 'airing' });
});

test('a missing list is an error, except for programmes', () => {
  expect(parsePrograms({})).toEqual([]);
  expect(() => parseGallery({} as never)).toThrow();
});

test('a now/next entry without a later programme contains only `blackedOut` for it', () => {
  const [entry] = parseNowNext({ items: [{ channelId: 'c1', now: anItem(), next: anItem() }] });
  expect(entry).toMatchObject({ type: 'tv_now_next', channel_id: 'c1', now: { id: 'airing' } });
  expect(Object.keys(entry?.future ?? {})).toEqual(['blackedOut']);
});

test('series details keep the id of the response and the order of the seasons', () => {
  const response = {
    ...anItem({ id: 'series' }),
    seasons: [
      { number: 2, episodes: [onDemand({ episodeNumber: 1 })] },
      { number: 1, episodes: [anItem()] },
    ],
  };
  const details = parseEpisodes(response);
  expect(details.id).toBe('series');
  expect(details.seasons.map(({ seasonNumber }) => seasonNumber)).toEqual([2, 1]);
  expect(details.seasons[0]?.episodes[0]).toMatchObject({
    id: 'asset',
    type: 'episode',
    playback_urls: [{ type: 'episode' }],
  });
  expect(parseSeries(response).seasons[0]?.episodes[0]).toMatchObject({ id: 'airing', type: 'episode' });
  expect(() => parseSeries(anItem() as never)).toThrow();
});

test('the next episode has the id of its asset, and playback addresses only if it is on demand', () => {
  const withCrid = { stream: { ...stream, sourceCrid: 'crid' } };
  const next = parseNextEpisode(onDemand(withCrid));
  expect(next).toMatchObject({ id: 'asset', type: 'episode', catchupInstance: { sourceCrid: 'crid' } });
  expect(next.playback_urls?.[0]).not.toHaveProperty('sourceCrid');
  expect(parseNextEpisode(anItem(withCrid))).not.toHaveProperty('playback_urls');
  expect(parseNextEpisode(undefined)).toEqual({});
});

test('the type guards recognise the kinds of items', () => {
  const [program, movie] = parsePrograms({ items: [anItem(), onDemand({ releaseYear: 1999 })] });
  expect([isVodData(program), isVodData(movie), isVodData(undefined)]).toEqual([false, true, false]);
  expect([isCoreContentMetadata(program), isCoreContentMetadata(movie)]).toEqual([false, true]);
  expect(isNowNextData({ now: null, next: null } as never)).toBe(true);
  expect(
    isEditorialMetadata({ id: '1', type: 'x', style: { background_image: null }, action: { type: 'INTENT' } }),
  ).toBe(true);
  expect(isEditorialMetadata(movie)).toBe(false);
});
