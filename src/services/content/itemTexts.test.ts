import { getPurchaseAssetObj, type PurchaseOffer } from './getPurchaseAssetObj';
import {
  formatMinutesToHours,
  formattingCastData,
  formattingMetaData,
  formattingMetaDataForGallery,
  formattingPlaybackButton,
  formattingPlayerMetadata,
  formattingSeriesButton,
  formattingTimeData,
  getActionBannerMessage,
  getSeasonEpisodeIndicator,
  metadata,
} from './itemTexts';
import type { ContentMetadata } from './types';

const film: ContentMetadata = {
  type: 'movie',
  item_type: 'VOD',
  release_year: 2020,
  duration: 95,
  countries: ['Norway', 'Denmark'],
  genres: ['Drama', 'Crime', 'Noir'],
};

beforeAll(() => jest.useFakeTimers({ now: new Date(2026, 5, 3, 12) }));
afterAll(() => jest.useRealTimers());
const at = (day: number, hour: number) => new Date(2026, 5, day, hour).getTime() / 1000;

test('metadata leaves out empty parts and trims the others, but keeps a single space', () => {
  expect(metadata(undefined, ' a ', '', 7, ' ')).toBe('a,7, ');
});

test.each([
  [0, ''],
  [59, '59m'],
  [60, '1h 0m'],
  [95, '1h 35m'],
])('%i minutes', (minutes, text) => expect(formatMinutesToHours(minutes)).toBe(text));

test('air times contain the day, and need both a start and an end', () => {
  expect(formattingTimeData({ air_time_start: at(3, 20), air_time_end: at(3, 21) })).toBe('Today,  20:00 - 21:00');
  expect(formattingTimeData({ air_time_start: at(5, 20), air_time_end: at(5, 21) })).toMatch(/^\w+, 05 \w+, {2}20:00/);
  expect(formattingTimeData({ air_time_start: at(3, 20) })).toBe('');
});

test('a film’s line contains its duration, and a broadcast’s line its air time', () => {
  expect(formattingMetaData(film)).toBe('2020   1h 35m   Norway, Denmark   Drama, Crime');
  expect(formattingMetaData({}, '', 1)).toBe('1 Season');
  expect(formattingMetaData({}, 'NRK', 2)).toBe('NRK   2 Seasons');
  expect(formattingMetaData({ ...film, item_type: 'EPG', air_time_start: at(2, 9), air_time_end: at(2, 10) })).toBe(
    'Yesterday,  09:00 - 10:00   2020   Norway, Denmark   Drama, Crime',
  );
  expect(formattingPlayerMetadata(film)).toBe('2020   Norway, Denmark   Drama, Crime');
  expect(formattingPlayerMetadata({ ...film, type: 'episode' })).toBe('');
  expect(formattingMetaDataForGallery({ ...film, season_no: 2 })).toBe('Drama, Crime, Noir  2 Seasons  1h 35m');
});

test('the cast starts with the directors', () => {
  expect(formattingCastData({ directors: [{ name: 'Ann' }], actors: [{ name: 'Jon' }, {}] })).toBe(
    'Cast: Ann (Director), Jon',
  );
  expect(formattingCastData({})).toBe('');
});

test('play buttons say "resume" for a title that is started but not finished', () => {
  const episode = { type: 'episode', season_no: 2, episode_no: 5 };
  expect(formattingSeriesButton(episode, 60)).toBe('Resume S2 E5');
  expect(formattingSeriesButton({ type: 'episode' }, 60, true)).toBe('Play');
  expect(formattingPlaybackButton(0)).toBe('SCREEN_DETAIL_PLAY_BUTTON');
  expect(getSeasonEpisodeIndicator({ episode_no: 5 })).toBe('E5');
  expect(getSeasonEpisodeIndicator({ season_no: 2 })).toBe('S2');
});

test('the banner has one text for series and one for single titles', () => {
  expect(getActionBannerMessage(true, { type: 'episode' })).toBe('SCREEN_SERIES_NOTIFICATION_ADD_TO_FAVORITES');
  expect(getActionBannerMessage(false, film)).toBe('SCREEN_SINGLE_ASSET_NOTIFICATION_REMOVE_FROM_FAVORITES');
  expect(getActionBannerMessage(true, { type: 'program' })).toBe('SCREEN_SINGLE_ASSET_NOTIFICATION_ADD_TO_FAVORITES');
});

test('the purchase page shows an offer’s price in full currency units', () => {
  const filled = (offer: Partial<PurchaseOffer>) =>
    Object.fromEntries(
      getPurchaseAssetObj({ offerId: 'offer', price: 0, ...offer }, 'Fjord').map(({ target, value }) => [
        target,
        value,
      ]),
    );
  expect(filled({ type: 'EST', price: 4900, currency: 'NOK' })).toMatchObject({
    movieTitle: 'Fjord',
    purchasePriceAction: 'Buy 49.00 NOK',
    rentPriceAction: '',
    actionType: '0',
    rentInfo1: 'You are renting this title for 0 hours',
  });
  expect(filled({ type: 'RENTAL', price: 3950, currency: '$&', rentalDuration: 'PT48H' })).toMatchObject({
    rentPriceAction: 'Rent 39.50 $&',
    purchasePriceAction: '',
    actionType: '2',
    rentInfo1: 'You are renting this title for 48 hours',
  });
  expect(filled({ type: 'constructor' }).actionType).toBeUndefined();
});
