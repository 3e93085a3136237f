import { createIcon } from 'src/components/images/createIcon';
import { iconArt } from 'src/components/images/iconArt';

export const NotFavoriteIcon = createIcon(iconArt.star);
export const FavoriteIcon = createIcon({ solid: iconArt.star.line });
export const DownIcon = createIcon({ line: 'M6.5 9.5 12 15l5.5-5.5' });
export const NowMarkerIcon = createIcon({ solid: 'M7 5h10v7.5l-5 5.5-5-5.5z' });
export const PrimeTimeMarkerIcon = createIcon({ solid: iconArt.star.line });
export const PlayIcon = createIcon(iconArt.play);
