import type { TrackingAttributes } from '../events/types';

/**
 * The session's counters and lists for Mixpanel. The keys are the client's short names, and the values the names that
 * Mixpanel shows.
 */
const mixpanelSuperProperties: Readonly<Record<string, string>> = {
  number_of_videos_played_in_session: 'Number of Videos Played in Session',
  list_of_videos_played_in_session: 'List of Video Names Played in Session',
  number_of_videos_completed_in_session: 'Number of Videos Completed in Session',
  list_of_videos_completed_in_session: 'List of Video Names Completed in Session',
  number_of_episodes_viewed_in_session: 'Number of Episodes Viewed in Session',
  list_of_episodes_viewed_in_session: 'List of Episode Names Viewed in Session',
  number_of_movies_viewed_in_session: 'Number of Movies Viewed in Session',
  list_of_movies_viewed_in_session: 'List of Movie Names Viewed in Session',
  number_of_channels_viewed_in_session: '# Channels Viewed in Session',
  list_of_channels_viewed_in_session: 'Channels Viewed in Session',
  active_profile_id: 'Active Profile ID',
};

/** The values at the start of a session. */
export const initialSuperProperties: TrackingAttributes = Object.fromEntries(
  Object.entries(mixpanelSuperProperties).map(([shortName, name]) => {
    if (shortName.startsWith('number_')) return [name, 0];
    return [name, shortName.startsWith('list_') ? [] : ''];
  }),
);

function combine(current: unknown, incoming: unknown): unknown {
  if (Array.isArray(current)) return current.concat(incoming ?? []);
  if (Number.isInteger(current)) return Number(current) + (Number(incoming) || 0);
  return incoming || current;
}

/**
 * Returns the session's current values, changed by the incoming ones. The key decides how a value changes:
 * - With the name that Mixpanel shows, a number is added to the counter, and an entry to the list.
 *   `{ 'Number of Videos Played in Session': 1 }` counts one more video.
 * - With the client's short name, the value is replaced.
 *   `{ number_of_videos_played_in_session: 1 }` sets the counter to 1.
 */
export function remapSuperAttributes(incoming: TrackingAttributes, current: TrackingAttributes): TrackingAttributes {
  const changed = Object.entries(incoming).map(([key, value]) => [
    mixpanelSuperProperties[key] ?? key,
    combine(current[key], value),
  ]);
  return { ...current, ...Object.fromEntries(changed) };
}
