import { getNielsenMetadata, type NielsenInputs } from './nielsenMetadata';

const live: NielsenInputs = {
  countryCode: 'se',
  isLive: true,
  isCatchup: false,
  isAutoplay: true,
  nielsenDuration: 0,
  item: { id: 'p1', title: 'News' },
  liveProgram: { air_time_start: 100, air_time_end: 1900.5 },
  liveChannel: { id: '101', measurementId: '1234:5' },
  userId: 'u',
  playerVersion: 'p',
  clientVersion: 'c',
};

test('Sweden counts live television by the channel, and recordings by their title', () => {
  expect(getNielsenMetadata(live, 0)).toMatchObject({
    assetid: 'simulcast_1234:5',
    length: '86400',
    title: '',
    isautoplay: 'no',
  });
  expect(getNielsenMetadata({ ...live, isLive: false, isCatchup: true }, 0)).toMatchObject({
    assetid: 'p1',
    length: '1800',
    title: 'News',
    isautoplay: 'yes',
  });
});

test('Denmark gets the station and its sub-brand, taken from the measurement id', () => {
  expect(getNielsenMetadata({ ...live, countryCode: 'dk' }, 1500)).toMatchObject({
    assetid: '1234',
    stationId: '1234',
    subbrand: '5',
    pbstarttm: '1500',
  });
  const single = { ...live, countryCode: 'dk', liveChannel: { id: '101', measurementId: '1234' } };
  expect(getNielsenMetadata(single, 0)).toMatchObject({ subbrand: '' });
});

test('other countries get no metadata', () => {
  expect(getNielsenMetadata({ ...live, countryCode: 'no' }, 0)).toEqual({});
});
