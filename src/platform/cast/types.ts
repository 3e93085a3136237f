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
  /** What of a live stream can be sought, on the clock of its position. */
  liveSeekableRange?: { startTime: number; endTime: number };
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

/** Steers what the receiver plays. Every `on…` gives what ends the listening. */
export interface RemoteMediaClient {
  /** null while the receiver holds no media. */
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
  /** Seconds, once a second while the receiver plays. */
  onMediaProgressUpdated: Listen<number>;
}

/** Outlasts a locked phone and a short loss of the network. What is sent meanwhile waits, and fails if it then ends. */
export interface CastSession {
  device: CastDevice;
  client: RemoteMediaClient;
  /** From 0 to 1. */
  getVolume(): Promise<number>;
  setVolume(volume: number): Promise<void>;
  /** Speaks to the receiver's own application. */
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
  /** Leaves the receiver; what it plays ends only with `stopCasting`. */
  endCurrentSession(stopCasting: boolean): Promise<void>;
  getCurrentSession(): CastSession | null;
  onSessionChanged: Listen<CastSession | null>;
}
