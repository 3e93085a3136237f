import { listeners } from '../listeners';
import type { CastMediaInfo, CastMediaStatus, RemoteMediaClient } from './types';

const PROGRESS_MS = 1000;
/** How far back a live stream can be sought, in seconds. */
const LIVE_WINDOW = 3600;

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
  let loadedAtMs = 0;
  let ticker: ReturnType<typeof setInterval> | undefined;

  /** A live stream goes on whatever the receiver does. */
  const present = (): CastMediaStatus | null => {
    if (status?.mediaInfo?.streamType !== 'LIVE') return status;
    const startTime = (Date.now() - loadedAtMs) / 1000;
    return { ...status, liveSeekableRange: { startTime, endTime: startTime + LIVE_WINDOW } };
  };

  const update = (next: CastMediaStatus | null) => {
    status = next;
    clearInterval(ticker);
    if (next?.playerState === 'PLAYING') ticker = setInterval(advance, PROGRESS_MS);
    statusUpdated.tell(present());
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
    getMediaStatus: async () => present(),
    getStreamPosition: async () => status?.streamPosition ?? null,
    async loadMedia({ mediaInfo, startTime = 0, autoplay = true }) {
      const streamPosition = mediaInfo.streamType === 'LIVE' ? LIVE_WINDOW : startTime;
      const loading: CastMediaStatus = { mediaInfo, streamPosition, playerState: 'LOADING' };
      loadedAtMs = Date.now();
      update(loading);
      const described = await describe(mediaInfo);
      // Another load, or a stop, has come in between.
      if (status !== loading) return;
      update({ ...loading, mediaInfo: { ...described, ...mediaInfo }, playerState: autoplay ? 'PLAYING' : 'PAUSED' });
      playbackStarted.tell(present());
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
