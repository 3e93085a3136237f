export type CastState = 'NO_DEVICES_AVAILABLE' | 'NOT_CONNECTED' | 'CONNECTING' | 'CONNECTED';

export interface CastDevice {
  deviceId: string;
  friendlyName: string;
}

export interface CastTrack {
  id: number;
  type: 'audio' | 'text' | 'video';
  language?: string;
  name?: string;
}

export interface CastMediaInfo {
  contentId: string;
  contentUrl?: string;
  contentType?: string;
  streamType?: 'LIVE' | 'BUFFERED';
  streamDuration?: number;
  metadata?: Record<string, unknown>;
  customData?: Record<string, unknown>;
  mediaTracks?: CastTrack[];
}

export interface CastMediaStatus {
  playerState: 'IDLE' | 'LOADING' | 'BUFFERING' | 'PLAYING' | 'PAUSED';
  /** Seconds. */
  streamPosition: number;
  /** The part of a live stream in which the user can seek, on the same time scale as `streamPosition`. */
  liveSeekableRange?: { startTime: number; endTime: number };
  /** The ids of the audio and subtitle tracks that are playing. */
  activeTrackIds?: number[];
  mediaInfo: CastMediaInfo | null;
}

export interface CastLoadRequest {
  mediaInfo: CastMediaInfo;
  autoplay?: boolean;
  playbackRate?: number;
  /** Seconds. */
  startTime?: number;
  [field: string]: unknown;
}

export interface CastSeekRequest {
  /** Seconds. */
  position: number;
  resumeState?: 'play' | 'pause';
}

type Listen<Value> = (listener: (value: Value) => void) => () => void;

/** Controls playback on the receiver. Every `on…` returns a function that unsubscribes. */
export interface RemoteMediaClient {
  /** Resolves to null while the receiver has no media. */
  getMediaStatus(): Promise<CastMediaStatus | null>;
  getStreamPosition(): Promise<number | null>;
  loadMedia(request: CastLoadRequest): Promise<void>;
  play(): Promise<void>;
  pause(): Promise<void>;
  stop(): Promise<void>;
  seek(request: CastSeekRequest): Promise<void>;
  setActiveTrackIds(trackIds: number[]): Promise<void>;
  onMediaStatusUpdated: Listen<CastMediaStatus | null>;
  onMediaPlaybackStarted: Listen<CastMediaStatus | null>;
  onMediaPlaybackEnded: Listen<CastMediaStatus | null>;
  /** Called once a second while the receiver plays, with the position in seconds. */
  onMediaProgressUpdated: Listen<number>;
}

/**
 * A session continues while the phone is locked or has no network for a short time. Commands wait until the session
 * resumes, and reject if it ends instead.
 */
export interface CastSession {
  device: CastDevice;
  client: RemoteMediaClient;
  /** From 0 to 1. */
  getVolume(): Promise<number>;
  setVolume(volume: number): Promise<void>;
  /** Sends a message to the app that runs on the receiver. */
  sendMessage(namespace: string, message: object): Promise<void>;
}

export interface Cast {
  startDiscovery(): Promise<void>;
  stopDiscovery(): Promise<void>;
  getDevices(): Promise<CastDevice[]>;
  onDevicesUpdated: Listen<CastDevice[]>;
  /** null until the platform has reported a state. */
  getCastState(): CastState | null;
  onCastStateChanged: Listen<CastState>;
  startSession(deviceId: string): Promise<void>;
  /** Disconnects from the receiver, which keeps playing unless `stopCasting` is true. */
  endCurrentSession(stopCasting: boolean): Promise<void>;
  getCurrentSession(): CastSession | null;
  onSessionChanged: Listen<CastSession | null>;
}
