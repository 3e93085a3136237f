import {
  everyDevice,
  kidsColours,
  pageColours,
  pictureAddress,
  sceneAddress,
  settingsForEveryone,
} from '../../demo/configuration/commonRecords';

/** A placeholder. When the client reads a document, it replaces this by the address of its back end. */
const ORIGIN = '<demoOrigin>';

export const cardImage = (name: string) => everyDevice(sceneAddress(ORIGIN, name));

export function pageBackground(name: string) {
  const rendition = (width: number, height: number) =>
    `${pictureAddress(ORIGIN, `scene-${name}`)}?auto=compress&q=80&width=${width}&height=${height}`;
  return {
    bigScreen: rendition(1920, 1080),
    pc: rendition(1280, 720),
    tablet: rendition(960, 540),
    mobile: rendition(360, 202),
  };
}

export const pageStyle = (title: string, changes: object = {}) => ({
  title,
  ...pageColours,
  errorColor: '#BC0000',
  logo: everyDevice(pictureAddress(ORIGIN, 'brand')),
  isDefault: false,
  ...changes,
});

export const standardStyles = {
  standard: pageStyle('Standard', { isDefault: true }),
  kids: pageStyle('Kids', kidsColours),
};

export const settings = settingsForEveryone(ORIGIN);
