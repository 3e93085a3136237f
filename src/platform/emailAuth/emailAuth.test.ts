import { buildSettings } from 'src/environments/buildSettings';
import { emailAuth } from '.';

const send = jest.spyOn(globalThis, 'fetch');
const signIn = () => emailAuth.signInWithEmailAndPassword('ola@example.no', 'hemmelig');

test('without a key, the password is not sent anywhere', async () => {
  await expect(signIn()).rejects.toThrow('not available');
  expect(send).not.toHaveBeenCalled();
});

describe('with a key', () => {
  beforeEach(() => void jest.replaceProperty(buildSettings, 'EMAIL_SIGN_IN_KEY', 'web-key'));

  test('the result is the user that the service returns', async () => {
    send.mockResolvedValue(Response.json({ localId: 'user-7', email: 'ola@example.no', idToken: 'token' }));
    await expect(signIn()).resolves.toEqual({ userId: 'user-7', email: 'ola@example.no' });
    const [url, options] = send.mock.lastCall!;
    expect(url).toBe('https://identitytoolkit.googleapis.com/v1/accounts:signInWithPassword?key=web-key');
    expect(JSON.parse(String(options?.body))).toEqual({
      email: 'ola@example.no',
      password: 'hemmelig',
      returnSecureToken: true,
    });
  });

  test.each([
    ['an error response', { error: { code: 400, message: 'INVALID_LOGIN_CREDENTIALS' } }],
    ['a missing second factor', { localId: 'user-7', mfaPendingCredential: 'pending' }],
  ])('%s makes the sign-in fail', async (_what, body) => {
    send.mockResolvedValue(Response.json(body));
    await expect(signIn()).rejects.toThrow('refused');
  });
});
