import { useSelector } from 'react-redux';
import { selectIfSideBarNavigation } from 'src/store/config/selectors';

const besideTabs = ['top', 'left', 'right'] as const;
const besideSideBar = ['bottom'] as const;

/**
 * Returns the edges at which a screen must itself keep its content clear of notches and system bars. In the layout with
 * a tab bar, these are all edges except the bottom, which the tab bar keeps clear. In the layout with a side bar, it is
 * only the bottom edge, because the header keeps the others clear.
 */
export const useSafeAreaEdges = () => (useSelector(selectIfSideBarNavigation) ? besideSideBar : besideTabs);
