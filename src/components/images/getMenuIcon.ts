import { drawIcon, type Icon } from './drawIcon';
import { iconArt } from './iconArt';
import { moviesIcon, seriesIcon } from './icons';

const menuIcons: ReadonlyMap<string, Icon> = new Map([
  ['ico_home', drawIcon(iconArt.home)],
  ['ico_tv', drawIcon(iconArt.tv)],
  ['ico_tv_solid', drawIcon(iconArt.tvSolid)],
  ['ico_on_demand', drawIcon(iconArt.onDemand)],
  ['ico_movies', moviesIcon],
  ['ico_kids', drawIcon(iconArt.kids)],
  ['ico_series', seriesIcon],
  ['ico_bookmark_solid', drawIcon(iconArt.bookmarkSolid)],
  ['ico_star', drawIcon(iconArt.star)],
  ['ico_pay_per_view', drawIcon(iconArt.payPerView)],
]);

/** Returns the icon of a page in the main menu. The configuration contains the name of the icon. */
export const getMenuIcon = (name: string): Icon | undefined => menuIcons.get(name);
