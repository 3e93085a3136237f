/**
 * Mocks the native side of the cast library with one receiver, on the platform of the test's preset. The library reads
 * its native modules when it loads, so import this file before any other that leads to `src/platform/cast`.
 */
import { DeviceEventEmitter, NativeModules, Platform } from 'react-native';
import type { MediaInfo, MediaLoadRequest } from 'react-native-google-cast';

const isIos = Platform.OS === 'ios';
const RECEIVER = { deviceId: 'living-room', friendlyName: 'Living room' };
/** Android lists each receiver twice. */
const DEVICES = isIos ? [RECEIVER] : [RECEIVER, { ...RECEIVER }];
const FILM_SECONDS = 6000;
const LIVE_SECONDS = 3600;

interface Media {
  currentItemId: number;
  mediaInfo: MediaInfo | null;
  /** Android's library reports null while the receiver loads. */
  playerState: 'loading' | null | 'buffering' | 'playing' | 'paused' | 'idle';
  streamPosition: number;
  idleReason?: 'finished' | 'cancelled' | 'error';
}

let castState = 'notConnected';
let session: { id: string } | null = null;
let isSuspended = false;
let media: Media | null = null;
let wantsProgress = false;
let hasProgressTimer = false;
let latestId = 0;
let loadedAtMs = 0;
let reportedAtMs = 0;
let refusesMedia = false;
let loadsForever = false;
/** A new session doesn't know immediately what the receiver plays. */
let isMediaKnown = false;
let commands: [name: string, argument?: any][] = [];

const emit = (event: string, body: unknown) => DeviceEventEmitter.emit(event, body);
const isReachable = () => !!session && !isSuspended;
const isIdle = () => !media || media.playerState === 'idle';

/** Lets all pending promises resolve before the next event. It works with fake timers, too. */
async function settle() {
  for (let turn = 0; turn < 30; turn += 1) await Promise.resolve();
}

async function emitState(next: string) {
  castState = next;
  emit('CAST_STATE_CHANGED', next);
  await settle();
}

async function emitSession(event: string, reported = session) {
  emit(event, { session: reported });
  await settle();
}

/**
 * Returns the receiver's status. For live television it contains the hour before the receiver last reported it, in which
 * the user can seek.
 */
function status() {
  if (media?.mediaInfo?.streamType !== 'live') return media;
  const endTime = LIVE_SECONDS + (reportedAtMs - loadedAtMs) / 1000;
  return { ...media, liveSeekableRange: { startTime: endTime - LIVE_SECONDS, endTime } };
}

/**
 * Sends the receiver's status, and simulates what follows on each platform: iOS starts or stops its progress timer, and
 * if there is no progress to report, both platforms send null as the progress.
 */
function emitStatus() {
  if (!isReachable()) return;
  isMediaKnown = true;
  reportedAtMs = Date.now();
  emit('MEDIA_STATUS_UPDATED', status());
  hasProgressTimer = wantsProgress && !isIdle();
  if (isIos ? !hasProgressTimer : isIdle()) emit('MEDIA_PROGRESS_UPDATED', [null, isIos ? 0 : null]);
}

function change(part: Partial<Media>) {
  media &&= { ...media, ...part };
  emitStatus();
}

function load({ mediaInfo, startTime = 0 }: MediaLoadRequest) {
  latestId += 1;
  media = {
    currentItemId: latestId,
    mediaInfo: { ...(mediaInfo?.streamType !== 'live' && { streamDuration: FILM_SECONDS }), ...mediaInfo! },
    playerState: 'buffering',
    streamPosition: mediaInfo?.streamType === 'live' ? LIVE_SECONDS : startTime,
  };
  loadedAtMs = Date.now();
  if (loadsForever) {
    change({ playerState: isIos ? 'loading' : null });
    return;
  }
  emitStatus();
  if (refusesMedia) goIdle('error');
  else change({ playerState: 'playing' });
}

function goIdle(idleReason: Media['idleReason']) {
  change({ playerState: 'idle', idleReason, mediaInfo: null });
  media = null;
}

/** Makes `method` behave like a native method: it is asynchronous, and fails without a connected receiver. */
const reaching =
  <Arguments extends unknown[]>(method: (...given: Arguments) => unknown) =>
  async (...given: Arguments) => {
    await Promise.resolve();
    if (!isReachable()) throw new Error('No session');
    return method(...given);
  };

const command = (name: string, carryOut: (argument: any) => void = () => {}) =>
  reaching((argument: unknown) => {
    commands.push(argument === undefined ? [name] : [name, argument]);
    carryOut(argument);
  });

const emitting = (...events: string[]) => ({
  ...Object.fromEntries(events.map((event) => [event, event])),
  addListener() {},
  removeListeners() {},
});

/** Each method sends the events that a phone would send. Await it, and use `act` if components listen to the events. */
export const nativeCast = {
  receiver: RECEIVER,
  /** The commands that have reached the receiver, as `[name, argument]`. */
  commands: () => commands,
  loads: (): MediaLoadRequest[] => commands.filter(([name]) => name === 'loadMedia').map(([, request]) => request),
  position: () => media?.streamPosition,

  async discover() {
    emit('DEVICES_UPDATED', DEVICES);
    await settle();
  },

  /** Connects a new session. Use `SESSION_RESUMED` for one that Google's library restores by itself. */
  async connect(event: 'SESSION_STARTED' | 'SESSION_RESUMED' = 'SESSION_STARTED') {
    latestId += 1;
    session = { id: `session-${latestId}` };
    isSuspended = false;
    isMediaKnown = false;
    await emitState('connecting');
    await emitSession(event);
    await emitState('connected');
    emitStatus();
    await settle();
  },

  /**
   * Simulates `seconds` of playback on the receiver, which continues even if the phone can't reach it. If the phone
   * can, one progress event then reports the new position.
   */
  async playFor(seconds: number) {
    if (media?.playerState !== 'playing') return;
    media = { ...media, streamPosition: media.streamPosition + seconds };
    const hasProgress = isReachable() && (isIos ? hasProgressTimer : wantsProgress);
    if (hasProgress) emit('MEDIA_PROGRESS_UPDATED', [media.streamPosition, media.mediaInfo?.streamDuration ?? 0]);
    await settle();
  },

  async finish() {
    goIdle('finished');
    await settle();
  },

  /** Plays the media to its end, and still reports it afterwards, as some receivers do. */
  async finishAndRemember() {
    change({ playerState: 'idle', idleReason: 'finished', streamPosition: media?.mediaInfo?.streamDuration });
    await settle();
  },

  /** Whether the receiver fails to play what it gets from now on. */
  refuseMedia(isRefused: boolean) {
    refusesMedia = isRefused;
  },

  /** Whether the receiver goes on loading what it gets from now on. */
  loadForever(isSlow: boolean) {
    loadsForever = isSlow;
  },

  /** What another phone does with the receiver, or the user with the remote control of the television. */
  elsewhere: {
    async load({ assetId }: { assetId: string }) {
      const customData = { deviceId: 'another phone', assetId, contentType: 'VOD', itemType: 'other' };
      load({ mediaInfo: { contentId: assetId, contentUrl: '', customData } });
      await settle();
    },
    async pause() {
      change({ playerState: 'paused' });
      await settle();
    },
    async stop() {
      goIdle('cancelled');
      await settle();
    },
  },

  /**
   * Suspends the session, as on a locked iPhone or with an unstable network. Google doesn't document the order of the
   * two events, so tests choose it with `first`.
   */
  async suspend(first: 'state' | 'session' = 'state') {
    const fallen = isIos ? 'notConnected' : 'connecting';
    // The connection to the receiver's media can be lost before the session is suspended.
    emit('MEDIA_STATUS_UPDATED', null);
    isSuspended = true;
    if (first === 'state') await emitState(fallen);
    await emitSession('SESSION_SUSPENDED');
    if (first === 'session') await emitState(fallen);
  },

  async resume() {
    if (isIos) await emitState('connecting');
    isSuspended = false;
    await emitSession('SESSION_RESUMED');
    await emitState('connected');
  },

  /**
   * Ends a suspended session that can't be resumed. On Android, the library then only sends the new state, and no event
   * for the session.
   */
  async failToResume() {
    if (isIos) return nativeCast.end();
    session = null;
    await emitState('notConnected');
  },

  /** Ends the session without any event, as on Android while the activity is destroyed. */
  endWithoutEvent() {
    session = null;
    castState = 'notConnected';
  },

  async end() {
    const ended = session;
    session = null;
    if (ended) await emitSession('SESSION_ENDED', ended);
    await emitState('notConnected');
  },

  /** Call this after each test, because all tests of a file share the client's one `cast` object. */
  async reset() {
    await nativeCast.end();
    media = null;
    refusesMedia = false;
    loadsForever = false;
    commands = [];
  },
};

Object.assign(NativeModules, {
  RNGCCastContext: { ...emitting('CAST_STATE_CHANGED'), getCastState: async () => castState },
  RNGCDiscoveryManager: {
    ...emitting('DEVICES_UPDATED'),
    getDevices: async () => DEVICES,
    startDiscovery: async () => {},
    stopDiscovery: async () => {},
  },
  RNGCSessionManager: {
    ...emitting('SESSION_STARTED', 'SESSION_SUSPENDED', 'SESSION_RESUMED', 'SESSION_ENDED'),
    getCurrentCastSession: async () => session,
    startSession: () => nativeCast.connect().then(() => true),
    async endCurrentSession(stopCasting: boolean) {
      if (!isReachable()) return;
      if (stopCasting) media = null;
      await nativeCast.end();
    },
  },
  RNGCCastSession: {
    ...emitting('CHANNEL_UPDATED'),
    getCastDevice: async () => RECEIVER,
    getVolume: async () => 1,
    setVolume: command('setVolume'),
    addChannel: reaching((namespace: string) => ({ namespace, connected: true, writable: true })),
    sendMessage: (_namespace: string, message: string) => command('sendMessage')(JSON.parse(message)),
  },
  RNGCRemoteMediaClient: {
    ...emitting('MEDIA_STATUS_UPDATED', 'MEDIA_PROGRESS_UPDATED'),
    getMediaStatus: reaching(() => (isMediaKnown ? status() : null)),
    getStreamPosition: reaching(() => media?.streamPosition ?? null),
    requestStatus: reaching(emitStatus),
    async setProgressUpdateInterval(seconds: number) {
      wantsProgress = seconds > 0;
      hasProgressTimer &&= wantsProgress;
    },
    loadMedia: command('loadMedia', load),
    play: command('play', () => change({ playerState: 'playing' })),
    pause: command('pause', () => change({ playerState: 'paused' })),
    stop: command('stop', () => goIdle('cancelled')),
    seek: command('seek', ({ position }) => change({ streamPosition: position })),
    setActiveTrackIds: command('setActiveTrackIds'),
  },
});
