/*
 * Turns short names into addresses of pictures on the demo back end.
 */
import { demoUrl } from 'src/environments/demoBackEnd';

export const pictureUrl = (name: string) => demoUrl(`/demo/pictures/scene-${name}.svg`);

export const sharedBackground = pictureUrl('welcome');
