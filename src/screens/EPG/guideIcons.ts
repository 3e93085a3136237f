import { drawIcon } from 'src/components/images/drawIcon';
import { iconArt } from 'src/components/images/iconArt';

export const NotFavoriteIcon = drawIcon(iconArt.star);
export const FavoriteIcon = drawIcon({ solid: iconArt.star.line });
export const DownIcon = drawIcon({ line: 'M6.5 9.5 12 15l5.5-5.5' });
export const NowMarkerIcon = drawIcon({ solid: 'M7 5h10v7.5l-5 5.5-5-5.5z' });
export const PrimeTimeMarkerIcon = drawIcon({ solid: iconArt.star.line });
export const PlayIcon = drawIcon(iconArt.play);
