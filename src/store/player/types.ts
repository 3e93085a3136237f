import type { PlaybackTypes } from 'src/services/content/enumerations';
import type { ContentMetadata, SeriesDetails } from 'src/services/content/types';

/** Where a playback was started from; only analytics reads it. */
export interface PlaybackOrigin {
  playedFrom?: string;
  stripeName?: string;
  streamOrigin?: string;
  isBingeWatching?: boolean;
}

/** What a screen asks the player to play. */
export interface PlayerItemConfig {
  videoItem?: ContentMetadata;
  /** For live playback, the channel's now/next entry or the channel itself. */
  nowNextItem?: ContentMetadata;
  playbackType?: PlaybackTypes;
  swrveData?: PlaybackOrigin;
  /** The position to start from, in seconds. */
  bookmark?: number;
  seasonsData?: SeriesDetails;
}

/** What a guest tried to play, and the country it was offered in. */
export type ItemFromGuestMode = ContentMetadata & { countryCode?: string };

export interface PlayerSlice extends PlayerItemConfig {
  visible: boolean;
  /**
   * Increases whenever an item is set, so that the player also starts again when the same item is set a second time.
   */
  itemNumber: number;
  /** True while a dialog is open. The embedded player then doesn't go to full screen. */
  fullscreenBlocked: boolean;
  castItem?: ContentMetadata;
  nielsenId?: string;
  /** The item that a guest wanted to play. It is kept until after the sign-in. */
  videoItemFromGuestMode?: ItemFromGuestMode;
}
