import type { VideoAdEvent } from 'src/platform/video/types';
import { adBreakReducer, noAdBreak } from './adBreak';
import { adCounterText } from './adCounterText';

const translate = (key: string) =>
  key.endsWith('ONE_AD') ? 'Ad (%ad_remaining_time%)' : 'Ad %ad_number% of %ad_total_number% (%ad_remaining_time%)';

test.each([
  ['Ad 2 of 2 (1:15)', { numberOfAds: 2, currentAd: 2, adProgress: 75 }],
  ['Ad (0:00)', { numberOfAds: 1, currentAd: 1 }],
  ['Ad (0:00)', { numberOfAds: 0, currentAd: 0 }],
])('%s', (text, props) => {
  expect(adCounterText(props, translate)).toBe(text);
});

test('the counter follows the ads of a break, and ends with it', () => {
  const events: VideoAdEvent[] = [
    { type: 'breakStart', count: 2 },
    { type: 'adStart', ad: { index: 0 } },
    { type: 'adEnd' },
    { type: 'adStart', ad: { index: 1 } },
    { type: 'adProgress', currentAdProgress: 5, remainingTime: 15 },
  ];
  const second = events.reduce(adBreakReducer, noAdBreak);
  expect(second).toEqual({ isAdBreakPlaying: true, numberOfAds: 2, currentAd: 2, adProgress: 15 });
  expect(adCounterText(second, translate)).toBe('Ad 2 of 2 (0:15)');
  expect(adBreakReducer(second, { type: 'marker', scteStart: false })).toEqual({ ...second, isAdBreakPlaying: false });
  expect(adBreakReducer(second, { type: 'breakEnd' })).toEqual(noAdBreak);
});
