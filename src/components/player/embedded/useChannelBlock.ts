import { useCallback, useEffect, useReducer, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { blockErrorOf, playBlocks } from 'src/components/playback/playBlocks';
import { isIos } from 'src/platform/os';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import type { ContentMetadata } from 'src/services/content/types';
import { hasPlayerError, type PlayerError } from 'src/services/errors/playerErrors';
import { ageLimitOf } from 'src/services/profiles/ageLimit';
import { ticker$ } from 'src/services/time/ticker';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { getPrograms } from 'src/store/programs/actions';
import { findProgram } from 'src/store/programs/findProgram';
import { selectProgramsRectangles } from 'src/store/programs/selectors';
import { selectChannelById } from 'src/store/stripe/selectors';
import { selectUserCountryCode } from 'src/store/user/selectors';

const ASK_AGAIN_MS = 10_000;

/**
 * Returns in `blockError` why the user may not watch the programme that the player shows now. On a programme's page,
 * the player can show the live channel. When the next programme begins there, `blockError` may change. For a recording,
 * it is always undefined.
 */
export function useChannelBlock({ channel_id: channelId = '' }: ContentMetadata, uri: string | undefined) {
  const dispatch = useDispatch();
  const channel = useSelector(selectChannelById(channelId));
  const windows = useSelector(selectProgramsRectangles);
  const ageLimit = ageLimitOf(useSelector(selectActiveProfile), useSelector(selectUserCountryCode));
  const [, lookAgain] = useReducer((looks: number) => looks + 1, 0);

  // Remembers the address of the channel's stream. The list of channels may be loaded again with other addresses while
  // the player still plays this one, which must then still count as the channel's stream.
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

  const load = useLatestFunction(() => {
    if (mustLoad) dispatch(getPrograms(loadFrom, [channelId]));
  });
  useEffect(() => {
    if (!mustLoad) return;
    const asking = ticker$(ASK_AGAIN_MS).subscribe(load);
    return () => asking.unsubscribe();
  }, [mustLoad]);

  useEffect(() => {
    if (!isBlocked) return;
    // A blocked player shows no picture, so `blockError` now depends on the programme that is being broadcast.
    setShownMs(undefined);
    const looking = ticker$().subscribe(lookAgain);
    return () => looking.unsubscribe();
  }, [isBlocked]);

  return {
    isChannel,
    blockError: isBlocked ? blockError : undefined,
    followLoad: useCallback((position: number) => {
      liveEdge.current = { position, atMs: Date.now() };
      setShownMs(Date.now());
    }, []),
    followPosition: useCallback((position: number) => {
      const now = Date.now();
      // On Android, positions count from the start of the stream's window, which moves on with time. So the live edge
      // stays at the same position. On iOS, positions count from where the window started when the stream was loaded.
      // So the position of the live edge grows by one every second.
      const sinceLoad = isIos() ? (now - liveEdge.current.atMs) / 1000 : 0;
      const behindSeconds = Math.max(0, liveEdge.current.position + sinceLoad - position);
      setShownMs(now - behindSeconds * 1000);
    }, []),
  };
}
