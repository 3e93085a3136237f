import { getPsumError } from './applicationErrors';
import {
  BLACKOUT_ERROR,
  errorTables,
  INVALID_STREAM_ERROR,
  PLAYER_REFRESH_ERROR,
  playerErrorRecordOf,
} from './playerErrors';

test.each([
  ['a code of the player', { error: { errorCode: 2002 } }, 'PN21'],
  ['a refused licence', { error: { errorCode: '6004_403' } }, 'PN34'],
  ['a failed renewal of the session', PLAYER_REFRESH_ERROR, 'PN33'],
  ['an unknown code', { error: { errorCode: 12345 } }, 'PG01'],
  ['a failure without a usable code', { error: { code: 'P213' } }, 'PG01'],
  ['the name of a property that every object has', { error: { errorCode: 'constructor' } }, 'PG01'],
  ['a slow network', 'SLOW_INTERNET_ERROR', 'PN14'],
  ['a programme that another channel has the rights to', BLACKOUT_ERROR, undefined],
])('%s has a text for the user', (_reason, error, code) => {
  const record = playerErrorRecordOf(error);
  expect(record?.errorCode).toBe(code);
  expect(record?.translationKey).toEqual(expect.any(String));
});

test('the client’s own errors have the same texts on both platforms', () => {
  const failures = [
    getPsumError(true, false),
    getPsumError(true, true),
    getPsumError(false, true),
    BLACKOUT_ERROR,
    PLAYER_REFRESH_ERROR,
    INVALID_STREAM_ERROR,
  ];
  for (const { error } of failures) {
    const onIos = errorTables.ios[-Number(error.code)];
    expect(onIos).toBeDefined();
    expect(errorTables.android[error.errorCode ?? '']).toBe(onIos);
  }
});

test('without an error, there is no text', () => {
  expect([undefined, {}, ''].map((error) => playerErrorRecordOf(error))).toEqual([undefined, undefined, undefined]);
});
