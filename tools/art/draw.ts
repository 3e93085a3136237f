/** Generates the PNG pictures in src/assets. Run with `npx tsx tools/art/draw.ts`. */
import { mkdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { rasterize } from './browser';
import { appIcon, appIconForeground, cornerShade, glow, icon, logo, person, placeholder, playButton } from './pictures';

const ICON_SIZE = 96;

const files: Record<string, string> = {
  'App/icon': appIcon(1024),
  'App/iconForeground': appIconForeground(1024),
  'App/favicon': appIcon(64),
  'Stripe/placeHolderPortrait': placeholder(320, 480),
  'Stripe/placeHolderLandscape': placeholder(640, 360),
  'Stripe/placeHolderCircular': placeholder(256, 256, 128),
  'Stripe/placeholderSquare': placeholder(256, 256),
  'Stripe/placeHolderPerson': person(400),
  'Stripe/tavorinLogoWhite': logo('#fff'),
  'Gallery/gallery_blur': glow(200, 300),
  'Gallery/channel_logo': icon('tv', ICON_SIZE),
  'Gallery/marker': icon('marker', ICON_SIZE),
  'Gallery/subtract': cornerShade(120),
  'Player/button': playButton(192),
  'Login/ico_eye': icon('eye', ICON_SIZE),
  'Login/ico_eye_closed': icon('eyeClosed', ICON_SIZE),
  'Settings/avatar': person(264),
  'Settings/ico_globe': icon('globe', ICON_SIZE),
  'Settings/ico_info': icon('info', ICON_SIZE),
  'Settings/ico_list': icon('list', ICON_SIZE),
  'Settings/ico_logout': icon('logOut', ICON_SIZE),
  'Settings/ico_subtitles': icon('subtitles', ICON_SIZE),
  'Settings/ico_login': icon('logIn', ICON_SIZE),
  'Settings/ico_support': icon('support', ICON_SIZE),
};

const pictures = Object.entries(files).map(([name, svg]) => ({
  svg,
  path: join(__dirname, '../../src/assets', `${name}.png`),
}));
for (const { path } of pictures) mkdirSync(dirname(path), { recursive: true });
void rasterize(pictures);
