import { currentProgram } from 'src/services/content/currentProgram';
import type { ContentMetadata, NowNextData } from 'src/services/content/types';
import type { Transition } from 'src/services/machine/createMachine';

/**
 * The time between the last fling and the change of channel. After several quick flings, the channel changes only once.
 */
export const FLING_SETTLE_MS = 600;

/**
 * After a tap on a tile, further taps are ignored for this time. The tapped tile moves to the start of the row, so the
 * second tap of a double tap would hit the next tile.
 */
const DOUBLE_TAP_MS = 500;

interface ZapState {
  items: readonly NowNextData[];
  /**
   * The channel that the user has chosen last, even if it doesn't play yet. This is an id and not an index, because the
   * list can lose a page and the index would change.
   */
  currentChannelId: string;
  playingChannelId: string;
  isSheetUp: boolean;
  tappedAtMs: number;
}

export type ZapEvent =
  /**
   * Another channel plays. This event also comes if the channel was changed outside the guide, for example by a link.
   */
  | { type: 'channelChanged'; channelId: string }
  | { type: 'listed'; items: readonly NowNextData[] }
  | { type: 'flung'; step: 1 | -1 }
  | { type: 'flingSettled'; nowMs: number }
  | { type: 'tileTapped'; channel: NowNextData; nowMs: number }
  | { type: 'sheetMoved'; isUp: boolean };

export type ZapCommand =
  | { type: 'startZapTiming' }
  | { type: 'settleFling' }
  | { type: 'showControls' }
  | { type: 'play'; program: ContentMetadata }
  | { type: 'playChannel'; channelId: string }
  | { type: 'collapse' };

export const initialZapState = (playingChannelId: string): ZapState => ({
  items: [],
  currentChannelId: playingChannelId,
  playingChannelId,
  isSheetUp: false,
  tappedAtMs: 0,
});

/** Returns the channel's index in the list, or -1 if the list doesn't contain it. */
export const indexOfChannel = (channelId: string, items: readonly NowNextData[]) =>
  items.findIndex(({ channel_id }) => channel_id === channelId);

/**
 * Plays the channel's current programme. If none is known, this plays the channel itself: some channels have no
 * programmes in the guide, and nobody should have to wait until those of the others have loaded.
 */
function playCommand(channel: NowNextData | undefined, nowMs: number): ZapCommand | undefined {
  const program = currentProgram(channel, nowMs);
  if (program) return { type: 'play', program };
  return channel?.channel_id ? { type: 'playChannel', channelId: channel.channel_id } : undefined;
}

export function zapTransition(state: ZapState, event: ZapEvent): Transition<ZapState, ZapCommand> {
  const unchanged = { state, commands: [] };
  switch (event.type) {
    case 'channelChanged': {
      const { channelId } = event;
      return { state: { ...state, currentChannelId: channelId, playingChannelId: channelId }, commands: [] };
    }
    case 'listed':
      return { state: { ...state, items: event.items }, commands: [] };
    case 'flung': {
      const index = indexOfChannel(state.currentChannelId, state.items);
      const neighbour = index < 0 ? undefined : state.items[index + event.step];
      if (!neighbour?.channel_id) return unchanged;
      return {
        state: { ...state, currentChannelId: neighbour.channel_id },
        commands: [{ type: 'startZapTiming' }, { type: 'settleFling' }, { type: 'showControls' }],
      };
    }
    case 'flingSettled': {
      const { currentChannelId, playingChannelId, items } = state;
      const play = playCommand(items[indexOfChannel(currentChannelId, items)], event.nowMs);
      // The user may have returned to the channel that already plays.
      if (currentChannelId === playingChannelId) return unchanged;
      // The list has lost the channel since the fling. The next fling starts from the one that plays.
      if (!play) return { state: { ...state, currentChannelId: playingChannelId }, commands: [] };
      return { state: { ...state, playingChannelId: currentChannelId }, commands: [play] };
    }
    case 'tileTapped': {
      if (!state.isSheetUp || event.nowMs - state.tappedAtMs < DOUBLE_TAP_MS) return unchanged;
      const tapped = { ...state, tappedAtMs: event.nowMs };
      const { channel_id: channelId } = event.channel;
      if (channelId === state.currentChannelId) return { state: tapped, commands: [{ type: 'collapse' }] };
      const play = playCommand(event.channel, event.nowMs);
      if (!play || !channelId) return unchanged;
      return {
        state: { ...tapped, currentChannelId: channelId, playingChannelId: channelId },
        commands: [play, { type: 'collapse' }],
      };
    }
    case 'sheetMoved':
      return { state: { ...state, isSheetUp: event.isUp }, commands: [] };
  }
}
