import { runningProgramme } from 'src/services/content/runningProgramme';
import type { ContentMetadata, NowNextData } from 'src/services/content/types';
import type { Transition } from 'src/services/machine/createMachine';

/** Of a quick series of flings, only the last one changes the channel, this long after it. */
export const FLING_SETTLE_MS = 600;

interface ZapState {
  items: readonly NowNextData[];
  /** The channel that the guide takes for the playing one; -1 until it is in the list. */
  currentIndex: number;
  playingChannelId: string;
  lastFlingChannelId: string;
  isSheetUp: boolean;
}

export type ZapEvent =
  | { type: 'listed'; items: readonly NowNextData[]; initialIndex: number }
  | { type: 'flung'; step: 1 | -1 }
  | { type: 'flingSettled'; nowMs: number }
  | { type: 'tileTapped'; index: number; nowMs: number }
  | { type: 'sheetMoved'; isUp: boolean };

export type ZapCommand =
  | { type: 'startZapTiming' }
  | { type: 'settleFling' }
  | { type: 'showControls' }
  | { type: 'play'; programme: ContentMetadata }
  | { type: 'collapse' };

export const initialZapState = (playingChannelId: string): ZapState => ({
  items: [],
  currentIndex: -1,
  playingChannelId,
  lastFlingChannelId: '',
  isSheetUp: false,
});

export function zapTransition(state: ZapState, event: ZapEvent): Transition<ZapState, ZapCommand> {
  const stay = { state, commands: [] };
  switch (event.type) {
    case 'listed': {
      const { items, initialIndex } = event;
      const isFound = state.currentIndex === -1 && initialIndex >= 0 && items.length > 0;
      return { state: { ...state, items, currentIndex: isFound ? initialIndex : state.currentIndex }, commands: [] };
    }
    case 'flung': {
      const currentIndex = state.currentIndex + event.step;
      if (state.currentIndex < 0 || !state.items[currentIndex]) return stay;
      return {
        state: { ...state, currentIndex },
        commands: [{ type: 'startZapTiming' }, { type: 'settleFling' }, { type: 'showControls' }],
      };
    }
    case 'flingSettled': {
      const programme = runningProgramme(state.items[state.currentIndex], event.nowMs);
      const channelId = programme?.channel_id ?? '';
      // There and back again: the channel plays already.
      if (!programme || channelId === (state.lastFlingChannelId || state.playingChannelId)) return stay;
      return { state: { ...state, lastFlingChannelId: channelId }, commands: [{ type: 'play', programme }] };
    }
    case 'tileTapped': {
      if (!state.isSheetUp) return stay;
      if (event.index === state.currentIndex) return { state, commands: [{ type: 'collapse' }] };
      const programme = runningProgramme(state.items[event.index], event.nowMs);
      if (!programme) return stay;
      return {
        state: { ...state, currentIndex: event.index },
        commands: [{ type: 'play', programme }, { type: 'collapse' }],
      };
    }
    case 'sheetMoved':
      return { state: { ...state, isSheetUp: event.isUp }, commands: [] };
  }
}
