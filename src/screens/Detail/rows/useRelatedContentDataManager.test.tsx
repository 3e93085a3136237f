import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { FavoriteTypes } from 'src/services/content/favorites';
import { setActiveProfile } from 'src/store/profiles/actions';
import { startStore } from 'src/store/testing/startStore';
import { useRelatedContentDataManager } from './useRelatedContentDataManager';

test('related titles are requested within the age limit of the profile', async () => {
  const { store, dispatch, requestsTo } = startStore({ Mixed: { related_content: '/related' } } as never, {
    '/related': () => ({ body: { items: [] } }),
  });
  dispatch(setActiveProfile({ id: 'child', name: 'Smulan', parentalLevel: 7, kids: true }));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store as never}>{children}</Provider>;
  const { result } = renderHook(() => useRelatedContentDataManager(), { wrapper });
  await act(() => result.current.getRelatedContent('film', FavoriteTypes.ASSET));
  expect(requestsTo('/related')).toMatchObject([{ query: { parentalLevel: '7', kids: 'true' } }]);
});
