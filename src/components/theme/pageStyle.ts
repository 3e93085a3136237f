import { NavigationRouteContext } from '@react-navigation/core';
import { useContext, useMemo } from 'react';
import { useSelector } from 'react-redux';
import { CCQCcPageIntent } from 'src/config/libraryAliases';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import type { PageStyling } from 'src/config/types';
import { getCurrentRoute } from 'src/services/navigation/navigation';
import {
  getCCIntentFromScreen,
  getDetailPageIntent,
  getPageTitleFromRoute,
  isSettingsScreen,
} from 'src/services/navigation/pageIntents';
import { type RouteParams, SCREEN } from 'src/services/navigation/screens';
import {
  selectPageConfigById,
  selectPageConfigByIntent,
  selectPageConfigByTitle,
  selectPageStylingByIntent,
} from 'src/store/config/selectors';
import type { StoreState } from 'src/store/state';

interface ShownRoute {
  name: string;
  params?: RouteParams;
}

/** Gives a page without a background picture an empty address, so that the picture of the previous page disappears. */
export const normalizePageStyle = <Style extends PageStyling | undefined>(style: Style): Style =>
  style && { ...style, backgroundImage: style.backgroundImage || '' };

const titleOf = (route: ShownRoute | undefined): string | undefined =>
  route?.params?.moduleConfig?.title || route?.params?.title || route?.name;

const selectStyleOfIntent = (intent: CCQCcPageIntent) => selectPageStylingByIntent(intent.name);

/**
 * Returns the selector for the style of the page that a route shows. Some screens have a fixed style. All others get
 * the style of the configured page with the same id, which tabs and pages have in their params, or with the same title.
 */
function selectStyleOfShownRoute(route: ShownRoute | undefined) {
  const title = titleOf(route);
  if (title === SCREEN.DETAILS) return selectStyleOfIntent(getDetailPageIntent(route?.params?.item));
  if (route?.name === SCREEN.CHANNEL_DETAILS) return selectStyleOfIntent(CCQCcPageIntent.CHANNEL_DETAILS);
  if (isSettingsScreen(route?.name)) return selectStyleOfIntent(CCQCcPageIntent.SETTINGS);

  const selectPageOfRoute = selectPageConfigById(route?.params?.moduleConfig?.id ?? route?.params?.id);
  const selectPageWithTitle = selectPageConfigByTitle(getPageTitleFromRoute(title));
  const isCollection = route?.name === SCREEN.COLLECTION || route?.name === SCREEN.NOW_NEXT_COLLECTION;
  const selectOtherStyle = isCollection
    ? selectStyleOfIntent(CCQCcPageIntent.AUTO_COLLECTION)
    : () => DEFAULT_PAGE_STYLING;
  return (state: StoreState): PageStyling => {
    const ownStyle = (selectPageOfRoute(state) ?? selectPageWithTitle(state))?.pageStyle;
    return ownStyle && ownStyle !== DEFAULT_PAGE_STYLING ? ownStyle : selectOtherStyle(state);
  };
}

/** Returns the style of the page on top, even if the calling component belongs to another page. */
export function usePageStyleFromTitle(): PageStyling {
  const route = getCurrentRoute();
  const style = useSelector(useMemo(() => selectStyleOfShownRoute(route), [route]));
  const isDetails = titleOf(route) === SCREEN.DETAILS;
  return useMemo(() => (isDetails ? style : normalizePageStyle(style)), [style, isDetails]);
}

/**
 * Returns the style of the screen that the calling component belongs to. Outside a navigator it returns the configured
 * layout, which lacks most colours of a page style.
 */
export function usePageStyleOfOwnScreen(): PageStyling {
  const route = useContext(NavigationRouteContext) as ShownRoute | undefined;
  const selectStyle = useMemo(() => {
    if (!route) return (state: StoreState) => state.config.layout as unknown as PageStyling;
    return selectStyleOfIntent(
      route.name === SCREEN.DETAILS ? getDetailPageIntent(route.params?.item) : getCCIntentFromScreen(route.name),
    );
  }, [route]);
  return useSelector(selectStyle);
}

/** Returns the style of the configured page with this intent, whichever page the calling component belongs to. */
export function usePageStyleOfIntent(intent: CCQCcPageIntent): PageStyling {
  const selectPage = useMemo(() => selectPageConfigByIntent(intent.name), [intent]);
  return useSelector(
    (state: StoreState) =>
      selectPage(state)?.pageStyle || (state.config.layout as unknown as PageStyling) || DEFAULT_PAGE_STYLING,
  );
}

/**
 * Second names for two of the hooks above. These names must stay available, but prefer those that begin with "use",
 * because the linter only recognises them as hooks.
 */
export { usePageStyleOfIntent as getPageStyle, usePageStyleOfOwnScreen as getPageStyleWithoutRoute };
