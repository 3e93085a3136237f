import { isTablet } from 'src/platform/screen/scaling';
import { SubtitleAudioDropDown } from './SubtitleAudioDropDown';
import { SubtitleAudioOverlay } from './SubtitleAudioOverlay';

/** The player's menu for audio and subtitles. It stays open after a choice. */
export const SelectAudioAndSubtitles = isTablet ? SubtitleAudioDropDown : SubtitleAudioOverlay;
