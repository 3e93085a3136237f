import { envRecords } from 'src/environments/envRecords';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import { buildNewRelicBase, type NewRelicBaseInputs } from './buildNewRelicBase';
import { getNewRelicError, type RequestFailure } from './getNewRelicError';
import { initNewRelic } from './initNewRelic';
import { recordError } from './recordError';

const translated = (key: string) => `<${key}>`;
const refusal = (status: number, errorCode?: number): RequestFailure => ({
  message: 'Request failed',
  response: { status, data: { errorCode } },
});

test.each([
  [400, 1100, 'AA03'],
  [401, 1100, 'AA05'],
  [401, 1101, 'AA06'],
  [401, 1107, 'AA06'],
  [401, 1108, 'AA07'],
  [401, 1199, 'AA06'],
  [401, 1200, 'AA11'],
  [401, undefined, 'AA11'],
  [402, undefined, 'AA01'],
  [403, 1301, 'AP01'],
  [403, 1302, 'AP02'],
  [404, 1400, 'AA08'],
  [404, 1405, 'AA01'],
  [499, undefined, 'AA01'],
  [500, undefined, 'AA09'],
  [599, 1400, 'AA09'],
  [600, undefined, 'AA01'],
])('an error response with status %p and code %p becomes %s', (status, errorCode, expected) => {
  expect(getNewRelicError(refusal(status, errorCode), translated).messageErrorCode).toBe(expected);
});

test('the record contains the translated title, the message of the server and its codes', () => {
  const error = { ...refusal(500), code: '7' };
  error.response = { status: 500, data: { httpCode: 401, errorCode: 1100, message: 'Session is over' } };
  expect(getNewRelicError(error, translated, true)).toEqual({
    message: 'AA04 (401- 1100)',
    messageExtra1: '<APP_ERROR_AA04_TITLE>',
    messageExtra2: 'Session is over',
    messageErrorCode: 'AA04',
    description: 'APP_ERROR_AA04_BODY',
  });
  expect(getNewRelicError(refusal(403, 1301), translated)).toMatchObject({
    messageExtra2: 'Request failed',
    messageExtra3: '<APP_ERROR_AP01_BODY_TV>',
  });
});

test.each<[string, RequestFailure, string]>([
  ['without a subscription', refusal(401, 1101), 'AA06'],
  ['if the service fails', refusal(503), 'AA09'],
  ['for an unknown reason', refusal(404), 'AA03'],
  ['for a reason that otherwise concerns playback', refusal(403), 'AA03'],
  ['without a response', { message: 'Network Error' }, 'AN01'],
  ['if the sign-on page can’t be reached', { code: -2 }, 'AA01'],
])('%s, the dialog of a failed sign-in shows a text in the user’s language', (_when, failure, code) => {
  expect(getNewRelicError(failure, translated).description).toBe(`APP_ERROR_${code}_BODY`);
});

test.each([
  [{ code: -2 }, 'AA01 (N/A- -2)'],
  [{ code: 'ERR_NETWORK' }, 'AA01 (N/A)'],
  [{ code: '12', response: { status: 401, data: { errorCode: 0, httpCode: 0 } } }, 'AA11 (401- 12)'],
  [refusal(403), 'AP02 (403)'],
])('%j becomes "%s"', (error, message) => {
  expect(getNewRelicError(error, translated).message).toBe(message);
});

test('an error record contains the current time and the attributes of its caller', () => {
  const recorded = jest.spyOn(monitoringAgent, 'recordError').mockImplementation(() => {});
  jest.spyOn(Date, 'now').mockReturnValueOnce(5000);
  recordError('AG02', 'Title', 'Body', 'AG02', { errorTimeStampEvent: 1, messageErrorCode: 'mine' });
  const [error] = recorded.mock.lastCall!;
  expect(error).toMatchObject({ name: 'ApplicationError', message: 'AG02' });
  expect(Object.fromEntries(error.customAttributes!)).toEqual({
    messageExtra1: 'Title',
    messageExtra2: 'Body',
    message: 'AG02',
    messageErrorCode: 'mine',
    errorTimeStampEvent: 5000,
  });
  recordError('1', '', '', '', {}, true);
  expect(recorded.mock.lastCall?.[0].name).toBe('PlaybackError');
});

test('the agent never gets the bodies of requests', () => {
  const start = jest.spyOn(monitoringAgent, 'start').mockImplementation(() => {});
  jest.spyOn(monitoringAgent, 'setAppVersion').mockImplementation(() => {});
  initNewRelic();
  expect(start.mock.lastCall?.[1].httpRequestBodyCaptureEnabled).toBe(false);
});

describe('the attributes of every error record', () => {
  const base = (changes: Partial<NewRelicBaseInputs> = {}) =>
    buildNewRelicBase({
      device: { isIos: false, isTablet: false, clientVersion: '1 (2)', brand: 'B', osName: 'Android', osVersion: '15' },
      screen: { height: 800, width: 400 },
      connection: { type: 'wifi', details: { strength: 70 } },
      userData: null,
      isGuest: false,
      lastRefreshTimestamp: null,
      statisticsSystem: undefined,
      widevineLevel: null,
      profile: undefined,
      language: 'nb',
      audioLanguage: '',
      subtitlesLanguage: 'off',
      envConfig: envRecords.PROD,
      configId: 'Group A (0)',
      ccLibVersion: '1.0',
      ...changes,
    });

  test('say which values are unknown', () => {
    expect(base({ isGuest: true })).toMatchObject({
      authMode: 'Guest',
      userRealm: 'NA',
      streamAnalyticsUserId: 'N/A',
      tokenRefreshTime: 'N/A',
      wifiQuality: 70,
      carrier: 'N/A',
      ccConfigVersion: undefined,
      AppLang: 'no',
      AppAudioLanguage: 'N/A',
      AppSubtitleType: 'Off',
    });
  });

  test('describe the session, connection and profile of a signed-in user, but contain no token', () => {
    const userData = { accessToken: 'secret', refreshToken: 'secret', clientId: 'apple-no', expirationTime: 9 };
    const attributes = base({
      userData,
      connection: { type: 'cellular', details: { carrier: 'Nordic', cellularGeneration: '5g' } },
      profile: { id: '1', name: 'A', appLanguage: 'fi', subtitleLanguage: 'sv' },
      configId: `Group A (${new Date(2024, 4, 6, 15, 7).getTime()})`,
    });
    expect(attributes).toMatchObject({
      authMode: 'Tavorin TV Provider',
      tokenExpirationDate: 9,
      wifiQuality: 'N/A',
      carrier: 'Nordic',
      radio: '5g',
      ccConfigVersion: 'Group A (2024-05-06 15:07)',
      AppLang: 'fi',
      AppSubtitleType: 'Normal',
    });
    expect(JSON.stringify(attributes)).not.toContain('secret');
    expect(base({ profile: { id: '1', name: 'A', closedCaptioning: true } }).AppSubtitleType).toBe('HoH');
  });
});
