import { importWithTimeout } from '../importWithTimeout';
import { isIos } from '../os';
import { type EngineFailure, isBehindLive } from './browserFailure';
import type { SeekRange } from './seekTarget';
import type { TrackSelection, UriSource, VideoBufferConfig, VideoDrm, VideoTrack } from './types';

/** A video in a browser. Either the browser plays it by itself, or through the streaming library. */
export interface BrowserStream {
  audioTracks: VideoTrack[];
  textTracks: VideoTrack[];
  selectAudio(selection: TrackSelection): void;
  selectText(selection: TrackSelection): void;
  limitBitRate(bitRate: number): void;
  /** The part of the stream in which the viewer can seek, as times of the video element. */
  seekRange(): SeekRange;
  /** Seeks to a time of the video element. */
  seek(seconds: number): void;
  /** Returns when position 0 was on air, in seconds since 1970. For a recording, the number has no meaning. */
  startsAt(): number | undefined;
  bandwidth(): number | null;
  release(): void;
}

export const isStream = ({ uri, type }: UriSource): boolean =>
  type === 'mpd' || type === 'm3u8' || /\.(mpd|m3u8)([?#]|$)/i.test(uri);

async function waitForMetadata(video: HTMLVideoElement) {
  if (video.readyState < HTMLMediaElement.HAVE_METADATA) {
    await new Promise((resolve) => video.addEventListener('loadedmetadata', resolve, { once: true }));
  }
}

/** Loads a plain file, which the video element plays by itself. The element also reports the errors. */
export async function openFile(video: HTMLVideoElement, uri: string, startAt = 0): Promise<BrowserStream> {
  video.src = uri;
  video.currentTime = startAt;
  await waitForMetadata(video);
  return {
    audioTracks: [],
    textTracks: [],
    selectAudio: () => {},
    selectText: () => {},
    limitBitRate: () => {},
    seekRange: () => ({ origin: 0, start: 0, end: video.duration, isMoving: false }),
    seek(seconds) {
      video.currentTime = seconds;
    },
    startsAt: () => undefined,
    bandwidth: () => null,
    release() {
      video.removeAttribute('src');
      video.load();
    },
  };
}

interface StreamOptions {
  drm?: VideoDrm;
  bufferConfig?: VideoBufferConfig;
  /** Called for errors during playback. `toFailure` converts them. */
  onFailure(error: unknown): void;
  /**
   * Called with true when the video has to wait for data, and with false when it can continue. The video element itself
   * sends no `waiting` event, because the library stops the video before the loaded data runs out.
   */
  onBuffer(isBuffering: boolean): void;
  /** In seconds. By default, a recording starts at its beginning and a live stream at the present. */
  startAt?: number;
  /** The element in which the library writes subtitles. */
  subtitles: HTMLElement | null;
}

const MIME_TYPES: Record<string, string> = { mpd: 'application/dash+xml', m3u8: 'application/x-mpegurl' };

const WIDEVINE = 'com.widevine.alpha';

/**
 * Returns whether the browser supports Widevine. If it doesn't, the library must not get the address of a licence
 * server: it would refuse even live streams, which need no licence.
 */
async function checkWidevineSupport(): Promise<boolean> {
  const capabilities = [
    { initDataTypes: ['cenc'], videoCapabilities: [{ contentType: 'video/mp4; codecs="avc1.42E01E"' }] },
  ];
  try {
    // On a page without HTTPS, this function doesn't exist, so the call throws an error.
    await navigator.requestMediaKeySystemAccess(WIDEVINE, capabilities);
    return true;
  } catch {
    return false;
  }
}

let widevineSupport: Promise<boolean> | undefined;
function canUseWidevine(): Promise<boolean> {
  widevineSupport ??= checkWidevineSupport();
  return widevineSupport;
}

/**
 * The earliest time to seek to in a live stream, or in one that still grows. After a seek to exactly 0 right after
 * loading, the library would jump to the live edge, as if no position had been chosen.
 */
const AFTER_ZERO = 0.01;

/** The gaps in streams are shorter than this, in seconds. If the library jumps further, it has made a mistake. */
const MAX_GAP_SECONDS = 10;

/** The library's own error for a timeout. It is also used if the library itself can't be loaded. */
const TIMED_OUT = { category: 1, code: 1003 };

const loadEngine = () => importWithTimeout(import('shaka-player')).catch(() => Promise.reject(TIMED_OUT));

/** Prepares everything that the first video would otherwise have to wait for. */
export function prepareVideo(): void {
  void canUseWidevine();
  loadEngine().catch(() => {});
}

const RETRY_SECONDS = 2;
const RETRY_LIMIT_MS = 15_000;

/**
 * Returns a function that decides whether to retry after a network error. It returns true as long as the video still
 * has loaded data to play, and for some more time after the video has stopped.
 */
function createRetryPolicy(video: HTMLVideoElement) {
  let stopped = { at: -1, sinceMs: 0 };
  return () => {
    if (video.readyState >= HTMLMediaElement.HAVE_FUTURE_DATA) return true;
    if (stopped.at !== video.currentTime) stopped = { at: video.currentTime, sinceMs: Date.now() };
    return Date.now() - stopped.sinceMs < RETRY_LIMIT_MS;
  };
}

/**
 * Loads a DASH or HLS stream. The streaming library is loaded with the first stream, because it is larger than the rest
 * of the client.
 */
export async function openStream(
  video: HTMLVideoElement,
  { uri, type = '' }: UriSource,
  { drm, bufferConfig, onFailure, onBuffer, startAt, subtitles }: StreamOptions,
): Promise<BrowserStream> {
  const { default: shaka } = await loadEngine();
  shaka.polyfill.installAll();
  const player = new shaka.Player(null, subtitles);
  const shouldRetry = createRetryPolicy(video);
  player.addEventListener('error', (event) => {
    const { detail } = event as unknown as { detail: EngineFailure & { severity?: number } };
    // After these errors, the library tries again by itself.
    if (detail.severity === shaka.util.Error.Severity.RECOVERABLE) return;
    // Without `handled`, the library would continue a live stream behind the error message.
    const failure = Object.assign(detail, { isLive: player.isLive(), handled: true });
    const mayRecover = failure.category === shaka.util.Error.Category.NETWORK && !isBehindLive(failure);
    if (!(mayRecover && shouldRetry() && player.retryStreaming(RETRY_SECONDS))) onFailure(failure);
  });
  player.addEventListener('buffering', () => onBuffer(player.isBuffering()));
  // With `?platform=ios`, the settings are for FairPlay. The browser then has the look of iOS, but not its DRM system,
  // so these settings are ignored.
  const widevine = drm?.type === 'widevine' ? drm : undefined;
  if (widevine && (await canUseWidevine())) {
    player.configure({ drm: { servers: { [WIDEVINE]: widevine.licenseServer } } });
  }
  if (bufferConfig) {
    player.configure({
      streaming: {
        bufferingGoal: bufferConfig.maxBufferMs / 1000,
        rebufferingGoal: bufferConfig.bufferForPlaybackAfterRebufferMs / 1000,
      },
    });
  }
  player.getNetworkingEngine()?.registerRequestFilter((requestType, request) => {
    const isLicense = requestType === shaka.net.NetworkingEngine.RequestType.LICENSE;
    if (isLicense) request.headers.Authorization = `Bearer ${widevine?.sso}`;
  });
  try {
    await player.attach(video);
    await player.load(uri, startAt ?? null, MIME_TYPES[type]);
    await waitForMetadata(video);
  } catch (error) {
    await player.destroy();
    throw error;
  }

  // Corrects a mistake of the library. If the viewer seeks while a part of the stream is still loading, the library may
  // take everything before that part for a gap, and jump over it. This returns to the position that the viewer has
  // chosen.
  let sought: number | undefined;
  player.addEventListener('gapjumped', () => {
    if (sought !== undefined && video.currentTime - sought > MAX_GAP_SECONDS) video.currentTime = sought;
  });
  video.addEventListener('seeked', () => {
    if (!video.seeking) sought = undefined;
  });

  const audioTracks = player.getAudioTracks();
  const textTracks = player.getTextTracks();
  // Whether the earliest position to which the viewer can seek moves forward all the time. In a programme that is
  // started over, it doesn't: that stream keeps its beginning and only grows. The value is stored, because the library
  // logs a warning on each call of `getManifest`.
  const isMoving =
    player.isLive() && Number.isFinite(player.getManifest()?.presentationTimeline.getSegmentAvailabilityDuration());
  const { start: startAtLoad } = player.seekRange();
  const trackOf = <Track extends { label: string | null; language: string }>(
    tracks: Track[],
    selection: TrackSelection,
  ) =>
    tracks.find(
      ({ label, language }, index) =>
        ({ index, title: label, language })[selection.type as 'index'] === selection.value,
    );
  const toTrack = ({ label, language }: { label: string | null; language: string }, index: number): VideoTrack => ({
    index,
    title: label ?? undefined,
    language,
  });
  // Returns the video element's time at the client's position 0. This is the start of the part in which the viewer can
  // seek. In a live stream, that start moves, and the players of phones differ: Android's counts from where the start
  // is now, that of iOS from where it was when the stream was loaded. A browser does the same as the platform whose
  // look it has.
  const origin = () => (isIos() ? startAtLoad : player.seekRange().start);
  return {
    audioTracks: audioTracks.map(toTrack),
    textTracks: textTracks.map(toTrack),
    selectAudio(selection) {
      const track = trackOf(audioTracks, selection);
      // Selecting the track that already plays would clear the buffer.
      const playing = player.getAudioTracks().find(({ active }) => active);
      if (track && (track.language !== playing?.language || track.label !== playing.label)) {
        player.selectAudioTrack(track);
      }
    },
    selectText(selection) {
      if (selection.type === 'system') return;
      const track = selection.type === 'disabled' ? undefined : trackOf(textTracks, selection);
      player.selectTextTrack(track ?? null);
    },
    limitBitRate: (bitRate) =>
      void player.configure({ abr: { restrictions: { maxBandwidth: bitRate || Number.POSITIVE_INFINITY } } }),
    seekRange() {
      const { start, end } = player.seekRange();
      return {
        origin: origin(),
        start: player.isDynamic() ? Math.max(start, AFTER_ZERO) : start,
        end,
        isMoving,
      };
    },
    seek(seconds) {
      sought = seconds;
      video.currentTime = seconds;
    },
    startsAt() {
      const shownAt = player.getPlayheadTimeAsDate();
      return shownAt ? shownAt.getTime() / 1000 - (video.currentTime - origin()) : undefined;
    },
    bandwidth: () => player.getStats().estimatedBandwidth || null,
    release: () => void player.destroy(),
  };
}
