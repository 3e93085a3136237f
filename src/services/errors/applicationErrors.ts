/** What an error dialog shows and the monitoring service records. */
export interface ApplicationErrorRecord {
  message: string;
  /** Title, as a text key. */
  messageExtra1: string;
  /** Body, as a text key. If `messageExtra3` is set, this body is only for on-demand content. */
  messageExtra2: string;
  /** Body for live television, as a text key. */
  messageExtra3?: string;
  messageErrorCode: string;
  /** The dialog's body, as a text key, if it is not `messageExtra2`. */
  description?: string;
}

function errorRecord(code: string, bodyEnding: string, liveBodyEnding?: string): ApplicationErrorRecord {
  return {
    message: code,
    messageExtra1: `APP_ERROR_${code}_TITLE`,
    messageExtra2: `APP_ERROR_${code}_${bodyEnding}`,
    ...(liveBodyEnding && { messageExtra3: `APP_ERROR_${code}_${liveBodyEnding}` }),
    messageErrorCode: code,
  };
}

const withBody = (code: string) => errorRecord(code, 'BODY');
const withLiveBody = (code: string) => errorRecord(code, 'BODY', 'BODY_TV');
const withBodyByContent = (code: string) => errorRecord(code, 'BODY_VOD', 'BODY_TV');

export const APPLICATION_ERRORS = {
  // Sign-in and back-end access
  AA01: withBody('AA01'),
  AA03: withBody('AA03'),
  AA04: withBody('AA04'),
  AA05: withBody('AA05'),
  AA06: withBody('AA06'),
  AA07: withBody('AA07'),
  AA08: withBody('AA08'),
  AA09: withBody('AA09'),
  AA11: withBody('AA11'),
  // Consents
  AC01: withBody('AC01'),
  // General
  AG02: withBody('AG02'),
  AG99: withBody('AG99'),
  // Content information
  AM01: withBody('AM01'),
  AM02: withBody('AM02'),
  // Network
  AN01: withBody('AN01'),
  // Permission to play
  AP08: withBody('AP08'),
  AP10: withBody('AP10'),
  AP01: withBodyByContent('AP01'),
  AP02: withBodyByContent('AP02'),
  // Profiles
  AF01: withLiveBody('AF01'),
  AF11: withLiveBody('AF11'),
  AF02: withLiveBody('AF02'),
  AF03: withLiveBody('AF03'),
  AF04: withLiveBody('AF04'),
  AF05: withLiveBody('AF05'),
  AF06: withLiveBody('AF06'),
  AF07: withLiveBody('AF07'),
  AF08: withLiveBody('AF08'),
};

/**
 * Returns the player error for a stream whose address the back end hasn't sent. The error's number shows what was
 * requested: on demand, start-over or live.
 */
export function getPsumError(isLive: boolean, isStartOver: boolean) {
  const errorCode = !isLive ? 998 : isStartOver ? 997 : 996;
  return { error: { code: -errorCode, errorCode } };
}
