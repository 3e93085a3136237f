import { startUpRoute, startUpStep } from './startUpRouting';

test.each([
  ['before the network is known', { isConnected: null }, 'wait'],
  ['offline', { isConnected: false }, 'waitForNetwork'],
  ['offline during a logout', { isConnected: false, isLogoutPending: true }, 'waitForNetwork'],
  ['during a logout', { isLogoutPending: true, hasSession: true }, 'wait'],
  ['with a session', { hasSession: true }, 'startSignedIn'],
  ['without a session', {}, 'startAsGuest'],
])('%s', (_when, surroundings, step) => {
  expect(startUpStep({ isConnected: true, isLogoutPending: false, hasSession: false, ...surroundings })).toBe(step);
});

const logoutLink = { launchLink: 'tavorin://action/logout' };

test.each([
  ['a session goes to the bootstrap', { hasSession: true }, 'handOver'],
  ['a guest watches the logo', {}, 'playLogo'],
  ['a provider’s session is asked about', { hasSession: true, isProviderSession: true }, 'askProvider'],
  ['a provider’s last session does not hold up a guest', { isProviderSession: true }, 'playLogo'],
  ['a logout link ends the session', { hasSession: true, ...logoutLink }, 'logOut'],
  ['a logout link is followed without a session, too', logoutLink, 'logOut'],
  [
    'a followed logout link leaves later sessions alone',
    { hasSession: true, ...logoutLink, lastLaunchLink: logoutLink.launchLink },
    'handOver',
  ],
  ['another link is the bootstrap’s affair', { hasSession: true, launchLink: 'tavorin://detail/x' }, 'handOver'],
])('%s', (_rule, starter, route) => {
  const nobody = { hasSession: false, launchLink: null, lastLaunchLink: null, isProviderSession: false };
  expect(startUpRoute({ ...nobody, ...starter })).toBe(route);
});
