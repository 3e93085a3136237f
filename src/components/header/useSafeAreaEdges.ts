import { useSelector } from 'react-redux';
import { selectIfSideBarNavigation } from 'src/store/config/selectors';

const besideTabs = ['top', 'left', 'right'] as const;
const besideSideBar = ['bottom'] as const;

/**
 * Returns the edges that a screen must keep clear itself. The tab bar, or the header of the side bar, does so for the
 * others.
 */
export const useSafeAreaEdges = () => (useSelector(selectIfSideBarNavigation) ? besideSideBar : besideTabs);
