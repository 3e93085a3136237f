import { APPLICATION_ERRORS, getPsumError } from './applicationErrors';
import { ErrorCodeType, type FailedRequest, formattingErrorCodeByType } from './formattingErrorCode';

test('every application error is listed under its own code', () => {
  for (const [code, { message, messageErrorCode }] of Object.entries(APPLICATION_ERRORS)) {
    expect([message, messageErrorCode]).toEqual([code, code]);
  }
  expect(APPLICATION_ERRORS.AP01).toEqual({
    message: 'AP01',
    messageExtra1: 'APP_ERROR_AP01_TITLE',
    messageExtra2: 'APP_ERROR_AP01_BODY_VOD',
    messageExtra3: 'APP_ERROR_AP01_BODY_TV',
    messageErrorCode: 'AP01',
  });
});

test('a missing stream has a different error number for on demand, start-over and live', () => {
  const numberOf = (isLive: boolean, isStartOver: boolean) => getPsumError(isLive, isStartOver).error;
  expect(numberOf(false, true)).toEqual({ code: -998, errorCode: 998 });
  expect(numberOf(true, true).errorCode).toBe(997);
  expect(numberOf(true, false).errorCode).toBe(996);
});

const response = (status: number, errorCode?: number): FailedRequest => ({ response: { status, data: { errorCode } } });

test.each<[ErrorCodeType, FailedRequest | undefined, string]>([
  [ErrorCodeType.APPLICATION, undefined, 'A014'],
  [ErrorCodeType.APPLICATION, response(401, 1107), 'A014 - 1107'],
  [ErrorCodeType.APPLICATION, response(500, 0), 'A014 - 500'],
  [ErrorCodeType.APPLICATION, { message: 'Network Error' }, 'A014'],
  [ErrorCodeType.BACKEND, response(404, 1400), 'E014 - 1400'],
  [ErrorCodeType.BACKEND, { ...response(500), message: 'Network Error' }, 'E014'],
  [ErrorCodeType.PLAYBACK, response(500), 'P014'],
])('%s code with server error %j reads %s', (errorType, serverError, expected) => {
  expect(formattingErrorCodeByType({ errorType, errorCode: '014', serverError })).toBe(`Error Code: ${expected}`);
});
