/**
 * Mocks the native side of the video library. The library reads its native modules when it loads, so import this file
 * before any other that leads to `src/platform/video`.
 */
import { screen } from '@testing-library/react-native';
import { NativeModules } from 'react-native';

interface NativeView {
  tag: number;
  props: Record<string, any>;
}
export type NativeEvent = [name: string, payload?: object];

let commands: { tag: number; command: unknown[] }[] = [];
/** The view that was mounted when Android paused the app. */
let held: NativeView | undefined;

function renderedView(): NativeView | undefined {
  const [view] = screen.UNSAFE_root.findAll(({ type }) => (type as string) === 'RCTVideo');
  return view && { tag: view.parent?.instance._nativeTag, props: view.props };
}

export const nativeVideo = {
  /** The native view on the phone. */
  view: () => held ?? renderedView(),

  /** Simulates a paused app on Android: React's changes don't reach the native view until the app continues. */
  holdChanges(isHeld: boolean) {
    held = isHeld ? renderedView() : undefined;
  },

  /** Returns the commands that the view has received since the last call, as `[name, ...arguments]`. */
  takeCommands() {
    const taken = commands.filter(({ tag }) => tag === nativeVideo.view()?.tag).map(({ command }) => command);
    commands = [];
    return taken;
  },

  /** Sends events that arrive at the same time. Events of a view that React has already unmounted are lost. */
  emit(...events: NativeEvent[]) {
    const view = renderedView();
    if (view?.tag !== nativeVideo.view()?.tag) return;
    for (const [name, nativeEvent = {}] of events) view?.props[name]?.({ nativeEvent });
  },

  reset() {
    commands = [];
    held = undefined;
  },
};

export const rate = (playbackRate: number): NativeEvent => ['onPlaybackRateChange', { playbackRate }];
export const pipStatus = (isActive: boolean): NativeEvent => ['onPictureInPictureStatusChanged', { isActive }];

/** `currentPlaybackTime` is when the picture was on air, in milliseconds on Android and in seconds on iOS. */
export const progress = (currentTime: number, currentPlaybackTime = 0): NativeEvent => [
  'onVideoProgress',
  { currentTime, playableDuration: currentTime + 10, seekableDuration: 1800, currentPlaybackTime },
];

/** A stream of half an hour, with one audio track for each language. */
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

const record =
  (name: string) =>
  (tag: number, ...details: unknown[]) =>
    void commands.push({ tag, command: [name, ...details] });

Object.assign(NativeModules, {
  VideoManager: {
    seekCmd: record('seek'),
    setPlayerPauseStateCmd: record('setPaused'),
    exitPictureInPictureCmd: record('exitWindow'),
    setLicenseResultCmd: record('license'),
    setLicenseResultErrorCmd: record('noLicense'),
  },
  VideoDecoderInfoModule: { getWidevineLevel: async () => 1 },
});
