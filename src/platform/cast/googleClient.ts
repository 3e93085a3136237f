import {
  CastState as GoogleCastState,
  type RemoteMediaClient as GoogleClient,
  MediaPlayerState,
  type MediaStatus,
  MediaStreamType,
} from 'react-native-google-cast';
import { createEmitter } from '../createEmitter';
import { isIos } from '../os';
import type { Suspension } from './suspension';
import type { CastLoadRequest, CastMediaStatus, CastState, RemoteMediaClient } from './types';

const castStates: Record<GoogleCastState, CastState> = {
  [GoogleCastState.NO_DEVICES_AVAILABLE]: 'NO_DEVICES_AVAILABLE',
  [GoogleCastState.NOT_CONNECTED]: 'NOT_CONNECTED',
  [GoogleCastState.CONNECTING]: 'CONNECTING',
  [GoogleCastState.CONNECTED]: 'CONNECTED',
};

/**
 * Converts Google's state to ours. Google's state is null on a device without its cast service. Such a device can never
 * find a receiver.
 */
export const toCastState = (state: GoogleCastState | null): CastState =>
  state ? castStates[state] : 'NO_DEVICES_AVAILABLE';

const playerStates: Record<MediaPlayerState, CastMediaStatus['playerState']> = {
  [MediaPlayerState.BUFFERING]: 'BUFFERING',
  [MediaPlayerState.IDLE]: 'IDLE',
  [MediaPlayerState.LOADING]: 'LOADING',
  [MediaPlayerState.PAUSED]: 'PAUSED',
  [MediaPlayerState.PLAYING]: 'PLAYING',
};

function toStatus(status: MediaStatus | null | undefined): CastMediaStatus | null {
  if (!status?.mediaInfo) return null;
  const { contentId = '', streamType, ...info } = status.mediaInfo;
  return {
    // On Android, the library has no name for a receiver that loads media, and reports null.
    playerState: playerStates[status.playerState ?? MediaPlayerState.LOADING],
    streamPosition: status.streamPosition,
    liveSeekableRange: status.liveSeekableRange ?? undefined,
    activeTrackIds: status.activeTrackIds ?? undefined,
    mediaInfo: {
      ...info,
      contentId,
      streamType: streamType === MediaStreamType.LIVE ? 'LIVE' : 'BUFFERED',
      metadata: info.metadata as Record<string, unknown> | undefined,
      customData: info.customData as Record<string, unknown> | undefined,
    },
  };
}

function toGoogleRequest({ mediaInfo, autoplay, playbackRate, startTime }: CastLoadRequest) {
  const { contentId, contentUrl = contentId, streamType, metadata, mediaTracks, ...info } = mediaInfo;
  return {
    autoplay,
    playbackRate,
    startTime,
    mediaInfo: {
      ...info,
      contentId,
      contentUrl,
      streamType: streamType === 'LIVE' ? MediaStreamType.LIVE : MediaStreamType.BUFFERED,
      // Our metadata names its type by a number (`metadataType`), but the cast library needs the word in `type`. The
      // other fields can stay, because the library ignores those that it doesn't know.
      metadata: { ...metadata, type: 'movie' as const },
    },
  };
}

/**
 * Converts the library's `RemoteMediaClient`, which controls playback on the receiver, to our interface of the same
 * name. The library's accepts only one progress listener, ours accepts any number.
 */
export function googleClient(google: GoogleClient, { isOn: isSuspended, whenResumed }: Suspension) {
  const progressUpdated = createEmitter<number>();
  let progressListeners = 0;
  let progress: { remove(): void } | undefined;
  /**
   * The result of the last `getMediaStatus`. During a suspension, `getMediaStatus` returns it again instead of waiting
   * for the receiver, because a caller that wants to stop casting needs a status at once.
   */
  let lastStatus: CastMediaStatus | null = null;
  /** When the receiver has last sent a status. It sends none while it just keeps playing. */
  let reportedAtMs = Date.now();

  /** Updates a status that the library has stored: the part of a live stream in which the user can seek moves on. */
  function untilNow(status: CastMediaStatus | null) {
    if (!status?.liveSeekableRange) return status;
    const { startTime, endTime } = status.liveSeekableRange;
    const age = (Date.now() - reportedAtMs) / 1000;
    return { ...status, liveSeekableRange: { startTime: startTime + age, endTime: endTime + age } };
  }

  const removable = (subscription: { remove(): void }) => () => subscription.remove();
  const requestStatus = () => google.requestStatus().catch(() => {});

  function subscribeToProgress() {
    // An idle receiver has no position. The library then reports null, although its types say otherwise.
    const subscription = google.onMediaProgressUpdated((position: number | null) => {
      if (position !== null) progressUpdated.emit(position);
    });
    // On iOS, progress events only start when the receiver sends its next status. A receiver that just keeps playing
    // doesn't send one, so we request it.
    if (isIos()) void requestStatus();
    return subscription;
  }

  const client: RemoteMediaClient = {
    async getMediaStatus() {
      if (!isSuspended()) lastStatus = untilNow(toStatus(await google.getMediaStatus()));
      return lastStatus;
    },
    getStreamPosition: () => google.getStreamPosition(),
    loadMedia: (request) => whenResumed(() => google.loadMedia(toGoogleRequest(request))),
    play: () => whenResumed(() => google.play()),
    pause: () => whenResumed(() => google.pause()),
    stop() {
      const contentId = lastStatus?.mediaInfo?.contentId;
      return whenResumed(async () => {
        // Another phone may have replaced the media during a suspension. Its media must go on.
        if (contentId === lastStatus?.mediaInfo?.contentId) await google.stop();
      });
    },
    seek: (request) => whenResumed(() => google.seek(request)),
    setActiveTrackIds: (trackIds) => whenResumed(() => google.setActiveTrackIds(trackIds)),
    onMediaStatusUpdated: (listener) => removable(google.onMediaStatusUpdated((status) => listener(toStatus(status)))),
    onMediaPlaybackStarted: (listener) =>
      removable(google.onMediaPlaybackStarted((status) => listener(toStatus(status)))),
    onMediaPlaybackEnded: (listener) => removable(google.onMediaPlaybackEnded((status) => listener(toStatus(status)))),
    onMediaProgressUpdated(listener) {
      const end = progressUpdated.subscribe(listener);
      progressListeners += 1;
      progress ??= subscribeToProgress();
      return () => {
        end();
        progressListeners -= 1;
        if (progressListeners > 0) return;
        progress?.remove();
        progress = undefined;
      };
    },
  };
  const release = client.onMediaStatusUpdated((status) => {
    // At the beginning of a suspension, Google's client may report that there is no media, although it continues.
    lastStatus = status ?? lastStatus;
    if (status) reportedAtMs = Date.now();
  });
  return { client, requestStatus, release };
}
