import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';

interface TrackLanguageChoice {
  id: string;
  title: string;
  testID: string;
}

const { AUDIO, SUBTITLE } = APPIUM_KEYS.SETTINGS.AUDIO_AND_SUBTITLES;

export const AUDIO_LANGUAGES: readonly TrackLanguageChoice[] = [
  { id: 'en', title: 'LANGUAGE_EN', testID: AUDIO.ENGLISH },
  { id: 'no', title: 'LANGUAGE_NO', testID: AUDIO.NORWEGIAN },
  { id: 'sv', title: 'LANGUAGE_SV', testID: AUDIO.SWEDISH },
  { id: 'da', title: 'LANGUAGE_DA', testID: AUDIO.DANISH },
  { id: 'fi', title: 'LANGUAGE_FI', testID: AUDIO.FINNISH },
];

export const SUBTITLE_LANGUAGES: readonly TrackLanguageChoice[] = [
  { id: 'off', title: 'SCREEN_SUBTITLE_OFF', testID: SUBTITLE.OFF },
  { id: 'en', title: 'LANGUAGE_EN', testID: SUBTITLE.ENGLISH },
  { id: 'no', title: 'LANGUAGE_NO', testID: SUBTITLE.NORWEGIAN },
  { id: 'sv', title: 'LANGUAGE_SV', testID: SUBTITLE.SWEDISH },
  { id: 'da', title: 'LANGUAGE_DA', testID: SUBTITLE.DANISH },
  { id: 'fi', title: 'LANGUAGE_FI', testID: SUBTITLE.FINNISH },
];

/**
 * Subtitles for the hard of hearing. The operator marks them with codes of its own, such as "na" instead of "no" for
 * Norwegian.
 */
export const SUBTITLE_LANGUAGES_HOH: readonly TrackLanguageChoice[] = [
  { id: 'na', title: 'LANGUAGE_NA', testID: SUBTITLE.NORWEGIAN_HOH },
  { id: 'sa', title: 'LANGUAGE_SA', testID: SUBTITLE.SWEDISH_HOH },
  { id: 'fa', title: 'LANGUAGE_FA', testID: SUBTITLE.FINNISH_HOH },
  { id: 'dz', title: 'LANGUAGE_DZ', testID: SUBTITLE.DANISH_HOH },
];
