import type { PlayerOverlayProps } from '../overlayProps';
import { keyActions, toOverlayInputs, visibleLayers } from './visibleLayers';

const playing = {
  setIsOverlayShown: () => {},
  isOverlayShown: true,
  readyToPlay: true,
  isPaused: false,
} as unknown as PlayerOverlayProps;

const layers = (changes: Partial<PlayerOverlayProps>, isClosing = false) =>
  Object.entries(visibleLayers(toOverlayInputs({ ...playing, ...changes }, false), isClosing)).flatMap(
    ([layer, isThere]) => (isThere ? layer : []),
  );
const failure = { error: { code: 12345, errorCode: 12345 } };

test.each<[string, Partial<PlayerOverlayProps>, string[]]>([
  ['a playing film', {}, ['isDimmed', 'hasControls', 'hasTransport', 'hasProgress']],
  ['a film whose controls are hidden', { isOverlayShown: false }, ['hasControls']],
  ['a film that loads', { isOverlayShown: false, readyToPlay: false }, ['hasSpinner', 'hasControls']],
  ['a seek', { isOverlayShown: false, seeking: true }, ['hasSpinner', 'hasControls']],
  ['an ad', { isAdBreakPlaying: true }, ['hasAdShade', 'hasControls', 'hasTransport', 'hasProgress']],
  ['a failure', { isOverlayShown: false, readyToPlay: false, errorMessage: failure }, ['hasControls', 'hasProgress']],
  ['a dialog', { isOverlayShown: false, errorMessage: 'SLOW_INTERNET_ERROR' }, ['hasProgress']],
  [
    'the open mini guide while a receiver plays',
    { isCastConnected: true, isMiniGuideUp: true },
    ['isDimmed', 'hasControls', 'areControlsCovered', 'hasTransport', 'hasProgress'],
  ],
])('the layers over %s', (_state, changes, expected) => {
  expect(layers(changes)).toEqual(expected);
});

test('a player that closes shows neither controls nor a spinner', () => {
  expect(layers({ readyToPlay: false, isOverlayShown: false }, true)).toEqual([]);
});

test.each<[string, Partial<PlayerOverlayProps>, string[] | undefined]>([
  ['a playing film', {}, [' ', 'ArrowLeft', 'ArrowRight']],
  ['the beginning of a film', { onSkipBackwardDisable: true }, [' ', 'ArrowRight']],
  ['an ad that plays', { isAdBreakPlaying: true }, []],
  ['an ad that is paused', { isAdBreakPlaying: true, isPaused: true }, [' ']],
  ['a film that buffers', { isBuffering: true }, [' ']],
  ['a film that loads', { readyToPlay: false }, []],
  ['an embedded player on its page', { embedded: true, fullscreen: false }, undefined],
  ['an embedded player in full screen', { embedded: true, fullscreen: true }, [' ', 'ArrowLeft', 'ArrowRight']],
  ['the list of episodes', { showSeasons: true }, undefined],
  ['the open mini guide', { isMiniGuideUp: true }, undefined],
  ['an open track menu', { canHide: false }, undefined],
  ['the offer of the next episode', { hidePlayerOverlay: true }, undefined],
])('the keys that control %s', (_state, changes, keys) => {
  const actions = keyActions(toOverlayInputs({ ...playing, ...changes }, false));
  expect(actions && Object.keys(actions)).toEqual(keys);
});
