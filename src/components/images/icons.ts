import { drawIcon } from './drawIcon';
import { iconArt } from './iconArt';

export const SearchIcon = drawIcon(iconArt.search);
export const SettingsIcon = drawIcon(iconArt.settings);
export const MenuIcon = drawIcon(iconArt.menu);
export const BackIcon = drawIcon(iconArt.back);
export const ExpandIcon = drawIcon(iconArt.expand);
export const ForwardIcon = drawIcon(iconArt.forward);
export const CloseIcon = drawIcon(iconArt.close);
export const CheckIcon = drawIcon(iconArt.check);
export const HeartIcon = drawIcon(iconArt.heart);
export const HeartSolidIcon = drawIcon(iconArt.heartSolid);
export const ReceiverIcon = drawIcon(iconArt.tv);
export const SpeakerIcon = drawIcon(iconArt.speaker);
export const AirPlayIcon = drawIcon(iconArt.airPlay);
export const CastIcon = drawIcon(iconArt.cast);
export const CastConnectedIcon = drawIcon(iconArt.castConnected);
export const PersonIcon = drawIcon(iconArt.person);
export const EmptyAvatarIcon = drawIcon(iconArt.emptyAvatar);

export const moreIcon = drawIcon(iconArt.more);
export const moreIconDots = drawIcon(iconArt.moreDots);
export const moviesIcon = drawIcon(iconArt.movies);
export const seriesIcon = drawIcon(iconArt.series);

export const playIcon = drawIcon(iconArt.play);
export const catchupIcon = drawIcon(iconArt.catchup);
export const tvodIcon = drawIcon(iconArt.payPerView);
