import { bandOpacity, fadeInOver, gradientOpacity } from './headerOpacity';

test.each([
  { scroll: -60, band: 0.7, gradient: 1 },
  { scroll: 0, band: 0.7, gradient: 1 },
  { scroll: 34, band: 0.85, gradient: 0.85 },
  { scroll: 68, band: 1, gradient: 0.7 },
  { scroll: (68 * 10) / 3, band: 1.7, gradient: 0 },
])('at scroll position $scroll the band has opacity $band and the gradient $gradient', ({ scroll, band, gradient }) => {
  expect(bandOpacity(0.7, 68, scroll)).toBeCloseTo(band);
  expect(gradientOpacity(0.7, 68, scroll)).toBeCloseTo(gradient);
});

test('what is hidden at the top is fully visible after the given distance', () => {
  expect([0, 24, 48].map((scroll) => fadeInOver(48, scroll))).toEqual([0, 0.5, 1]);
});
