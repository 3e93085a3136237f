import { createIcon, type Icon } from './createIcon';
import { iconArt } from './iconArt';
import { moviesIcon, seriesIcon } from './icons';

const menuIcons: ReadonlyMap<string, Icon> = new Map([
  ['ico_home', createIcon(iconArt.home)],
  ['ico_tv', createIcon(iconArt.tv)],
  ['ico_tv_solid', createIcon(iconArt.tvSolid)],
  ['ico_on_demand', createIcon(iconArt.onDemand)],
  ['ico_movies', moviesIcon],
  ['ico_kids', createIcon(iconArt.kids)],
  ['ico_series', seriesIcon],
  ['ico_bookmark_solid', createIcon(iconArt.bookmarkSolid)],
  ['ico_star', createIcon(iconArt.star)],
  ['ico_pay_per_view', createIcon(iconArt.payPerView)],
]);

/** Returns the icon of a page in the main menu. The configuration contains the name of the icon. */
export const getMenuIcon = (name: string): Icon | undefined => menuIcons.get(name);
