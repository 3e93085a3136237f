import { useMemo } from 'react';
import { useStore } from 'react-redux';
import { handleAppOpen } from 'src/components/deeplinks/handleAppOpen';
import { openExternalUrl } from 'src/components/deeplinks/openExternalUrl';
import type { AppPageConfig, EditorialItem } from 'src/config/types';
import { closePagesOfTab, navigateToScreen } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { selectMainMenuPagesConfig, selectPageConfigById, selectSubPagesConfigs } from 'src/store/config/selectors';
import type { ClientStore } from 'src/store/core/store';
import { useTracking } from 'src/tracking/context/useTracking';
import {
  EXTERNAL_APP_MAPPING,
  SWRVE_EDITORIAL_SELECTED,
  SWRVE_EXTERNAL_APP_OPENED,
} from 'src/tracking/events/eventNames';
import type { Track } from 'src/tracking/events/types';
import { EventName, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { EditorialActionTypeName } from './editorialActions';

const PROGRAM_GUIDE_TITLE = 'MODULE_MAIN_MENU_EPG';

interface Navigation {
  navigate(name: string, params?: object): void;
}

/**
 * Returns the function that follows the link of a configured item: to a web page, a page of the client or another app.
 */
export function useEditorialItemPress({ navigation }: { navigation: Navigation }) {
  const store = useStore() as ClientStore;
  const track = useTracking();
  return useMemo(() => createEditorialItemPress({ store, track, navigation }), [store, track, navigation]);
}

interface Dependencies {
  store: Pick<ClientStore, 'getState'>;
  track: Track;
  navigation: Navigation;
}

function createEditorialItemPress({ store, track, navigation }: Dependencies) {
  function openLink(url: string, name = '') {
    // Only checks the beginning, because another app's address may contain a web address.
    if (/^\s*https:/i.test(url)) navigation.navigate(SCREEN.WEB, { uri: url, name });
    else void openExternalUrl(url);
  }

  function openPage(page: AppPageConfig) {
    const { title, id } = page;
    if (title === PROGRAM_GUIDE_TITLE) TimeTrackingService.startTrackTime(EventName.SHOW_FULL_EPG);
    const state = store.getState();
    const tab = selectMainMenuPagesConfig(state).find(({ config }) => config.id === id);
    const route = selectSubPagesConfigs(state).find((config) => config.id === id);
    if (tab) {
      // The item can be on a page that was opened in this very tab. Without this, nothing would happen.
      closePagesOfTab(tab.name);
      navigateToScreen(SCREEN.ROOT, { screen: tab.name });
    } else if (route) navigation.navigate(route.name, { moduleConfig: page, isRoot: false, name: title, id });
  }

  function openApp(app: string) {
    const { message, code } = EXTERNAL_APP_MAPPING.HOME_SCREEN;
    track(SWRVE_EXTERNAL_APP_OPENED, {
      access_point: message,
      access_point_code: code,
      external_application_id: app,
    });
    void handleAppOpen(app);
  }

  return ({ title, action }: EditorialItem, pageTitle = '', rowTitle = '') => {
    if (!action) return;
    const trackWith = (target: object) =>
      track(SWRVE_EDITORIAL_SELECTED, {
        title,
        action_name: action.actionName,
        action_type: EditorialActionTypeName[action.type ?? ''],
        screen_selected_from: pageTitle,
        section_selected_from: rowTitle,
        ...target,
      });

    switch (action.type) {
      case 'DEEPLINK':
        trackWith({ action_url: action.url || undefined });
        if (action.url) openLink(action.url, action.actionName);
        return;
      case 'PAGE_LINK': {
        const page = selectPageConfigById(action.page_id)(store.getState());
        trackWith({ action_page_name: page?.title || undefined });
        if (page) openPage(page);
        return;
      }
      case 'APP_LINK':
        trackWith({ action_application: action.package || undefined });
        if (action.package) openApp(action.package);
    }
  };
}
