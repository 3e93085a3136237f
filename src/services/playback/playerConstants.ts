import type { DictionaryLanguage } from 'src/translations/dictionaries';

/**
 * The kinds of playback. These names are sent to a cast receiver, and to the back end, which counts the streams of an
 * account.
 */
export const PlayerTypeContentReporting = {
  LIVE: 'LIVE',
  CATCHUP: 'CU',
  VOD: 'VOD',
  STARTOVER: 'START_OVER',
} as const;
export type PlayerTypeContentReporting = (typeof PlayerTypeContentReporting)[keyof typeof PlayerTypeContentReporting];

/** The `daiSystem` of channels whose streams contain different ads for each viewer. */
export const YOSPACE_DAI_SYSTEM = 'YoSpace';

/** The origin of a stream, as it is sent to the tracking systems. After `DEEPLINK`, the link itself follows. */
export const StreamOrigin = { YOSPACE: 'YoSpace', ORIGINAL: 'Original', DEEPLINK: 'Deeplink - ' } as const;

/** The name of the channel for messages between the client and its own application on a cast receiver. */
export const MESSAGE_CHANNEL = 'urn:x-cast:com.skyvanta.go';

/** Whether a cast receiver plays or pauses after a seek. */
export const CastResumeState = { PLAY: 'play', PAUSE: 'pause' } as const;
export type CastResumeState = (typeof CastResumeState)[keyof typeof CastResumeState];

export const bufferConfig = {
  minBufferMs: 1500,
  maxBufferMs: 50_000,
  bufferForPlaybackMs: 1500,
  bufferForPlaybackAfterRebufferMs: 1500,
} as const;

/** States of the picture-in-picture window, by the numbers that the system reports. */
export enum PiPState {
  OPEN = 0,
  RESTORE = 1,
  CLOSE = 2,
}
/** Buttons of the picture-in-picture window, by the numbers that the system reports. */
export enum PiPActions {
  PLAY_STATUS = 0,
  FAST_FORWARD = 1,
  REWIND = 2,
}

/**
 * The language codes of special tracks, by the usual code of the language. Special tracks are for the hard of hearing,
 * or contain an audio description.
 */
export const LANGUAGE_MAPPING: Readonly<Record<string, string>> = {
  no: 'na',
  fi: 'fa',
  sv: 'sa',
  da: 'dz',
} satisfies Record<Exclude<DictionaryLanguage, 'en'>, string>;
export const HOH_LANGUAGES_MAPPING: Readonly<Record<string, string>> = {
  na: 'LANGUAGE_NA',
  fa: 'LANGUAGE_FA',
  sa: 'LANGUAGE_SA',
  dz: 'LANGUAGE_DZ',
};
export const AD_LANGUAGES_MAPPING: Readonly<Record<string, string>> = {
  na: 'LANGUAGE_AD_NA',
  fa: 'LANGUAGE_AD_FA',
  sa: 'LANGUAGE_AD_SA',
  dz: 'LANGUAGE_AD_DZ',
};

export const PLAYER_EPISODE_LIST = 'PLAYER_EPISODE_LIST';

/** The sides on which the full-screen player leaves space for notches. */
export const edges = ['left', 'right'] as const;
