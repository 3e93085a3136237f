import type { ProgramMetadata } from 'src/services/content/types';
import { clockText } from 'src/services/time/formatDate';
import type { ShownPrograms } from './getCurrentPrograms';

const times = (...seconds: (number | undefined)[]) =>
  seconds.flatMap((time) => (time ? clockText(time * 1000) : [])).join(' - ');

/**
 * Returns the name of a channel's tile for screen readers. It contains the current and the next programme, their times
 * and the channel. If the programmes are unknown, it is only the channel's name.
 */
export function nowNextName({ current, next }: ShownPrograms, channelTitle?: string): string {
  const following = (program: ProgramMetadata) => `${times(program.air_time_start)} ${program.title ?? ''}`.trim();
  return [
    current?.title,
    times(current?.air_time_start, current?.air_time_end),
    channelTitle,
    next?.air_time_start && following(next),
  ]
    .filter(Boolean)
    .join(', ');
}
