import { isIos, type OsName, osName } from 'src/platform/os';

/** What the user sees when playback has failed. */
export interface PlayerErrorRecord {
  /** The code that the user can tell customer service. A blackout has none. */
  errorCode?: string;
  /** An explanation for developers. It is never shown. */
  message?: string;
  translationKey: string;
  title?: string;
  /** True if the error is shown in a dialog with a button to try again. */
  manualRetry?: boolean;
}

/**
 * An error of the player. On iOS it has a negative number in `code`, on Android it has `errorCode`. The client's own
 * errors have both.
 */
export interface PlayerFailure {
  error: { code?: number | string; errorCode?: number | string; localizedDescription?: string };
}

/**
 * The player's current error: a failure or the key of a text to show. An empty object means no error, like undefined.
 */
export type PlayerError = PlayerFailure | string | Record<string, never> | undefined;

const record = (errorCode: string, message?: string, more?: Partial<PlayerErrorRecord>): PlayerErrorRecord => ({
  errorCode,
  message,
  translationKey: `PLAYER_ERROR_${errorCode}`,
  ...more,
});
const titled = (errorCode: string, message?: string, more?: Partial<PlayerErrorRecord>) =>
  record(errorCode, message, { title: `PLAYER_ERROR_${errorCode}_TITLE`, ...more });

const CHECK_CONNECTION =
  'Unable to play selected stream due to network connection issues. Check your internet connection and try again.';

export const PN11 = titled('PN11', `${CHECK_CONNECTION} `, { manualRetry: true });
export const PN14 = titled('PN14', undefined, { manualRetry: true });
export const PS01 = record('PS01', 'The BE is not returning any or corrupt data for the live PSUM call.');
export const PS02 = record('PS02', 'The BE is not returning any or corrupt data for the Startover PSUM call.');
export const PS03 = record('PS03', 'The BE is not returning any or corrupt data for the CU PSUM call.');

const PN01 = record('PN01', 'Unable to play selected stream.');
const PN02 = record('PN02', 'Unable to play selected stream due to network connection issues.');
const PN03 = record('PN03', 'Unable to play selected stream due to DRM issues.');
const PN13 = record(
  'PN13',
  'Unable to play selected stream. You are not allowed to play the content in your current country/location.',
);
const PN21 = titled('PN21', CHECK_CONNECTION, { manualRetry: true });
const PN32 = titled(
  'PN32',
  'The content cannot be played. DRM license could not be retrieved due to network connection issues. Please try again later. ',
);
const PN33 = record(
  'PN33',
  'The content cannot be played. DRM license could not be retrieved due to unauthorized user.',
);
const PN34 = record(
  'PN34',
  'The content cannot be played. DRM license could not be retrieved due entitlement missing. ',
);
const PD01 = record('PD01', 'Unable to play selected stream due decoding issues. ');
const PD11 = record('PD11', 'Unable  to play selected stream. Stream corrupted or media not supported by device. ');
const PD13 = record('PD13', 'The content cannot be played. Invalid DRM license. ');
const PG01 = record('PG01', 'Unable to play selected stream for unknown reason.');
const PG02 = record('PG02', 'Unable to play selected stream due to invalid stream data.');
const PG04 = record('PG04', 'Unable to play selected stream due to invalid entitlement.');
const BLACKOUT: PlayerErrorRecord = {
  message: "This content can't be played at your current location due to rights.",
  translationKey: 'BLACKOUT_PROGRAM_MESSAGE',
};

type ErrorTable = Readonly<Record<string, PlayerErrorRecord>> & { readonly defaultError: PlayerErrorRecord };

function tableOf(rows: [PlayerErrorRecord, (number | string)[]][]): ErrorTable {
  const table: Record<string, PlayerErrorRecord> = Object.create(null);
  for (const [entry, keys] of rows) for (const key of keys) table[key] = entry;
  return Object.assign(table, { defaultError: PG01 });
}

const ownFailures: [PlayerErrorRecord, number[]][] = [
  [PS01, [996]],
  [PS02, [997]],
  [PS03, [998]],
  [BLACKOUT, [999]],
];

/**
 * What the user sees for each error of the player, by platform. The keys are the player's error codes, on iOS without
 * their minus sign.
 */
export const errorTables: Record<OsName, ErrorTable> = {
  ios: tableOf([
    [
      PG01,
      [
        1, 11800, 11801, 11803, 11804, 11806, 11809, 11810, 11811, 11812, 11813, 11814, 11815, 11817, 11818, 11819,
        11824, 11825, 11826, 11827, 11828, 11829, 11831, 11832, 11835, 11836, 11838, 11841, 11842, 11843, 11846, 11847,
        11848, 11850, 11852, 11854, 11858, 11859, 11861, 11862, 11863, 11866, 11867, 11868, 11870, 11871, 11872, 11873,
        11875, 11876, 11877, 11878, 11879, 11880, 11881, 11884,
      ],
    ],
    [PN01, [1000, 1001, 1002, 1003, 1004, 1006, 1008, 1009, 1011, 1013, 1200]],
    [PN02, [11822]],
    [PN03, [11860]],
    [PN13, [1102]],
    [PN32, [400]],
    [PN33, [401]],
    [PN34, [403]],
    [PD01, [1016, 11864]],
    [PD11, [1015, 11821, 11833, 11839, 11855]],
    [PG02, [11849, 11853, 11865, 11869]],
    [PG04, [11856, 11857, 11882]],
    ...ownFailures,
  ]),
  android: tableOf([
    [PG01, [1000, 1001, 1002, 1003, 1004, 2000, 2006, 2008, 5002]],
    [PN01, [2001, 2003, 2004, 2005, 2007]],
    [PN21, [2002]],
    [PN03, [6000, 6002, 6003, 6006, 6007]],
    [PN13, ['PN13']],
    [PN32, [6004]],
    [PN33, ['6004_401']],
    [PN34, ['6004_403']],
    [PD01, [4001, 4002, 4003]],
    [PD11, [4004, 4005, 5001, 6001]],
    [PD13, [6005, 6008]],
    [PG02, [3001, 3002, 3003, 3004]],
    ...ownFailures,
  ]),
};

export const PLAYER_ERRORS = errorTables[osName()];

export const BLACKOUT_ERROR: PlayerFailure = { error: { code: -999, errorCode: 999 } };
/** The session could not be renewed during playback. The user sees the same text as for a refused licence. */
export const PLAYER_REFRESH_ERROR: PlayerFailure = { error: { code: -401, errorCode: '6004_401' } };
/** The data about the stream is incomplete. */
export const INVALID_STREAM_ERROR: PlayerFailure = { error: { code: -11849, errorCode: 3001 } };

/** The title of an error that is shown without a dialog. It has a placeholder for the error code. */
export const PLAYER_ERROR_DYNAMIC_TITLE = 'PLAYER_ERROR_DYNAMIC_TITLE';
/** For this error, the user sees the text about a bad connection. */
const SLOW_INTERNET_ERROR = 'SLOW_INTERNET_ERROR';

export const hasPlayerError = (error: PlayerError): error is PlayerFailure | string =>
  !!error && Object.keys(error).length > 0;

/** Returns the key of an error in the `errorTables` of the current platform. */
export function failureKeyOf(error: PlayerError): number | string | undefined {
  if (!hasPlayerError(error) || typeof error === 'string') return undefined;
  const { code, errorCode } = error.error ?? {};
  if (!isIos()) return errorCode;
  return typeof code === 'number' ? -code : undefined;
}

/** What the user sees for an error. A failure that is not in the table gets a general text. */
export function playerErrorRecordOf(error: PlayerError): PlayerErrorRecord | undefined {
  if (!hasPlayerError(error)) return undefined;
  if (error === SLOW_INTERNET_ERROR) return PN14;
  if (typeof error === 'string') return { translationKey: error };
  return PLAYER_ERRORS[failureKeyOf(error) ?? ''] ?? PLAYER_ERRORS.defaultError;
}
