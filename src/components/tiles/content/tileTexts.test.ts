import type { ContentMetadata } from 'src/services/content/types';
import { numeralWidth, pictureHeight, tileLayout } from './tileLayout';
import { tileSubtitle, tileTitle } from './tileTexts';

const episode = { title: 'Isfjorden', season_no: 2, episode_no: 5, episode_title: 'The ferry' };

test.each([
  [episode, false, 'S2 E5 The ferry'],
  [episode, true, 'The ferry'],
  [{ ...episode, season_no: 0 }, false, 'Isfjorden'],
  [{ title: 'Home' }, false, 'Home'],
])('the title of the tile for %j, on the sports page: %s', (item, isOnSportsRoot, title) => {
  expect(tileTitle(item, isOnSportsRoot)).toBe(title);
});

test('a match shows when it is played, an episode how long it lasts', () => {
  const start = new Date().setHours(20, 15, 0, 0) / 1000;
  const match: ContentMetadata = { air_time_start: start, air_time_end: start + 95 * 60 };
  expect(tileSubtitle(match, { isSportsPage: true })).toBe('Today 20:15 - 21:50');
  expect(tileSubtitle(match, { showDescription: true })).toBe('Today,  20:15 - 21:50 1h 35m');
  expect(tileSubtitle({ item_type: 'VOD', duration: 45 }, { showDescription: true })).toBe('45m');
  expect(tileSubtitle(match, {})).toBe('');
});

test.each([
  ['PORTRAIT', false, false, 'nowhere'],
  ['PORTRAIT', true, false, 'below'],
  ['LANDSCAPE_M', false, true, 'below'],
  ['BANNER_XL', true, false, 'banner below'],
  ['BANNER_XL', true, true, 'over'],
  ['BANNER_XXL', false, false, 'over'],
])(
  'the title of a %s tile, editorial: %s, on a tablet: %s, is shown %s',
  (templateName, isEditorial, isTablet, place) => {
    const { hasTextTitle, isPhoneXlBanner, hasOverlayMetadata } = tileLayout({ templateName, isEditorial, isTablet });
    expect({ hasTextTitle, isPhoneXlBanner, hasOverlayMetadata }).toEqual({
      hasTextTitle: place === 'below',
      isPhoneXlBanner: place === 'banner below',
      hasOverlayMetadata: place === 'over',
    });
  },
);

test('a picture has the proportions of its card, and the tenth rank is two digits wide', () => {
  expect(pictureHeight(104, 2 / 3)).toBe(156);
  expect(pictureHeight(undefined, 2 / 3)).toBe(190);
  expect(numeralWidth(9)).toBe(120);
});
