import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { ActionBannerContext, type ActionBannerOptions } from 'src/components/banner/useActionBanner';
import { LANGUAGES } from 'src/services/locale/localeConstants';
import type { Profile } from 'src/services/profiles/profileTypes';
import type { SettingsPageParams } from 'src/services/settings/settingsMenuItem';
import { setActiveProfile } from 'src/store/profiles/actions';
import { startStore } from 'src/store/testing/startStore';
import { setAppLanguage } from 'src/store/user/actions';
import { LanguagePage } from './LanguagePage';
import { isBeingSaved, useSaveToProfile } from './useSaveToProfile';

jest.mock('src/components/header/useHeaderConfig', () => ({ useHeaderConfig: () => ({}) }));

const profile: Profile = { id: 'anna', name: 'Anna', parentalLevel: 18, appLanguage: 'no' };
const routes = { User: { user_profiles: '/profiles' } };
let notice: string | undefined;
const banner = {
  showBanner: ({ message }: ActionBannerOptions) => {
    notice = message;
  },
  hideBanner: () => {
    notice = undefined;
  },
};
const wrapperOf =
  (store: unknown) =>
  ({ children }: { children: ReactNode }) => (
    <Provider store={store as never}>
      <ActionBannerContext value={banner}>{children}</ActionBannerContext>
    </Provider>
  );

test('saving a setting keeps the age limit that was set on another device', async () => {
  const saved = { ...profile, parentalLevel: 12, appLanguage: 'fi' };
  const { store, state, dispatch } = startStore(routes, {
    '/profiles/anna': () => ({}),
    '/profiles': () => ({ body: { profiles: [saved], initialized: true } }),
  });
  dispatch(setActiveProfile(profile));
  const { result } = renderHook(useSaveToProfile, { wrapper: wrapperOf(store) });
  expect(await act(() => result.current({ appLanguage: 'fi' }))).toBe(true);
  expect(state().profiles.activeProfile).toEqual(saved);
});

const NOT_SAVED = 'APP_ERROR_AF03_BODY';
test.each([
  ['the only choice can’t be saved', [500], 'no', NOT_SAVED],
  ['neither of two quick choices can be saved', [500, 500], 'no', NOT_SAVED],
  ['the second of two quick choices can’t be saved', [200, 500], 'fi', NOT_SAVED],
  ['the first of two quick choices can’t be saved', [500, 200], 'sv', undefined],
])(
  'if %s, the page shows the saved language, and the user can try again',
  async (_what, statuses, language, message) => {
    const saved = { ...profile };
    const remainingStatuses = [...statuses];
    const { store, state, dispatch } = startStore(routes, {
      '/profiles/anna': ({ body }) => {
        const status = remainingStatuses.shift() ?? 200;
        if (status === 200) Object.assign(saved, body);
        return { status };
      },
      '/profiles': () => ({ body: { profiles: [saved], initialized: true } }),
    });
    dispatch(setActiveProfile(profile), setAppLanguage('no'));
    const params = { name: 'LANGUAGE', data: { items: LANGUAGES } } as unknown as SettingsPageParams;
    render(<LanguagePage navigation={{} as never} route={{ params }} />, { wrapper: wrapperOf(store) });
    const choose = async (...choices: string[]) => {
      for (const choice of choices) fireEvent.press(screen.getByTestId(`settings_page_${choice}_app_language`));
      await waitFor(() => expect(isBeingSaved('appLanguage')).toBe(false));
    };
    await choose(...['finnish', 'swedish'].slice(0, statuses.length));
    expect([state().user.language, notice]).toEqual([language, message]);
    await choose('danish');
    expect([state().user.language, saved.appLanguage, notice]).toEqual(['da', 'da', undefined]);
  },
);
