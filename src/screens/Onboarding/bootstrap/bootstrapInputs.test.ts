import { readSession } from 'src/services/data-manager/session';
import { startStore } from 'src/store/testing/startStore';
import { loginSsoSuccess } from 'src/store/user/actions';
import { readBootstrapInputs } from './bootstrapInputs';

const expiryMs = Date.UTC(2026, 4, 17, 12);

test.each([
  ['a number', expiryMs, true],
  ['a number as text', String(expiryMs), true],
  ['a date', '2026-05-17T12:00:00.000Z', true],
  ['a date with a time zone', '2026-05-17T14:00:00+0200', true],
  ['an unreadable text, so the back end decides', 'soon', false],
  ['missing', undefined, false],
])('a start sees that the session has expired if its expiry is %s', (_, expirationTime, isSeen) => {
  const { dispatch, state } = startStore({}, {});
  dispatch(loginSsoSuccess(readSession({ accessToken: 'a', refreshToken: 'r', expirationTime })!));
  expect(readBootstrapInputs(state(), expiryMs - 1).isSessionExpired).toBe(false);
  expect(readBootstrapInputs(state(), expiryMs + 1).isSessionExpired).toBe(isSeen);
});
