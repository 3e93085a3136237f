import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { startStore } from 'src/store/testing/startStore';
import { useProfileDataManager } from './useProfileDataManager';

test('a screen is rendered again when loading has ended, and its operations stay the same functions', async () => {
  const { store } = startStore(
    { User: { user_profiles: '/profiles' } },
    { '/profiles': () => ({ body: { profiles: [], initialized: false } }) },
  );
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store as never}>{children}</Provider>;
  const { result } = renderHook(useProfileDataManager, { wrapper });
  const { getProfiles, isLoading } = result.current;
  expect(isLoading).toBe(true);
  await act(() => getProfiles());
  expect(result.current).toMatchObject({ isLoading: false, getProfiles });
});
