/** The pictures that ship with the client. `tools/art` draws the files. */
import type { ImageRequireSource } from 'react-native';

export const placeHolderPortrait: ImageRequireSource = require('src/assets/Stripe/placeHolderPortrait.png');
export const placeHolderLandscape: ImageRequireSource = require('src/assets/Stripe/placeHolderLandscape.png');
export const placeHolderCircular: ImageRequireSource = require('src/assets/Stripe/placeHolderCircular.png');
export const placeholderSquare: ImageRequireSource = require('src/assets/Stripe/placeholderSquare.png');
export const placeHolderPerson: ImageRequireSource = require('src/assets/Stripe/placeHolderPerson.png');
export const tavorinLogoWhite: ImageRequireSource = require('src/assets/Stripe/tavorinLogoWhite.png');
export const avatarPlaceholder: ImageRequireSource = require('src/assets/Settings/avatar.png');
export const galleryBlur: ImageRequireSource = require('src/assets/Gallery/gallery_blur.png');
export const chLogoImage: ImageRequireSource = require('src/assets/Gallery/channel_logo.png');
export const markerImage: ImageRequireSource = require('src/assets/Gallery/marker.png');
export const subtractImage: ImageRequireSource = require('src/assets/Gallery/subtract.png');
export const playImage: ImageRequireSource = require('src/assets/Player/button.png');

export const Images: Readonly<Record<string, ImageRequireSource>> = {
  ico_flag: require('src/assets/Settings/ico_globe.png'),
  ico_info: require('src/assets/Settings/ico_info.png'),
  ico_list: require('src/assets/Settings/ico_list.png'),
  ico_log_out: require('src/assets/Settings/ico_logout.png'),
  ico_subtitle: require('src/assets/Settings/ico_subtitles.png'),
  ico_log_in: require('src/assets/Settings/ico_login.png'),
  ico_support: require('src/assets/Settings/ico_support.png'),
};

const openEye: ImageRequireSource = require('src/assets/Login/ico_eye.png');
const closedEye: ImageRequireSource = require('src/assets/Login/ico_eye_closed.png');

/** The eye of a password field: closed while the characters are hidden. */
export const getEye = (isHidden: boolean) => (isHidden ? closedEye : openEye);
