import { buildSettings } from 'src/environments/buildSettings';
import { demoUrl } from 'src/environments/demoBackEnd';
import { deviceLocale } from 'src/platform/locale';
import { isIos } from 'src/platform/os';
import { countryOfLanguage, languageCodeToSystemLanguage, parseLocale } from './languageCodes';

export const { language: deviceLanguage, region: deviceRegion } = parseLocale(deviceLocale() || 'en_US');

export const defaultCountry = countryOfLanguage(deviceLanguage);

/**
 * The language of the device, or English if the client has no texts in it. Texts that the chosen language lacks are
 * shown in this language.
 */
export const defaultLanguage = languageCodeToSystemLanguage(deviceLanguage) ?? 'en';

/** The codes that the sign-on accepts as a country. Some are really language codes. */
export const LIST_AVAILABLE_COUNTRIES: readonly string[] = ['nd', 'nn', 'no', 'sv', 'se', 'da', 'dk', 'fi'];

/** The stream format that the client requests from the back end. */
export const streamType: 'HLS' | 'DASH' = isIos() ? 'HLS' : 'DASH';

export const PAGE_TYPES = { MODULAR: 'modular_page', DEAFULT: 'default_page' } as const;

export const TIME_LANG_KEY = {
  PAST: 'CONTENT_MARKER_PAST',
  NOW: 'CONTENT_MARKER_NOW',
  FUTURE: 'CONTENT_MARKER_UPCOMING',
} as const;

export const PAGES = {
  HELP: buildSettings.HELP_URL,
  FORGOT_PASSWORD: demoUrl('/forgot-password'),
  SIGN_UP: demoUrl('/signup'),
} as const;

export const LIVE_URL = demoUrl('/streams/trailer/manifest.m3u8');

export const LANGUAGES = [
  { id: 'en', title: 'LANGUAGE_EN', code: 'en' },
  { id: 'no', title: 'LANGUAGE_NO', code: 'no' },
  { id: 'sv', title: 'LANGUAGE_SV', code: 'sv' },
  { id: 'da', title: 'LANGUAGE_DA', code: 'da' },
  { id: 'fi', title: 'LANGUAGE_FI', code: 'fi' },
] as const;

/** The app languages with the three-letter codes that audio and text tracks use. */
export const LANGUAGES_CAST = [
  { id: 'eng', shortId: 'en', title: 'LANGUAGE_EN' },
  { id: 'nor', shortId: 'no', title: 'LANGUAGE_NO' },
  { id: 'swe', shortId: 'sv', title: 'LANGUAGE_SV' },
  { id: 'dan', shortId: 'da', title: 'LANGUAGE_DA' },
  { id: 'fin', shortId: 'fi', title: 'LANGUAGE_FI' },
] as const;

export const SUBTITLE_TYPE = { NORMAL: 'Normal', HOH: 'HoH', OFF: 'Off' } as const;
