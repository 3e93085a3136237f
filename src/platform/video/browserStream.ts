import { loadedInTime } from '../loadedInTime';
import { isIos } from '../os';
import { type EngineFailure, isBehindLive } from './browserFailure';
import type { SeekRange } from './seekTarget';
import type { TrackSelection, VideoAddress, VideoBufferConfig, VideoDrm, VideoTrack } from './types';

/** What a browser plays, whether by itself or through the stream engine. */
export interface BrowserStream {
  audioTracks: VideoTrack[];
  textTracks: VideoTrack[];
  selectAudio(selection: TrackSelection): void;
  selectText(selection: TrackSelection): void;
  limitBitRate(bitRate: number): void;
  /** The part of the stream that can be sought, on the element's own clock. */
  seekRange(): SeekRange;
  /** To a time on that clock. */
  seek(seconds: number): void;
  /** When position 0 was on air, in seconds since 1970, or a number without meaning for a recording. */
  startsAt(): number | undefined;
  bandwidth(): number | null;
  release(): void;
}

export const isStream = ({ uri, type }: VideoAddress): boolean =>
  type === 'mpd' || type === 'm3u8' || /\.(mpd|m3u8)([?#]|$)/i.test(uri);

async function untilMeasured(video: HTMLVideoElement) {
  if (video.readyState < HTMLMediaElement.HAVE_METADATA) {
    await new Promise((resolve) => video.addEventListener('loadedmetadata', resolve, { once: true }));
  }
}

/** Loads a plain file, which the element plays by itself. Its failures are the element's. */
export async function openFile(video: HTMLVideoElement, uri: string, startAt = 0): Promise<BrowserStream> {
  video.src = uri;
  video.currentTime = startAt;
  await untilMeasured(video);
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
  /** Of the stream as it plays on; `toFailure` reads it. */
  onFailure(error: unknown): void;
  /** The engine stops a video before its last picture: the element itself doesn't notice that it waits. */
  onBuffer(isBuffering: boolean): void;
  /** Seconds. Without it a recorded stream starts at its beginning, a live one at its edge. */
  startAt?: number;
  /** Where subtitles are written. */
  subtitles: HTMLElement | null;
}

const MIME_TYPES: Record<string, string> = { mpd: 'application/dash+xml', m3u8: 'application/x-mpegurl' };

const WIDEVINE = 'com.widevine.alpha';

/** Told of a licence server it can't use, the engine refuses live streams, though they need no licence. */
async function askForWidevine(): Promise<boolean> {
  const capabilities = [
    { initDataTypes: ['cenc'], videoCapabilities: [{ contentType: 'video/mp4; codecs="avc1.42E01E"' }] },
  ];
  try {
    // A page that came without encryption doesn't even have the question.
    await navigator.requestMediaKeySystemAccess(WIDEVINE, capabilities);
    return true;
  } catch {
    return false;
  }
}

let widevineAnswer: Promise<boolean> | undefined;
function canUseWidevine(): Promise<boolean> {
  widevineAnswer ??= askForWidevine();
  return widevineAnswer;
}

/** Sent to 0 just after it has loaded, a stream that grows would look to the engine as if it had yet to go to its live edge. */
const AFTER_ZERO = 0.01;

/** Seconds. Streams have gaps, but none that long. */
const LONGEST_GAP = 10;

/** What the engine itself says of a connection that brings nothing. */
const TIMED_OUT = { category: 1, code: 1003 };

const loadEngine = () => loadedInTime(import('shaka-player')).catch(() => Promise.reject(TIMED_OUT));

/** What the first video would otherwise wait for. */
export function prepareVideo(): void {
  void canUseWidevine();
  loadEngine().catch(() => {});
}

const RETRY_SECONDS = 2;
const PATIENCE_MS = 15_000;

/** Parts that don't arrive matter only when all that has arrived is played, and then for a while. */
function createPatience(video: HTMLVideoElement) {
  let stands = { at: -1, sinceMs: 0 };
  return () => {
    if (video.readyState >= HTMLMediaElement.HAVE_FUTURE_DATA) return true;
    if (stands.at !== video.currentTime) stands = { at: video.currentTime, sinceMs: Date.now() };
    return Date.now() - stands.sinceMs < PATIENCE_MS;
  };
}

/** Loads a DASH or HLS stream. The engine is fetched with the first one: it is larger than the rest of the client. */
export async function openStream(
  video: HTMLVideoElement,
  { uri, type = '' }: VideoAddress,
  { drm, bufferConfig, onFailure, onBuffer, startAt, subtitles }: StreamOptions,
): Promise<BrowserStream> {
  const { default: shaka } = await loadEngine();
  shaka.polyfill.installAll();
  const player = new shaka.Player(null, subtitles);
  const mayWait = createPatience(video);
  player.addEventListener('error', (event) => {
    const { detail } = event as unknown as { detail: EngineFailure & { severity?: number } };
    // The engine tries again by itself after the milder ones.
    if (detail.severity === shaka.util.Error.Severity.RECOVERABLE) return;
    // Not handled, a live stream would go on behind what the viewer is told.
    const failure = Object.assign(detail, { isLive: player.isLive(), handled: true });
    const mayRecover = failure.category === shaka.util.Error.Category.NETWORK && !isBehindLive(failure);
    if (!(mayRecover && mayWait() && player.retryStreaming(RETRY_SECONDS))) onFailure(failure);
  });
  player.addEventListener('buffering', () => onBuffer(player.isBuffering()));
  // A browser has no use for FairPlay: it shows iOS's look, not its streams.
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
    const isLicence = requestType === shaka.net.NetworkingEngine.RequestType.LICENSE;
    if (isLicence) request.headers.Authorization = `Bearer ${widevine?.sso}`;
  });
  try {
    await player.attach(video);
    await player.load(uri, startAt ?? null, MIME_TYPES[type]);
    await untilMeasured(video);
  } catch (error) {
    await player.destroy();
    throw error;
  }

  // A part that was on its way when the viewer sought looks to the engine like the far end of a gap, and it goes there.
  let sought: number | undefined;
  player.addEventListener('gapjumped', () => {
    if (sought !== undefined && video.currentTime - sought > LONGEST_GAP) video.currentTime = sought;
  });
  video.addEventListener('seeked', () => {
    if (!video.seeking) sought = undefined;
  });

  const audioTracks = player.getAudioTracks();
  const textTracks = player.getTextTracks();
  // A programme that is started over grows and keeps its beginning. The engine warns each time that this is asked.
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
  // The players of the two phones differ in this, and the client reckons with it.
  const origin = () => (isIos() ? startAtLoad : player.seekRange().start);
  return {
    audioTracks: audioTracks.map(toTrack),
    textTracks: textTracks.map(toTrack),
    selectAudio(selection) {
      const track = trackOf(audioTracks, selection);
      // To choose the one that plays would empty what is buffered.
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
