/*
 * Holds what the player shows, what is being cast and what a guest wanted to play. `SHOW_PLAYER`
 * only forgets the guest's item; the player becomes visible with `SHOW_PLAYER_SET`, which follows
 * from the flow. Closing and logging out start again from the initial state and carry over just
 * the fields they name.
 */
import { change, injectReducer } from '../core/injectReducer';
import { LOGOUT_SUCCESS } from '../user/actions';
import * as type from './actions';
import type { PlayerSlice } from './types';

const initialState: PlayerSlice = {
  visible: false,
  itemNumber: 0,
  videoItem: undefined,
  nowNextItem: undefined,
  playbackType: undefined,
  fullscreenBlocked: false,
  swrveData: undefined,
  bookmark: undefined,
  castItem: undefined,
  nielsenId: undefined,
  seasonsData: undefined,
  videoItemFromGuestMode: undefined,
};

/**
 * Handlers inside `change` get the payload first and return only the fields that change; the
 * others get the slice and return all of it. `SHOW_PLAYER_SET` names every config field, so one
 * missing from the config becomes undefined instead of keeping the last item's value. `SET_PLAYER`
 * omits `visible`, `bookmark` and `seasonsData`, which therefore stay.
 */
export const playerReducer = injectReducer<PlayerSlice>(initialState, {
  [type.SHOW_PLAYER]: change(() => ({ videoItemFromGuestMode: undefined })),
  [type.SHOW_PLAYER_SET]: change(({ config }, { itemNumber }) => ({
    visible: true,
    itemNumber: itemNumber + 1,
    videoItem: config.videoItem,
    nowNextItem: config.nowNextItem,
    playbackType: config.playbackType,
    swrveData: config.swrveData,
    bookmark: config.bookmark,
    seasonsData: config.seasonsData,
  })),
  [type.SET_PLAYER]: change(({ config }, { itemNumber }) => ({
    itemNumber: itemNumber + 1,
    videoItem: config.videoItem,
    nowNextItem: config.nowNextItem,
    playbackType: config.playbackType,
    swrveData: config.swrveData,
  })),
  [type.SHOW_PLAYER_AFTER_LOGIN]: change(({ videoItemFromGuestMode }) => ({ videoItemFromGuestMode })),
  [type.REMOVE_PLAYER_ITEM_AFTER_LOGIN]: change(() => ({ videoItemFromGuestMode: undefined })),
  // The item number also returns to 0, so the next item that is shown gets number 1 again.
  [type.HIDE_PLAYER]: ({ castItem, nielsenId }) => ({ ...initialState, castItem, nielsenId }),
  [type.SET_CAST_ITEM]: change(({ videoItem }) => ({ castItem: videoItem })),
  [type.REMOVE_CAST_ITEM]: change(() => ({ castItem: undefined })),
  [type.BLOCK_FULLSCREEN]: change(() => ({ fullscreenBlocked: true })),
  [type.UNBLOCK_FULLSCREEN]: change(() => ({ fullscreenBlocked: false })),
  [type.SET_NIELSEN_ID]: change(({ nielsenId }) => ({ nielsenId })),
  // To sign in, a guest is first logged out as a guest. The item that the guest wanted to play is kept until after the
  // sign-in.
  [LOGOUT_SUCCESS]: ({ nielsenId, videoItemFromGuestMode }) => ({ ...initialState, nielsenId, videoItemFromGuestMode }),
});
