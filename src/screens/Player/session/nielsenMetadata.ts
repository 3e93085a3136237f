import type { ContentMetadata } from 'src/services/content/types';

export interface NielsenInputs {
  countryCode: string;
  isLive: boolean;
  isCatchup: boolean;
  isAutoplay: boolean;
  /** The length in seconds, as the video has reported it. */
  nielsenDuration: number;
  item?: ContentMetadata;
  liveProgram?: ContentMetadata;
  liveChannel?: ContentMetadata;
  userId?: string;
  playerVersion: string;
  clientVersion: string;
}

const MEASURED_COUNTRIES = ['se', 'dk'];
export const isMeasured = (countryCode: string) => MEASURED_COUNTRIES.includes(countryCode);

function lengthOf({ nielsenDuration, liveProgram }: NielsenInputs): string {
  const { air_time_start = 0, air_time_end = 0 } = liveProgram ?? {};
  return String(Math.floor(nielsenDuration || air_time_end - air_time_start));
}

function swedish(inputs: NielsenInputs) {
  const { isLive, isCatchup, item, liveChannel } = inputs;
  const title = isCatchup ? (item?.title ?? '') : '';
  return {
    type: 'content',
    assetid: isLive ? `simulcast_${liveChannel?.measurementId}` : String(item?.id),
    userid: String(inputs.userId ?? ''),
    clientpassparam: `origcode=${liveChannel?.measurementId}`,
    ispremiumcontent: 'no',
    isautoplay: !isLive && inputs.isAutoplay ? 'yes' : 'no',
    playerv: inputs.playerVersion,
    plugv: inputs.clientVersion,
    length: isLive ? '86400' : lengthOf(inputs),
    program: title,
    title,
  };
}

function danish(inputs: NielsenInputs, playheadStart: number) {
  const { isLive, item, liveChannel } = inputs;
  if (!liveChannel?.measurementId) return {};
  const [stationId = '', subbrand = ''] = liveChannel.measurementId.split(':');
  const title = item?.title ?? '';
  return {
    type: 'content',
    assetid: String(isLive ? stationId || liveChannel.id : item?.id),
    airdate: '19700101 00:00:00',
    isfullepisode: 'y',
    adloadtype: '2',
    islivestn: 'y',
    pbstarttm: isLive ? String(playheadStart) : '',
    stationId,
    subbrand,
    length: lengthOf(inputs),
    program: title,
    title,
  };
}

/**
 * Returns the details of the content that the audience measurement of the user's country asks for. Countries without
 * audience measurement get an empty object.
 */
export function getNielsenMetadata(inputs: NielsenInputs, playheadStart: number): object {
  if (inputs.countryCode === 'se') return swedish(inputs);
  return inputs.countryCode === 'dk' ? danish(inputs, playheadStart) : {};
}
