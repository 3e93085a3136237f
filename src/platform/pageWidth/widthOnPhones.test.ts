import { widthOnPhones } from './widthOnPhones';

const TABLET = { isTablet: true, screenWidth: 1280, screenHeight: 800 };
const PHONE = { isTablet: false, screenWidth: 360, screenHeight: 780 };
const OPEN_PHONE = { isTablet: false, screenWidth: 580, screenHeight: 700 };

test.each([
  ['a lying tablet', TABLET, 1280, 800, 1280],
  ['a tablet that Android has turned all the same', TABLET, 800, 1280, 800],
  ['a standing tablet that letterboxes the client', TABLET, 800, 600, 800],
  ['a tablet whose player plays in the small window', TABLET, 400, 225, 1280],
  ['a standing phone', PHONE, 360, 780, 360],
  ['a phone that lies for the player', PHONE, 780, 360, 360],
  ['a phone that lies beside its system bar', PHONE, 780, 336, 360],
  ['a phone whose player plays in the small window', PHONE, 400, 225, 360],
  ['a phone that was open at the start and is folded', OPEN_PHONE, 360, 780, 360],
  ['an unfolded phone', PHONE, 690, 830, 690],
  ['an unfolded phone that lies for the player', PHONE, 830, 690, 690],
])('pages on %s', (_held, screen, width, height, pageWidth) => {
  expect(widthOnPhones({ width, height }, screen)).toBe(pageWidth);
});
