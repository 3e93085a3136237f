import { useCallback, useEffect, useReducer, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { blockErrorOf, playBlocks } from 'src/components/playback/playBlocks';
import { isIos } from 'src/platform/os';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { ContentMetadata } from 'src/services/content/types';
import { hasPlayerError, type PlayerError } from 'src/services/errors/playerErrors';
import { ticker$ } from 'src/services/time/ticker';
import { selectAgeLimit } from 'src/store/profiles/selectors';
import { getPrograms, PROGRAMS_RETRY_MS } from 'src/store/programs/actions';
import { findProgram } from 'src/store/programs/findProgram';
import { areProgramsOutdated, BLOCKED_PROGRAMS_MAX_AGE_MS } from 'src/store/programs/programsAge';
import { selectProgramsRectangles } from 'src/store/programs/selectors';
import { selectChannelById } from 'src/store/stripe/selectors';

/**
 * Checks whether the user may watch the current programme of a live channel. If not, `blockError` says why. It can
 * change when the next programme begins. For a recording, it is always undefined.
 */
export function useChannelBlock({ channel_id: channelId = '' }: ContentMetadata, uri: string | undefined) {
  const dispatch = useDispatch();
  const channel = useSelector(selectChannelById(channelId));
  const windows = useSelector(selectProgramsRectangles);
  const ageLimit = useSelector(selectAgeLimit);
  const [, rerender] = useReducer((renders: number) => renders + 1, 0);

  // The address under which the player has opened the channel's stream. If the list of channels is loaded again, it may
  // contain other addresses. The stream that is playing must still be recognised as the channel's.
  const channelUri = useRef<string>(undefined);
  if (uri && channel?.playback_urls?.some(({ url }) => url === uri)) channelUri.current = uri;
  const isChannel = !!uri && channelUri.current === uri;

  const liveEdge = useRef({ position: 0, atMs: 0 });
  /** When the current picture was broadcast. Undefined while there is no picture. */
  const [shownMs, setShownMs] = useState<number>();
  const { program, loadFrom } = isChannel ? findProgram(windows, channelId, shownMs ?? Date.now()) : {};
  const mustLoad = loadFrom !== undefined;

  const lastError = useRef<PlayerError>(undefined);
  // While the programmes are loading, the previous result stays valid.
  if (!mustLoad) lastError.current = isChannel ? blockErrorOf(playBlocks([program, channel], ageLimit)) : undefined;
  const blockError = lastError.current;
  const isBlocked = hasPlayerError(blockError);

  const load = useStableCallback(() => {
    if (mustLoad) dispatch(getPrograms(loadFrom, [channelId]));
  });
  useEffect(() => {
    if (!mustLoad) return;
    const subscription = ticker$(PROGRAMS_RETRY_MS).subscribe(load);
    return () => subscription.unsubscribe();
  }, [mustLoad]);

  const checkAgain = useStableCallback(() => {
    rerender();
    if (areProgramsOutdated(channelId, BLOCKED_PROGRAMS_MAX_AGE_MS)) dispatch(getPrograms(Date.now(), [channelId]));
  });
  useEffect(() => {
    if (!isBlocked) return;
    // A blocked player shows no picture, so it has no position either. Until it plays again, the check uses the
    // programme that is being broadcast at the moment.
    setShownMs(undefined);
    const subscription = ticker$().subscribe(checkAgain);
    return () => subscription.unsubscribe();
  }, [isBlocked]);

  return {
    isChannel,
    blockError: isBlocked ? blockError : undefined,
    onStreamLoad: useCallback((position: number) => {
      liveEdge.current = { position, atMs: Date.now() };
      setShownMs(Date.now());
    }, []),
    onPositionChange: useCallback((position: number) => {
      const now = Date.now();
      // Only the latest part of a live stream can be watched, and the start of this part moves on with time. Android
      // counts positions from the current start of this part, so the position of the live edge stays the same. iOS
      // counts positions from where this part started when the stream was loaded, so the position of the live edge
      // grows by one every second.
      const sinceLoad = isIos() ? (now - liveEdge.current.atMs) / 1000 : 0;
      const behindSeconds = Math.max(0, liveEdge.current.position + sinceLoad - position);
      setShownMs(now - behindSeconds * 1000);
    }, []),
  };
}
