import { NavigationProvider } from '@react-navigation/core';
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { navigationRef } from 'src/services/navigation/navigation';
import { getPageStyleWithoutRoute, usePageStyleFromTitle } from './pageStyle';

const aPage = (title: string, intent: string) => ({
  id: title,
  title,
  intent,
  modules: [],
  pageStyle: { title: `style of ${title}` },
});
const config = {
  layout: { background: '#123456', defaultPageStyle: { title: 'default style' } },
  content: {
    configs: [
      aPage('MODULE_MAIN_MENU_HOME', 'HOME'),
      aPage('Films', 'BASIC'),
      aPage('Rows', 'AUTO_COLLECTION'),
      aPage('About', 'SETTINGS'),
      aPage('Film', 'VOD_MOVIE_DETAILS'),
      { id: 'LIVE_TV', title: 'TV', modules: [] },
    ],
  },
};
const store = legacy_createStore(() => ({ config }));
const aFilm = { type: 'movie', item_type: 'VOD' };

afterEach(() => jest.restoreAllMocks());

test.each([
  ['a tab', { name: 'MODULAR_ROOT' }, 'style of MODULE_MAIN_MENU_HOME'],
  [
    'a tab with another title than its page',
    { name: 'Cinema', params: { title: 'Cinema', id: 'Films' } },
    'style of Films',
  ],
  ['a page opened from a module', { name: 'PAGE', params: { moduleConfig: { title: 'Films' } } }, 'style of Films'],
  ['a collection with a page of its own', { name: 'COLLECTION', params: { title: 'Films' } }, 'style of Films'],
  ['any other collection', { name: 'COLLECTION', params: { title: 'New' } }, 'style of Rows'],
  ['a settings screen', { name: 'LANGUAGE' }, 'style of About'],
  ['a film', { name: 'DETAILS', params: { item: aFilm } }, 'style of Film'],
  ['a channel without a page', { name: 'CHANNEL_DETAILS' }, 'default style'],
  ['a page without a configured style', { name: 'TV' }, DEFAULT_PAGE_STYLING.title],
  ['no screen yet', undefined, DEFAULT_PAGE_STYLING.title],
])('%s gets its page style', (_, route, title) => {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(!!route);
  jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue(route as never);
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(usePageStyleFromTitle, { wrapper });
  expect(result.current.title).toBe(title);
  expect(result.current.backgroundImage).toBe(route?.name === 'DETAILS' ? undefined : '');
});

test('a component gets the style of its own screen, or the layout if it belongs to no screen', () => {
  const inScreen = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <NavigationProvider route={{ key: 'a', name: 'ABOUT' } as never} navigation={{} as never}>
        {children}
      </NavigationProvider>
    </Provider>
  );
  const outside = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  expect(renderHook(getPageStyleWithoutRoute, { wrapper: inScreen }).result.current.title).toBe('style of About');
  expect(renderHook(getPageStyleWithoutRoute, { wrapper: outside }).result.current).toBe(config.layout);
});
