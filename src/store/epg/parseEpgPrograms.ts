import { format } from 'date-fns/format';
import { isProgramMetadata } from 'src/services/content/typeGuards';
import type { ChannelMetadata, ContentMetadata } from 'src/services/content/types';
import type { EpgData, EpgGap } from './types';

const apiFormat = "yyyy-MM-dd'T'HH:mm";

/**
 * Returns the programmes of each of the `channels`. Times without a programme are filled with an `EpgGap`, also at the
 * start and the end. A channel without any programmes gets an empty list. Only the former guide needs this, which
 * nothing opens today.
 */
export function parseEpgPrograms(
  items: readonly ContentMetadata[],
  channels: readonly ChannelMetadata[],
  startDay: Date,
  endDay: Date,
): EpgData {
  const startSeconds = startDay.getTime() / 1000;
  const endSeconds = endDay.getTime() / 1000;
  const programsOf = (channelId: string) =>
    items.filter((item) => isProgramMetadata(item) && item.channel_id === channelId);
  return Object.fromEntries(
    channels.flatMap(({ id }) => (id ? [[id, withoutHoles(programsOf(id), startSeconds, endSeconds)]] : [])),
  );
}

function withoutHoles(programs: ContentMetadata[], startSeconds: number, endSeconds: number): EpgData[string] {
  const row: EpgData[string] = [];
  let coveredUntil = startSeconds;
  for (const program of programs) {
    if (program.air_time_start && program.air_time_start > coveredUntil) {
      row.push(gap(coveredUntil, program.air_time_start));
    }
    row.push(program);
    if (program.air_time_end) coveredUntil = program.air_time_end;
  }
  const lastEnd = programs.at(-1)?.air_time_end;
  if (lastEnd && lastEnd < endSeconds) row.push(gap(lastEnd, endSeconds));
  return row;
}

function gap(startSeconds: number, endSeconds: number): EpgGap {
  const timeText = (seconds: number) => format(seconds * 1000, apiFormat);
  return {
    id: `noInformation ${timeText(startSeconds)}-${timeText(endSeconds)}`,
    air_time_start: startSeconds,
    air_time_end: endSeconds,
  };
}
