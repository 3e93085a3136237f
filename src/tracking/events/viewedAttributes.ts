import type { ContentMetadata } from 'src/services/content/types';
import type { MovieViewedAttributes, SeriesViewedAttributes, ViewedAttributes } from './eventAttributes';

interface View {
  contentProvider: string;
  lengthMinutes: number | undefined;
  localHour: number;
}

/** Returns the attributes of the event "Series Viewed" for an episode. */
export const seriesViewedAttributes = (item: ContentMetadata, view: View): SeriesViewedAttributes => ({
  ...sharedAttributes(item, view),
  episode_name: item.episode_title ?? '',
  episode_number: item.episode_no,
  genre_of_episode: item.genres,
  'length_of_episode_(min)': view.lengthMinutes,
  season_number: item.season_no,
  series_name: item.title,
});

/** Returns the attributes of the event "Movie Viewed" for a film. */
export const movieViewedAttributes = (item: ContentMetadata, view: View): MovieViewedAttributes => ({
  ...sharedAttributes(item, view),
  genre_of_movie: item.genres,
  'length_of_movie_(min)': view.lengthMinutes,
  movie_name: item.title,
});

const sharedAttributes = (item: ContentMetadata, { contentProvider, localHour }: View): ViewedAttributes => ({
  asset_id: item.id,
  asset_media: 'Online',
  local_hour: localHour,
  content_provider: contentProvider,
});
