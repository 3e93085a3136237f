import { createIcon } from 'src/components/images/createIcon';
import { iconArt } from 'src/components/images/iconArt';

/** The icons of the players. They aren't in `icons.ts`, because that file is loaded at every start. */
export const PlayIcon = createIcon(iconArt.play);
export const PauseIcon = createIcon({ solid: 'M7.25 5.25h2v13.5h-2zM14.75 5.25h2v13.5h-2z' });
export const SkipBackIcon = createIcon({ line: 'M12 4.75a8.25 8.25 0 1 1-8.25 8.25M12.75 1.75l-3 3 3 3' });
export const SkipForwardIcon = createIcon({ line: 'M12 4.75a8.25 8.25 0 1 0 8.25 8.25M11.25 1.75l3 3-3 3' });
export const SubtitlesIcon = createIcon(iconArt.subtitles);
export const InfoIcon = createIcon(iconArt.info);
export const JumpToLiveIcon = createIcon({ solid: 'M4.5 6.5v11l8.25-5.5z', line: 'M15.5 6.5l4 5.5-4 5.5' });
export const NextEpisodeIcon = createIcon({ solid: 'M5.75 5.5v13l10-6.5z', line: 'M18.75 5.25v13.5' });
export const EpisodeListIcon = createIcon(iconArt.series);
export const StartOverIcon = createIcon({ solid: 'M18.25 5.5v13l-10-6.5z', line: 'M5.25 5.25v13.5' });
export const ZoomInIcon = createIcon({
  line: 'M14.5 4.25h5.25V9.5M9.5 19.75H4.25V14.5M19.25 4.75l-5.5 5.5M4.75 19.25l5.5-5.5',
});
export const ZoomOutIcon = createIcon({
  line: 'M19.5 9.75h-5.25V4.5M4.5 14.25h5.25v5.25M14.5 9.5l5.25-5.25M9.5 14.5l-5.25 5.25',
});
export const DownIcon = createIcon({ line: 'M4.75 8.75 12 16l7.25-7.25' });
