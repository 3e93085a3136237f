import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Profile } from 'src/services/profiles/profileTypes';
import { setActiveProfile } from 'src/store/profiles/actions';
import { startStore } from 'src/store/testing/startStore';
import { useSaveToProfile } from './useSaveToProfile';

test('saving a setting keeps the age limit that was set on another device', async () => {
  const profile: Profile = { id: 'anna', name: 'Anna', parentalLevel: 18, appLanguage: 'no' };
  const saved = { ...profile, parentalLevel: 12, appLanguage: 'fi' };
  const { store, state, dispatch, until } = startStore(
    { User: { user_profiles: '/profiles' } },
    { '/profiles/anna': () => ({}), '/profiles': () => ({ body: { profiles: [saved], initialized: true } }) },
  );
  dispatch(setActiveProfile(profile));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store as never}>{children}</Provider>;
  const { result } = renderHook(useSaveToProfile, { wrapper });

  await act(async () => {
    result.current({ appLanguage: 'fi' });
    await until(({ profiles }) => !!profiles.profiles);
    await new Promise((resolve) => setTimeout(resolve));
  });
  expect(state().profiles.activeProfile).toEqual(saved);
});
