import { widthOnPhones } from './widthOnPhones';

const TABLET = { isTablet: true, screenWidth: 1280, screenHeight: 800 };
const PHONE = { isTablet: false, screenWidth: 360, screenHeight: 780 };
const OPEN_PHONE = { isTablet: false, screenWidth: 580, screenHeight: 700 };

test.each([
  ['a tablet in landscape', TABLET, 1280, 800, 1280],
  ['a tablet that Android has rotated in spite of the lock', TABLET, 800, 1280, 800],
  ['an upright tablet that letterboxes the client', TABLET, 800, 600, 800],
  ['a tablet with the player in picture-in-picture', TABLET, 400, 225, 1280],
  ['a phone in portrait', PHONE, 360, 780, 360],
  ['a phone in landscape for the player', PHONE, 780, 360, 360],
  ['a phone in landscape with a system bar', PHONE, 780, 336, 360],
  ['a phone with the player in picture-in-picture', PHONE, 400, 225, 360],
  ['a phone that was unfolded at the start and is now folded', OPEN_PHONE, 360, 780, 360],
  ['an unfolded phone', PHONE, 690, 830, 690],
  ['an unfolded phone in landscape for the player', PHONE, 830, 690, 690],
])('pages on %s', (_held, screen, width, height, pageWidth) => {
  expect(widthOnPhones({ width, height }, screen)).toBe(pageWidth);
});
