/*
 * Creates the actions that open, change and close the player, and those that remember an item for
 * casting or for a guest's sign-in. Opening takes two steps: `showPlayer` only asks for it, and
 * the flow that listens for it navigates and then dispatches `showPlayerSetItem`, which brings the
 * item into the store.
 */
import type { ContentMetadata } from 'src/services/content/types';
import type { ItemFromGuestMode, PlayerItemConfig } from './types';

/**
 * Without `as const`, `type` would widen to `string` in the objects below, and an action's type
 * could no longer tell which payload it has.
 */
export const SHOW_PLAYER = 'player::SHOW_PLAYER' as const;
export const SHOW_PLAYER_AFTER_LOGIN = 'player::SHOW_PLAYER_AFTER_LOGIN' as const;
export const SHOW_PLAYER_SET = 'player::SHOW_PLAYER_SET' as const;
export const HIDE_PLAYER = 'player::HIDE_PLAYER' as const;
export const SET_PLAYER = 'player::SET_PLAYER' as const;
export const SET_CAST_ITEM = 'player::SET_CAST_ITEM' as const;
export const REMOVE_CAST_ITEM = 'player::REMOVE_CAST_ITEM' as const;
export const REMOVE_PLAYER_ITEM_AFTER_LOGIN = 'player::REMOVE_PLAYER_ITEM_AFTER_LOGIN' as const;
export const BLOCK_FULLSCREEN = 'player::BLOCK_FULLSCREEN' as const;
export const UNBLOCK_FULLSCREEN = 'player::UNBLOCK_FULLSCREEN' as const;
export const SET_NIELSEN_ID = 'player::SET_NIELSEN_ID' as const;

/** Opens the player screen on an item. */
export const showPlayer = (config: PlayerItemConfig) => ({ type: SHOW_PLAYER, payload: { config } });
/** Stores what a guest wanted to play, so that it can play after the sign-in. */
export const showPlayerAfterLogin = (videoItemFromGuestMode: ItemFromGuestMode) => ({
  type: SHOW_PLAYER_AFTER_LOGIN,
  payload: { videoItemFromGuestMode },
});
/**
 * Marks the player as visible but doesn't navigate. Screens should dispatch `showPlayer`, which
 * leads here once the player screen has been opened.
 */
export const showPlayerSetItem = (config: PlayerItemConfig) => ({ type: SHOW_PLAYER_SET, payload: { config } });
export const hidePlayer = () => ({ type: HIDE_PLAYER });
/** Changes what the open player plays, without navigating. */
export const setPlayer = (config: PlayerItemConfig) => ({ type: SET_PLAYER, payload: { config } });
export const setCastItem = (videoItem: ContentMetadata) => ({ type: SET_CAST_ITEM, payload: { videoItem } });
export const removeCastItem = () => ({ type: REMOVE_CAST_ITEM });
export const removePlayerItemAfterLogin = () => ({ type: REMOVE_PLAYER_ITEM_AFTER_LOGIN });
export const setBlockFullscreen = () => ({ type: BLOCK_FULLSCREEN });
export const setUnblockFullscreen = () => ({ type: UNBLOCK_FULLSCREEN });
export const setNielsenIdAction = (nielsenId: string) => ({ type: SET_NIELSEN_ID, payload: { nielsenId } });
