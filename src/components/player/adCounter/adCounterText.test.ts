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
