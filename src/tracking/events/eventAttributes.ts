/**
 * The attributes that several events share, or that are too many to be listed beside the event's name. They are types
 * and no interfaces, because TypeScript doesn't accept an interface as a `Record`.
 */

import type { ContentMetadata } from 'src/services/content/types';

type Genres = ContentMetadata['genres'];

/** How a video is played, and how the user came to it. Which of them an event has depends on the event. */
export type PlaybackAttributes = {
  asset_id?: string;
  content_provider?: string;
  genre_of_video?: Genres;
  local_hour?: number;
  name_of_video?: string;
  video_type?: string;
  'length_of_video_(min)'?: number;
  asset_media?: 'Online';
  stream_origin?: string;
  section_selected_from?: string;
  section_title_played_from?: string;
  screen_selected_from?: string;
  triggered_from?: '' | 'binge_watching';
  url?: string;
  channel_name?: string;
  episode_name?: string;
  episode_number?: number;
  season_number?: number;
  series_name?: string;
  percent_watched?: number;
  video_completed?: string;
  /** Swrve leaves out this attribute and the following ones. */
  percent_watched_mixpanel?: number;
  video_completed_mixpanel?: string;
  playback_context_mixpanel?: string;
  content_type_mixpanel?: 'series' | 'single';
  video_name_mixpanel?: string;
};

export type ViewedAttributes = {
  asset_id: string | undefined;
  asset_media: 'Online';
  content_provider: string;
  local_hour: number;
};

export type SeriesViewedAttributes = ViewedAttributes & {
  episode_name: string;
  episode_number: number | undefined;
  genre_of_episode: Genres;
  'length_of_episode_(min)': number | undefined;
  season_number: number | undefined;
  series_name: string | undefined;
};

export type MovieViewedAttributes = ViewedAttributes & {
  genre_of_movie: Genres;
  'length_of_movie_(min)': number | undefined;
  movie_name: string | undefined;
};

export type SelectionAttributes = {
  asset_id: string | undefined;
  content_provider: string | undefined;
  genre_of_video: Genres;
  'length_of_video_(min)'?: number | string;
  name_of_video: string | undefined;
  section_selected_from: string;
  screen_selected_from: string;
  series_name?: string;
  video_type: string;
};

/** The names differ between a rented film and a bought one, which analytics call "est". */
export type PurchaseAttributes = {
  asset_id?: string;
  content_provider?: string;
  local_hour?: number;
  genre_of_rental?: Genres;
  'length_of_rental_(min)'?: number;
  name_of_rental?: string;
  rental_price?: string;
  rental_type?: 'series' | 'video';
  genre_of_est?: Genres;
  'length_of_est_(min)'?: number;
  name_of_est?: string;
  est_price?: string;
  est_type?: 'series' | 'video';
  season_number?: number;
  episode_number?: number;
  series_name?: string;
  failure_reason?: string;
};
