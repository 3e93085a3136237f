import { listeners } from '../listeners';
import type { CastMediaInfo, CastMediaStatus, RemoteMediaClient } from './types';

const PROGRESS_MS = 1000;

/**
 * Plays by the clock: it keeps the position of what it was sent and reports it as a receiver does. `describe` tells what
 * the sender has left out of the media.
 */
export function simulatedReceiver(
  describe: (media: CastMediaInfo) => Promise<Partial<CastMediaInfo>>,
): RemoteMediaClient {
  const statusUpdated = listeners<CastMediaStatus | null>();
  const playbackStarted = listeners<CastMediaStatus | null>();
  const playbackEnded = listeners<CastMediaStatus | null>();
  const progressUpdated = listeners<number>();
  let status: CastMediaStatus | null = null;
  let ticker: ReturnType<typeof setInterval> | undefined;

  const update = (next: CastMediaStatus | null) => {
    status = next;
    clearInterval(ticker);
    if (next?.playerState === 'PLAYING') ticker = setInterval(advance, PROGRESS_MS);
    statusUpdated.tell(next);
  };

  const end = () => {
    const ended = status;
    update(null);
    playbackEnded.tell(ended);
  };

  function advance() {
    if (!status) return;
    const streamPosition = status.streamPosition + PROGRESS_MS / 1000;
    const { streamDuration } = status.mediaInfo ?? {};
    status = { ...status, streamPosition };
    progressUpdated.tell(streamPosition);
    if (streamDuration && streamPosition >= streamDuration) end();
  }

  const change = async (part: Partial<CastMediaStatus>) => {
    if (status) update({ ...status, ...part });
  };

  return {
    getMediaStatus: async () => status,
    getStreamPosition: async () => status?.streamPosition ?? null,
    async loadMedia({ mediaInfo, startTime = 0, autoplay = true }) {
      const loading: CastMediaStatus = { mediaInfo, streamPosition: startTime, playerState: 'LOADING' };
      update(loading);
      const described = await describe(mediaInfo);
      // Another load, or a stop, has come in between.
      if (status !== loading) return;
      update({ ...loading, mediaInfo: { ...described, ...mediaInfo }, playerState: autoplay ? 'PLAYING' : 'PAUSED' });
      playbackStarted.tell(status);
    },
    play: () => change({ playerState: 'PLAYING' }),
    pause: () => change({ playerState: 'PAUSED' }),
    /** What is stopped has not played to its end, which is all that `onMediaPlaybackEnded` tells. */
    async stop() {
      if (status) update(null);
    },
    seek: ({ position, resumeState }) =>
      change({
        streamPosition: position,
        ...(resumeState && { playerState: resumeState === 'play' ? 'PLAYING' : 'PAUSED' }),
      }),
    setActiveTrackIds: async () => {},
    onMediaStatusUpdated: statusUpdated.add,
    onMediaPlaybackStarted: playbackStarted.add,
    onMediaPlaybackEnded: playbackEnded.add,
    onMediaProgressUpdated: progressUpdated.add,
  };
}
