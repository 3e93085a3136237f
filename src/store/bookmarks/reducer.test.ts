import { logoutSuccess } from '../user/actions';
import { setBookmarks } from './actions';
import { bookmarksReducer } from './reducer';

const load = (payload: Parameters<typeof setBookmarks>[0]) =>
  bookmarksReducer({ bookmarks: { old: {} } }, setBookmarks(payload)).bookmarks;

test('bookmarks are found by item id, and the last one of an item counts', () => {
  const bookmarks = [
    { assetId: 'film', currentPosition: 1 },
    { assetId: '', airingId: 'show', programCrid: 'crid' },
    { programCrid: 'crid' },
    { series_id: 'series' },
    { assetId: 'film', currentPosition: 2 },
  ];
  expect(load({ bookmarks })).toEqual({
    film: bookmarks[4],
    show: bookmarks[1],
    crid: bookmarks[2],
    series: bookmarks[3],
  });
});

test('a response without a list counts as an empty list, and a logout removes all bookmarks', () => {
  expect(load({})).toEqual({});
  expect(bookmarksReducer({ bookmarks: {} }, logoutSuccess())).toEqual({ bookmarks: undefined });
});
