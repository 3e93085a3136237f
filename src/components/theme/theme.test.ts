import { backgroundTransparent, hexColorToRGBA, lightGrey } from 'src/config/colors';
import { createDesignScale } from 'src/platform/screen/designScale';

test('colours are written with their opacity', () => {
  expect(hexColorToRGBA('#FD6100', 0.5)).toBe('rgba(253, 97, 0, 0.5)');
  expect(hexColorToRGBA('#eeeeee', 0.05)).toBe('rgba(238, 238, 238, 0.05)');
  expect(hexColorToRGBA()).toBe('transparent');
  expect(backgroundTransparent()).toBe('rgba(6, 14, 29,0)');
  expect(lightGrey()).toBe('rgba(238,238,238,1)');
});

const scaleFor = (isTablet: boolean, width: number, height: number, isBrowser = false) =>
  createDesignScale({ isTablet, isBrowser, windowSize: () => ({ width, height }), pixelRatio: 2 });

test('on a phone with the design’s dimensions all sizes stay unchanged, in both orientations', () => {
  for (const phone of [scaleFor(false, 360, 640), scaleFor(false, 640, 360)]) {
    expect([phone.screenWidth, phone.screenHeight]).toEqual([360, 640]);
    expect(phone.widthPercentageToDP(16, 999)).toBe(16);
    expect(phone.heightPercentageToDP(40)).toBe(40);
  }
});

test('a tablet scales the sizes for tablets and rounds them to whole pixels', () => {
  for (const tablet of [scaleFor(true, 1280, 800), scaleFor(true, 800, 1280)]) {
    expect(tablet.widthPercentageToDP(16, 32)).toBe(42.5);
    expect(tablet.widthPercentageToDP(16)).toBe(21.5);
    expect(tablet.heightPercentageToDP(40)).toBe(50);
  }
});

test('in a browser, an upright window with the tablet’s layout is only as wide as it looks', () => {
  const browser = scaleFor(true, 820, 1180, true);
  expect([browser.screenWidth, browser.screenHeight]).toEqual([820, 820]);
});

test('a tablet size of 0 is used as it is, but ignored in an aspect ratio', () => {
  const tablet = scaleFor(true, 1280, 800);
  expect(tablet.widthPercentageToDP(16, 0)).toBe(0);
  expect(tablet.dimensionsToAspectRatio(16, 9, 0, 10)).toBe(16 / 9);
  expect(tablet.dimensionsToAspectRatio(16, 9, 3, 2)).toBe(1.5);
});
