/*
 * Reads the player slice; the selectors return stored values as they are, without deriving new
 * objects.
 */
import type { StoreState } from '../state';

/**
 * Returns the whole slice, so its result changes with any field of it.
 */
export const selectPlayerConfig = (state: StoreState) => state.player;
export const selectIfPlayerModalVisible = (state: StoreState) => state.player.visible;
export const selectIfFullscreenBlocked = (state: StoreState) => state.player.fullscreenBlocked;
export const selectCastItem = (state: StoreState) => state.player.castItem;
export const selectVideoItemFromGuestMode = (state: StoreState) => state.player.videoItemFromGuestMode;
