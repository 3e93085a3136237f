import { useSelector } from 'react-redux';
import { selectIfSideBarNavigation } from 'src/store/config/selectors';

const besideTabs = ['top', 'left', 'right'] as const;
const besideSideBar = ['bottom'] as const;

/**
 * Returns the edges at which a screen must itself keep clear of notches and system bars. With tabs, the tab bar does so
 * at the bottom. With a side bar, the header does so at the other three edges.
 */
export const useSafeAreaEdges = () => (useSelector(selectIfSideBarNavigation) ? besideSideBar : besideTabs);
