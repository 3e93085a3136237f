import { useDispatch, useStore } from 'react-redux';
import type { TileItem } from 'src/components/tiles/Tile';
import { isEditorial } from 'src/config/pageIntents';
import type { EditorialItem } from 'src/config/types';
import { openUrl } from 'src/platform/linking';
import { isNowNextData, isPersonMetadata, isTvChannel } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { navigateToScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { selectMainMenuPagesConfig, selectPageConfigById } from 'src/store/config/selectors';
import { warn } from 'src/store/core/logger';
import { showPlayer } from 'src/store/player/actions';
import type { StoreState } from 'src/store/state';
import type { ScreenNavigation } from '../screenProps';

interface Place {
  pageTitle?: string;
  rowTitle?: string;
}

/** What a press on a tile leads to: live TV plays, configured items follow their link, the rest has a detail page. */
export function useItemPress(navigation: ScreenNavigation, { pageTitle, rowTitle }: Place) {
  const dispatch = useDispatch();
  const store = useStore<StoreState>();

  return (item: TileItem) => {
    if (isEditorial(item)) return followLink(item as EditorialItem, navigation, store.getState());
    const content = item as ContentMetadata;
    if (isPersonMetadata(content)) return;
    const swrveData = { playedFrom: pageTitle, stripeName: rowTitle };
    if (isNowNextData(content)) {
      dispatch(showPlayer({ videoItem: content.now, nowNextItem: content, swrveData }));
    } else if (isTvChannel(content)) {
      dispatch(showPlayer({ videoItem: content, swrveData }));
    } else {
      navigation.navigate(SCREEN.DETAILS, { item, prevScreen: pageTitle, stripeTitle: rowTitle });
    }
  };
}

function followLink({ action }: EditorialItem, navigation: ScreenNavigation, state: StoreState) {
  if (action?.type === 'DEEPLINK' && action.url) {
    if (action.url.includes('https://')) {
      navigation.navigate(SCREEN.WEB, { uri: action.url, name: action.actionName ?? '' });
    } else {
      openUrl(action.url).catch((error) => warn('useItemPress', error));
    }
  }
  if (action?.type === 'PAGE_LINK') {
    const page = selectPageConfigById(action.page_id)(state);
    if (!page) return;
    const { title, id } = page;
    const isTab = selectMainMenuPagesConfig(state).some(({ config }) => config.title === title);
    if (isTab) navigateToScreen(SCREEN.ROOT, { screen: title });
    else navigation.navigate(title || id, { moduleConfig: page, isRoot: false, name: title, id });
  }
}
