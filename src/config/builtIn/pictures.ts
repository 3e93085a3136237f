import { buildSettings } from 'src/environments/buildSettings';

export const pictureUrl = (name: string) => `${buildSettings.demoOrigin}/demo/pictures/scene-${name}.svg`;

export const sharedBackground = pictureUrl('welcome');
