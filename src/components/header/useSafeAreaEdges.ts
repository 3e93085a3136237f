import { useSelector } from 'react-redux';
import { selectIfSideBarNavigation } from 'src/store/config/selectors';

const besideTabs = ['top', 'left', 'right'] as const;
const besideSideBar = ['bottom'] as const;

/** The edges that a screen keeps clear itself; the tab bar or the side bar's own header keeps the others. */
export const useSafeAreaEdges = () => (useSelector(selectIfSideBarNavigation) ? besideSideBar : besideTabs);
