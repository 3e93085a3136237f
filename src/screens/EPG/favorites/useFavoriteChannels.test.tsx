import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import type { Profile } from 'src/services/profiles/profileTypes';
import { setActiveProfile } from 'src/store/profiles/actions';
import { type SentRequest, startStore } from 'src/store/testing/startStore';
import { useFavoriteChannels } from './useFavoriteChannels';

const routes = { Favorites: { all_favorites: '/favorites', manage_favorite_channels: '/favorites/channels' } };

/**
 * Fakes a back end that saves a list for each profile. It responds to a request for a list only when `respond` is
 * called.
 */
function startFavorites(saved: string[], savedOfOther: string[] = []) {
  const lists = new Map([
    ['owner', saved],
    ['other', savedOfOther],
  ]);
  const waiting: (() => void)[] = [];
  const back = startStore(routes, {
    '/favorites': ({ query }: SentRequest) => {
      const body = { channelIds: lists.get(query.profileId!) };
      return new Promise((resolve) => waiting.push(() => resolve({ status: isDown ? 500 : 200, body })));
    },
    '/favorites/channels': ({ query, body }: SentRequest) => {
      lists.set(query.profileId!, (body as { channelIds: string[] }).channelIds);
      return { body: {} };
    },
  });
  let isDown = false;
  const activate = (id: string) => back.dispatch(setActiveProfile({ id } as Profile));
  activate('owner');
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={back.store as never}>{children}</Provider>
  );
  const { result } = renderHook(() => useFavoriteChannels({} as never), { wrapper });
  return {
    shown: () => result.current.favoriteIds,
    saved: (profileId = 'owner') => lists.get(profileId),
    switchProfile: () => activate('other'),
    load: () => act(async () => result.current.loadFavorites()),
    press: (id: string, isFavorite: boolean) => act(async () => result.current.setFavorite(id, isFavorite)),
    respond: (fails = false) =>
      act(async () => {
        isDown = fails;
        waiting.shift()?.();
        await new Promise((settled) => setTimeout(settled, 0));
      }),
  };
}

test('a star that is pressed while the list loads again is kept, and so are the others', async () => {
  const { load, respond, press, shown, saved } = startFavorites(['12', '112']);
  await load();
  await respond();
  await load();
  await press('7', true);
  await press('12', false);
  expect(shown()).toEqual(['112', '7']);
  await respond();
  expect(shown()).toEqual(['112', '7']);
  expect(saved()).toEqual(['112', '7']);
});

test('a star that is pressed before the list is known loads the list first, and never replaces it', async () => {
  const { load, respond, press, shown, saved } = startFavorites(['12']);
  await load();
  await respond(true);
  await press('7', true);
  await respond(true);
  expect([shown(), saved()]).toEqual([[], ['12']]);
  await press('8', true);
  await respond();
  expect([shown(), saved()]).toEqual([
    ['12', '8'],
    ['12', '8'],
  ]);
});

test('a list that fails to load again leaves the stars as they are, and they can still be pressed', async () => {
  const { load, respond, press, shown, saved } = startFavorites(['12']);
  await load();
  await respond();
  await load();
  await respond(true);
  expect(shown()).toEqual(['12']);
  await press('7', true);
  expect(saved()).toEqual(['12', '7']);
});

test('a profile whose list fails to load never gets the list of the previous profile', async () => {
  const { load, respond, press, shown, saved, switchProfile } = startFavorites(['12']);
  await load();
  await respond();
  switchProfile();
  await load();
  await respond(true);
  await press('7', true);
  await respond(true);
  expect(shown()).toEqual([]);
  expect(saved()).toEqual(['12']);
});

test('stars that are still unsaved when the profile changes are saved for the profile that pressed them', async () => {
  const { load, respond, press, saved, switchProfile } = startFavorites(['12'], ['112']);
  await load();
  await press('7', true);
  await press('8', true);
  switchProfile();
  await press('9', true);
  await respond();
  await respond();
  expect([saved(), saved('other')]).toEqual([
    ['12', '7', '8'],
    ['112', '9'],
  ]);
});
