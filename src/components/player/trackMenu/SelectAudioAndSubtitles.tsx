import { isTablet } from 'src/platform/screen/scaling';
import { SubtitleAudioDropDown } from './SubtitleAudioDropDown';
import { SubtitleAudioOverlay } from './SubtitleAudioOverlay';

/** The player's menu of sounds and subtitles. A choice leaves it open. */
export const SelectAudioAndSubtitles = isTablet ? SubtitleAudioDropDown : SubtitleAudioOverlay;
