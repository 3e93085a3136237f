/**
 * Defines the names that the connection code and its hosts use for devices, players, events and
 * connection types. `as const` keeps the literal types, so that types can be derived from the
 * values.
 */
export const DEVICES = {
  WEBOS: 'WEBOS',
  TIZEN: 'TIZEN',
  VIDAA: 'VIDAA',
  BROWSER: 'BROWSER',
  HBBTV: 'HBBTV',
  SAGEMCOM: 'SAGEMCOM',
} as const;

/**
 * Derived from the keys, so a new device also requires an entry in `ADAPTERS`.
 */
export type Device = keyof typeof DEVICES;

export const PLAYERS = {
  HTML5: 'HTML5',
  TIZEN: 'TIZEN',
  WEBOS: 'WEBOS',
  VIDAA: 'VIDAA',
  MSE: 'MSE',
  NAGRA_CONNECT: 'NAGRA_CONNECT',
} as const;

export const DRM = {
  WIDEVINE: 'com.widevine.alpha',
  PLAYREADY: 'com.microsoft.playready',
  CLEARKEY: 'org.w3.clearkey',
  PRIMETIME: 'com.adobe.primetime',
  FAIRPLAY: 'com.apple.fairplay',
  NONE: 'none',
} as const;

/**
 * `seek`, `waited`, `timeshiftupdate` and `bitratechange` aren't events of an HTML media element.
 */
export const VIDEO_EVENTS = {
  CANPLAY: 'canplay',
  PROGRESS: 'progress',
  SEEKING: 'seeking',
  SEEK: 'seek',
  SEEKED: 'seeked',
  PLAYING: 'playing',
  PLAY: 'play',
  PAUSE: 'pause',
  VOLUMECHANGE: 'volumechange',
  DURATIONCHANGE: 'durationchange',
  ERROR: 'error',
  TIMEUPDATE: 'timeupdate',
  TIMESHIFTUPDATE: 'timeshiftupdate',
  ENDED: 'ended',
  WAITING: 'waiting',
  WAITED: 'waited',
  LOADSTART: 'loadstart',
  LOADEDDATA: 'loadeddata',
  LOADEDMETADATA: 'loadedmetadata',
  BITRATECHANGE: 'bitratechange',
} as const;

export const LOG_LEVELS = {
  NONE: 'none',
  FATAL: 'fatal',
  ERROR: 'error',
  WARNING: 'warning',
  INFO: 'info',
  DEBUG: 'debug',
} as const;

/**
 * UNKNOWN doesn't mean offline: `InternetHandler` still sends a ping then, and skips it for
 * DISCONNECTED.
 */
export const CONNECTION = {
  ETHERNET: 'ethernet',
  WIFI: 'wifi',
  WIFI_DIRECT: 'wifi-direct',
  DISCONNECTED: 'disconnected',
  UNKNOWN: 'unknown',
} as const;

export const SYSTEM_EVENTS = {
  SUSPEND: 'suspend',
  RESUME: 'resume',
  CONNECT: 'connect',
  DISCONNECT: 'disconnect',
} as const;

export const CUSTOM_EVENTS = { NETWORK_EVENT: 'network-event' } as const;
