import { createIcon } from './createIcon';
import { iconArt } from './iconArt';

export const SearchIcon = createIcon(iconArt.search);
export const SettingsIcon = createIcon(iconArt.settings);
export const MenuIcon = createIcon(iconArt.menu);
export const BackIcon = createIcon(iconArt.back);
export const ExpandIcon = createIcon(iconArt.expand);
export const ForwardIcon = createIcon(iconArt.forward);
export const CloseIcon = createIcon(iconArt.close);
export const CheckIcon = createIcon(iconArt.check);
export const HeartIcon = createIcon(iconArt.heart);
export const HeartSolidIcon = createIcon(iconArt.heartSolid);
export const ReceiverIcon = createIcon(iconArt.tv);
export const SpeakerIcon = createIcon(iconArt.speaker);
export const AirPlayIcon = createIcon(iconArt.airPlay);
export const CastIcon = createIcon(iconArt.cast);
export const CastConnectedIcon = createIcon(iconArt.castConnected);
export const PersonIcon = createIcon(iconArt.person);
export const EmptyAvatarIcon = createIcon(iconArt.emptyAvatar);

export const moreIcon = createIcon(iconArt.more);
export const moreIconDots = createIcon(iconArt.moreDots);
export const moviesIcon = createIcon(iconArt.movies);
export const seriesIcon = createIcon(iconArt.series);

export const playIcon = createIcon(iconArt.play);
export const catchupIcon = createIcon(iconArt.catchup);
export const tvodIcon = createIcon(iconArt.payPerView);
