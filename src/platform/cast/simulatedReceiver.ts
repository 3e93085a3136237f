import { createEmitter } from '../createEmitter';
import type { CastMediaInfo, CastMediaStatus, RemoteMediaClient } from './types';

const PROGRESS_MS = 1000;
/** How far back the user can seek in a live stream, in seconds. */
const LIVE_WINDOW = 3600;

/**
 * Returns the media without the sender's access token. A receiver has to keep the token to itself, because every phone in
 * the network can read the media that it reports.
 */
function withoutToken(media: CastMediaInfo): CastMediaInfo {
  if (!media.customData) return media;
  const { apiToken, ...customData } = media.customData;
  return { ...media, customData };
}

/**
 * Simulates a receiver. It plays nothing, but counts the position and reports it as a real receiver does. `describe`
 * returns what a receiver reads from a stream itself: its duration and tracks.
 */
export function simulatedReceiver(
  describe: (media: CastMediaInfo) => Promise<Partial<CastMediaInfo>>,
): RemoteMediaClient {
  const statusUpdated = createEmitter<CastMediaStatus | null>();
  const playbackStarted = createEmitter<CastMediaStatus | null>();
  const playbackEnded = createEmitter<CastMediaStatus | null>();
  const progressUpdated = createEmitter<number>();
  let status: CastMediaStatus | null = null;
  let loadedAtMs = 0;
  let ticker: ReturnType<typeof setInterval> | undefined;

  /** Returns the current status. The seekable range of a live stream moves on even while playback is paused. */
  const present = (): CastMediaStatus | null => {
    if (status?.mediaInfo?.streamType !== 'LIVE') return status;
    const startTime = (Date.now() - loadedAtMs) / 1000;
    return { ...status, liveSeekableRange: { startTime, endTime: startTime + LIVE_WINDOW } };
  };

  const update = (next: CastMediaStatus | null) => {
    status = next;
    clearInterval(ticker);
    if (next?.playerState === 'PLAYING') ticker = setInterval(advance, PROGRESS_MS);
    statusUpdated.emit(present());
  };

  const end = () => {
    const ended = status;
    update(null);
    playbackEnded.emit(ended);
  };

  function advance() {
    if (!status) return;
    const streamPosition = status.streamPosition + PROGRESS_MS / 1000;
    const { streamDuration } = status.mediaInfo ?? {};
    status = { ...status, streamPosition };
    progressUpdated.emit(streamPosition);
    if (streamDuration && streamPosition >= streamDuration) end();
  }

  const change = async (part: Partial<CastMediaStatus>) => {
    if (status) update({ ...status, ...part });
  };

  return {
    getMediaStatus: async () => present(),
    getStreamPosition: async () => status?.streamPosition ?? null,
    async loadMedia({ mediaInfo: sentMedia, startTime = 0, autoplay = true }) {
      const mediaInfo = withoutToken(sentMedia);
      const streamPosition = mediaInfo.streamType === 'LIVE' ? LIVE_WINDOW : startTime;
      const loading: CastMediaStatus = { mediaInfo, streamPosition, playerState: 'LOADING' };
      loadedAtMs = Date.now();
      update(loading);
      const described = await describe(mediaInfo);
      // Other media was loaded, or playback was stopped, while we waited for `describe`.
      if (status !== loading) return;
      update({ ...loading, mediaInfo: { ...described, ...mediaInfo }, playerState: autoplay ? 'PLAYING' : 'PAUSED' });
      playbackStarted.emit(present());
    },
    play: () => change({ playerState: 'PLAYING' }),
    pause: () => change({ playerState: 'PAUSED' }),
    /** Doesn't call the listeners of `onMediaPlaybackEnded`: they are only for media that has played to its end. */
    async stop() {
      if (status) update(null);
    },
    seek: ({ position, resumeState }) =>
      change({
        streamPosition: position,
        ...(resumeState && { playerState: resumeState === 'play' ? 'PLAYING' : 'PAUSED' }),
      }),
    setActiveTrackIds: (activeTrackIds) => change({ activeTrackIds }),
    onMediaStatusUpdated: statusUpdated.subscribe,
    onMediaPlaybackStarted: playbackStarted.subscribe,
    onMediaPlaybackEnded: playbackEnded.subscribe,
    onMediaProgressUpdated: progressUpdated.subscribe,
  };
}
