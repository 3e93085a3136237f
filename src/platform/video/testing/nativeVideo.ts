/**
 * Stands in for the native side of the video library. The library takes its modules as it loads: import this before anything
 * that leads to `src/platform/video`.
 */
import { screen } from '@testing-library/react-native';
import { NativeModules } from 'react-native';

interface NativeView {
  tag: number;
  props: Record<string, any>;
}
export type NativeEvent = [name: string, payload?: object];

let commands: { tag: number; command: unknown[] }[] = [];
/** The view that was there when Android paused the app. */
let held: NativeView | undefined;

function drawn(): NativeView | undefined {
  const [view] = screen.UNSAFE_root.findAll(({ type }) => (type as string) === 'RCTVideo');
  return view && { tag: view.parent?.instance._nativeTag, props: view.props };
}

export const nativeVideo = {
  /** The view that the phone has. */
  view: () => held ?? drawn(),

  /** While Android has paused the app, React's changes wait. */
  holdChanges(isHeld: boolean) {
    held = isHeld ? drawn() : undefined;
  },

  /** What that view has been commanded since the last call, as `[name, ...arguments]`. */
  takeCommands() {
    const taken = commands.filter(({ tag }) => tag === nativeVideo.view()?.tag).map(({ command }) => command);
    commands = [];
    return taken;
  },

  /** Events that arrive in one go. Those of a view that React has given up are lost. */
  tell(...events: NativeEvent[]) {
    const view = drawn();
    if (view?.tag !== nativeVideo.view()?.tag) return;
    for (const [name, nativeEvent = {}] of events) view?.props[name]?.({ nativeEvent });
  },

  reset() {
    commands = [];
    held = undefined;
  },
};

export const rate = (playbackRate: number): NativeEvent => ['onPlaybackRateChange', { playbackRate }];
export const smallWindow = (isActive: boolean): NativeEvent => ['onPictureInPictureStatusChanged', { isActive }];

/** With the picture's own time, which Android tells in milliseconds and iOS in seconds. */
export const progress = (currentTime: number, currentPlaybackTime = 0): NativeEvent => [
  'onVideoProgress',
  { currentTime, playableDuration: currentTime + 10, seekableDuration: 1800, currentPlaybackTime },
];

/** Half an hour, with a sound in each of the languages. */
export const loaded = (currentTime = 0, languages = ['no']): NativeEvent => [
  'onVideoLoad',
  {
    currentTime,
    duration: 1800,
    naturalSize: { width: 1280, height: 720 },
    audioTracks: languages.map((language, index) => ({ index, language })),
    textTracks: [],
  },
];

const noted =
  (name: string) =>
  (tag: number, ...details: unknown[]) =>
    void commands.push({ tag, command: [name, ...details] });

Object.assign(NativeModules, {
  VideoManager: {
    seekCmd: noted('seek'),
    setPlayerPauseStateCmd: noted('setPaused'),
    exitPictureInPictureCmd: noted('exitWindow'),
    setLicenseResultCmd: noted('licence'),
    setLicenseResultErrorCmd: noted('noLicence'),
  },
  VideoDecoderInfoModule: { getWidevineLevel: async () => 1 },
});
