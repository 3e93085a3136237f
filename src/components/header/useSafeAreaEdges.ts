import { useSelector } from 'react-redux';
import { selectIfSideBarNavigation } from 'src/store/config/selectors';

const besideTabs = ['top', 'left', 'right'] as const;
const besideSideBar = ['bottom'] as const;

/**
 * Returns the edges at which a screen must itself keep its content clear of notches and system bars. If there is a tab
 * bar, it takes care of the bottom edge. If there is a side bar instead, the header takes care of the other three
 * edges.
 */
export const useSafeAreaEdges = () => (useSelector(selectIfSideBarNavigation) ? besideSideBar : besideTabs);
