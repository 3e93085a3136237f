import { createDesignScale } from 'src/platform/screen/designScale';
import { createModuleStyles } from './createModuleStyles';

const stylesOf = (isTablet: boolean, width: number, height: number) =>
  createModuleStyles(isTablet, createDesignScale({ isTablet, windowSize: () => ({ width, height }), pixelRatio: 2 }));

const phone = stylesOf(false, 720, 1280);
const tablet = stylesOf(true, 960, 640);

test('cards scale with the screen and have the aspect ratio of their device', () => {
  expect(phone('LANDSCAPE_M')).toEqual({
    stripe: expect.objectContaining({ width: 432, aspectRatio: 16 / 9, marginRight: 16 }),
    collection: expect.objectContaining({ width: 320, imageWidth: 600, imageHeight: 338 }),
  });
  expect(tablet('LANDSCAPE_M').collection).toEqual(tablet('LANDSCAPE_M').stripe);
  expect(phone('LANDSCAPE_S').stripe?.height).toBe(59);
  expect(phone('BANNER_XXL').stripe).toMatchObject({ height: 960, aspectRatio: 280 / 480, borderRadius: 12 });
  expect(tablet('BANNER_XXL').stripe).toMatchObject({ height: 395, aspectRatio: 872 / 395, borderRadius: 8 });
});

test.each(['GALLERY', '', undefined, 'toString'])('%j gets the landscape card', (name) => {
  expect(phone(name).stripe).toMatchObject({ width: 432, height: 244, imageWidth: 600 });
});

test('picture sizes without a template are not scaled', () => {
  expect(phone('GALLERY_LANDSCAPE')).toEqual({
    stripe: {},
    width: 1080,
    height: 608,
    imageWidth: 2400,
    imageHeight: 1352,
  });
});
