import { startUpRoute, startUpStep } from './startUpRouting';

test.each([
  ['the start waits until the state of the network is known', { isConnected: null }, 'wait'],
  ['offline, the start waits for the network', { isConnected: false }, 'waitForNetwork'],
  [
    'offline, it also waits for the network during a logout',
    { isConnected: false, isLogoutPending: true },
    'waitForNetwork',
  ],
  ['the start waits for the end of a logout', { isLogoutPending: true, hasSession: true }, 'wait'],
  ['with a session the user is signed in', { hasSession: true }, 'startSignedIn'],
  ['without a session the user is a guest', {}, 'startAsGuest'],
])('%s', (_when, conditions, step) => {
  expect(startUpStep({ isConnected: true, isLogoutPending: false, hasSession: false, ...conditions })).toBe(step);
});

const logoutLink = { launchLink: 'tavorin://action/logout' };

test.each([
  ['a session continues with the bootstrap', { hasSession: true }, 'handOver'],
  ['a guest sees the logo video', {}, 'playLogo'],
  [
    'a session from a TV provider is checked with the provider',
    { hasSession: true, isProviderSession: true },
    'checkProvider',
  ],
  ['an earlier session from a TV provider does not delay a guest', { isProviderSession: true }, 'playLogo'],
  ['a logout link ends the session', { hasSession: true, ...logoutLink }, 'logOut'],
  ['a logout link also works without a session', logoutLink, 'logOut'],
  [
    'a logout link does not end later sessions',
    { hasSession: true, ...logoutLink, lastLaunchLink: logoutLink.launchLink },
    'handOver',
  ],
  ['the bootstrap handles all other links', { hasSession: true, launchLink: 'tavorin://detail/x' }, 'handOver'],
])('%s', (_rule, starter, route) => {
  const nobody = { hasSession: false, launchLink: null, lastLaunchLink: null, isProviderSession: false };
  expect(startUpRoute({ ...nobody, ...starter })).toBe(route);
});
