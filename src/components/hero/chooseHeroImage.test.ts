import { EXTRA_IMAGE_SIZE_NAMES } from 'src/environments/builtInPages';
import { chooseHeroImage } from './chooseHeroImage';

const sizedImage = 'https://pictures/film?w={width}&h={height}';
const { GALLERY_LANDSCAPE } = EXTRA_IMAGE_SIZE_NAMES;

test.each([
  [{ sizedImage, cover_2_3: 'p' }, GALLERY_LANDSCAPE, 'https://pictures/film?w=2400&h=1352', 'cover'],
  [{ sizedImage, cover_16_9: 'wide' }, 'LANDSCAPE_M', 'wide', 'cover'],
  [{ sizedImage, cover_2_3: 'poster' }, 'LANDSCAPE_M', undefined, 'cover'],
  [{ cover_2_3: 'poster' }, GALLERY_LANDSCAPE, 'poster', 'contain'],
  [undefined, GALLERY_LANDSCAPE, undefined, 'contain'],
])('with the images %j and the size %s, the page shows %s', (images, size, source, resizeMode) => {
  expect(chooseHeroImage(images, size)).toEqual({ source, resizeMode });
});
