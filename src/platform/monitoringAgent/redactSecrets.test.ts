import { redactPath, redactSecrets } from './redactSecrets';

const TOKEN = 'eyJhbGciOiJIUzI1NiIsInR5cCI6IkpXVCJ9.eyJpZCI6MX0.c2lnbmF0dXJl-9_x';

test.each([
  [
    'Failed to load https://sso.example/done?code=8f14e45f&state=x (timeout)',
    'Failed to load https://sso.example/done (timeout)',
  ],
  ['Nobody opens tavorin://login#access_token=abc', 'Nobody opens tavorin://login'],
  [
    'Refused: {"accessToken":"abc","pin1":"4711","errorCode":1100}',
    'Refused: {"accessToken":"<hidden>","pin1":"<hidden>","errorCode":1100}',
  ],
  ['authCode: 12345678, code=a1b2c3d4e5', 'authCode: <hidden>, code=<hidden>'],
  ['Authorization: Bearer abc.def is invalid', 'Authorization: Bearer <hidden> is invalid'],
  [`Unexpected "${TOKEN}"`, 'Unexpected "<hidden>"'],
  ['No user solveig.berg+tv@mail.example.no, nor ola%40example.no', 'No user <hidden>, nor <hidden>'],
])('%s becomes %s', (message, redacted) => {
  expect(redactSecrets({ message, count: 1 })).toEqual({ message: redacted, count: 1 });
});

test.each([
  'TypeError: undefined is not an object (evaluating "item.title")',
  'Error Domain=AVFoundationErrorDomain Code=-11800, errorCode: 2002',
  'at draw (https://tv.example/_expo/static/js/web/index-fc503c3da86c05cd228d15e60f6fc770.js:1:2345)',
  'draw@https://tv.example/index.js:1:2345',
  'at anonymous (address at index.android.bundle:1:1034567)',
  '[0c9f3b52-6d2e-4d7a-9f0b-8a4f1f3f9b11] Pinocchio: Part 2',
  'AA05 (401- 1100)',
])('%s stays as it is', (message) => {
  expect(redactSecrets({ message })).toEqual({ message });
});

test.each([
  ['https://back.end/v1/user/profiles/7/active?language=no', '/v1/user/profiles/*/active'],
  ['https://back.end:8443/v1/medialist/NewFilms', '/v1/medialist/*'],
  ['https://back.end/v1/stream/0c9f3b52-6d2e-4d7a-9f0b-8a4f1f3f9b11#x', '/v1/stream/*'],
  ['https://back.end/v1/user/ola@example.no/verify-pin', '/v1/user/*/verify-pin'],
  ['https://back.end/v1/user/ola%40example.no', '/v1/user/*'],
  [`https://back.end/v1/session/${TOKEN}/stop`, '/v1/session/*/stop'],
  ['https://back.end', ''],
])('the path of %s is reported as %s', (url, path) => {
  expect(redactPath(url)).toBe(path);
});
