import type { ChannelMetadata, ProgramMetadata } from 'src/services/content/types';
import type { ProgramsByChannels } from 'src/store/programs/types';
import type { GuidePrograms } from './createProgramsGrid';
import type { GuideProgram } from './gridCells';

export interface GuideChannel {
  id: string;
  name?: string;
  extra: {
    isBlackedOut: boolean;
    logo?: string;
    position?: number;
    isFavorite: boolean;
  };
}

export const guideChannels = (
  channels: readonly ChannelMetadata[],
  favoriteIds: readonly string[] = [],
): GuideChannel[] =>
  channels.flatMap(({ id, title, images, position }) =>
    id
      ? {
          id,
          name: title,
          extra: { isBlackedOut: true, logo: images?.logo, position, isFavorite: favoriteIds.includes(String(id)) },
        }
      : [],
  );

/**
 * Converts the back end's programmes to those of the guide. The back end's times are in seconds, the guide's in
 * milliseconds.
 */
export const guidePrograms = (programs: Partial<ProgramsByChannels>): GuidePrograms =>
  Object.fromEntries(Object.entries(programs).map(([channelId, list = []]) => [channelId, convertedOnce(list)]));

const converted = new WeakMap<readonly ProgramMetadata[], GuideProgram[]>();

/** A large day arrives in portions. Each of them would otherwise convert the channels again that are already there. */
function convertedOnce(list: readonly ProgramMetadata[]): GuideProgram[] {
  const known = converted.get(list);
  if (known) return known;
  const programs = list.map(({ id, channel_id, title, series_id, air_time_start = 0, air_time_end = 0 }) => ({
    id,
    channelId: channel_id,
    title,
    startTime: air_time_start * 1000,
    endTime: air_time_end * 1000,
    series_id,
  }));
  converted.set(list, programs);
  return programs;
}
