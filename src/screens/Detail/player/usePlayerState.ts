import { useCallback, useState } from 'react';
import type { ContentMetadata } from 'src/services/content/types';

export interface PlayerState {
  source: { uri?: string };
  paused: boolean;
  muted: boolean;
}

const startOf = (item: ContentMetadata): PlayerState => ({
  source: { uri: item.playback_urls?.[0]?.url },
  paused: false,
  muted: false,
});

/**
 * Returns which stream the video plays, and whether it is paused or muted. If `item` changes to another stream, that
 * stream plays at once, even if the video was paused.
 */
export function usePlayerState(item: ContentMetadata) {
  const [playerState, setState] = useState(() => startOf(item));
  const setPlayerState = useCallback(
    (changes: Partial<PlayerState>) => setState((state) => ({ ...state, ...changes })),
    [],
  );
  const start = startOf(item);
  if (start.source.uri !== playerState.source.uri) setState({ ...start, muted: playerState.muted });
  return { playerState, setPlayerState };
}
