/*
 * Runs action sequences through the player reducer alone, without a store or flows, and compares
 * the resulting slice. Most sequences begin with `playing`, which fills the fields that a later
 * action has to clear or keep, so that leftovers show up.
 */
import type { StoreAction } from '../core/types';
import { logoutSuccess } from '../user/actions';
import * as actions from './actions';
import { playerReducer } from './reducer';

/**
 * The reducer has no handler for this type, so it returns its initial state.
 */
const initial = playerReducer(undefined, { type: 'none' });
const after = (...dispatched: StoreAction[]) => dispatched.reduce(playerReducer, initial);

const film = { id: 'film' };
const other = { id: 'other' };
const playing = [
  actions.showPlayerSetItem({ videoItem: film, bookmark: 90, seasonsData: { seasons: [] } }),
  actions.setCastItem(other),
  actions.setNielsenIdAction('run-1'),
  actions.showPlayerAfterLogin(other),
];

test('a new item leaves nothing of the last one behind', () => {
  const state = after(...playing, actions.showPlayerSetItem({ videoItem: other }));
  expect(state).toMatchObject({ visible: true, videoItem: other, bookmark: undefined, seasonsData: undefined });
});

test('the open player changes its item in place; a closed one stays closed', () => {
  // The new config has no bookmark, yet 90 stays: `SET_PLAYER` doesn't touch the bookmark or the
  // seasons.
  expect(after(...playing, actions.setPlayer({ videoItem: other }))).toMatchObject({
    videoItem: other,
    bookmark: 90,
    seasonsData: { seasons: [] },
  });
  expect(after(actions.setPlayer({ videoItem: film }))).toMatchObject({ visible: false, videoItem: film });
});

test('closing the player keeps the cast session only', () => {
  expect(after(...playing, actions.hidePlayer())).toEqual({ ...initial, castItem: other, nielsenId: 'run-1' });
});

test('the item that a guest wanted to play is kept through the logout, until something else is played', () => {
  const signedOut = [...playing, logoutSuccess()];
  // Unlike closing the player, the logout drops the cast item, too.
  expect(after(...signedOut)).toEqual({ ...initial, nielsenId: 'run-1', videoItemFromGuestMode: other });
  // `showPlayer` alone clears the guest's item, before any item is set.
  expect(after(...signedOut, actions.showPlayer({ videoItem: film })).videoItemFromGuestMode).toBeUndefined();
});
