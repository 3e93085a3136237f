import { MetadataTypes } from 'src/services/content/enumerations';
import { isEpisode, isSeries } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { StreamOrigin, YOSPACE_DAI_SYSTEM } from 'src/services/playback/playerConstants';
import { TimeUnit } from 'src/services/time/TimeUnit';
import {
  type PlaybackEvent,
  SWRVE_LIVE_TV_VIEWED,
  SWRVE_MOVIE_VIEWED,
  SWRVE_PAGE_VIEW,
  SWRVE_SCREENCAST_USED,
  SWRVE_SERIES_VIEWED,
  SWRVE_VIDEO_END,
  SWRVE_VIDEO_PLAYED,
} from 'src/tracking/events/eventNames';
import { getTrackingPlaybackAttributes } from 'src/tracking/events/playbackAttributes';
import { movieViewedAttributes, seriesViewedAttributes } from 'src/tracking/events/viewedAttributes';
import type { Player, PlayerOperations } from './player';

const LIVE_VIEWED_MS = 60_000;
const VIEWED_MS = 1000;

const isSeriesItem = (item?: ContentMetadata) => isEpisode(item) || isSeries(item);
const isOther = (item?: ContentMetadata) => item?.type === MetadataTypes.OTHER;
const episodeNameOf = (item: ContentMetadata) => item.episode_title || item.title;

/** Returns what the end of a video adds to the session's counters in the tracking system. */
function sessionProperties(item: ContentMetadata, completedName: unknown, isCompleted: boolean) {
  const isPlayedInSession = isSeriesItem(item) || isOther(item);
  return {
    ...(isCompleted && {
      'Number of Videos Completed in Session': 1,
      'List of Video Names Completed in Session': [completedName],
    }),
    ...(isPlayedInSession && {
      'Number of Videos Played in Session': 1,
      'List of Video Names Played in Session': [isSeriesItem(item) ? episodeNameOf(item) : item.title],
    }),
  };
}

/** Reports to the tracking systems what is played. */
export function playbackReports(player: Player, onTrackedEvent: (event: PlaybackEvent) => void) {
  const { ports } = player;
  let playedSinceMs = 0;
  let cancelLiveViewed = () => {};

  const providerName = () => {
    const { contentProvider, liveChannel } = player.derived;
    return contentProvider?.name ?? String(liveChannel?.contentProviderId ?? '');
  };

  function trackLiveTvViewed() {
    cancelLiveViewed();
    const { liveChannel: channel, contentProvider } = player.derived;
    const { liveProgram: program } = player.state;
    if (!channel || !program) return;
    cancelLiveViewed = player.later(LIVE_VIEWED_MS, () =>
      ports.track(
        SWRVE_LIVE_TV_VIEWED,
        {
          channel_id: Number(channel.id),
          channel_name: channel.title,
          content_provider: contentProvider?.name ?? channel.contentProviderId,
          local_hour: new Date().getHours(),
          program_id: program.id,
          program_name: program.title,
          stream_origin: StreamOrigin.ORIGINAL,
        },
        { '# Channels Viewed in Session': 1, 'Channels Viewed in Session': [channel.title] },
      ),
    );
  }

  /** Sends the event a second later, even if the player has closed in the meantime. */
  const trackDelayed = (...event: Parameters<typeof ports.track>) => setTimeout(() => ports.track(...event), VIEWED_MS);

  const viewBy = (contentProvider: string) => ({
    contentProvider,
    lengthMinutes: TimeUnit.SECONDS.toMinutes(player.state.videoDuration),
    localHour: new Date().getHours(),
  });

  function trackSeriesViewed(item: ContentMetadata) {
    if (!player.derived.contentProvider && !player.derived.liveChannel) return;
    trackDelayed(SWRVE_SERIES_VIEWED, seriesViewedAttributes(item, viewBy(providerName())), {
      'Number of Episodes Viewed in Session': 1,
      'List of Episode Names Viewed in Session': [episodeNameOf(item)],
    });
  }

  function trackMovieViewed(item: ContentMetadata) {
    trackDelayed(SWRVE_MOVIE_VIEWED, movieViewedAttributes(item, viewBy(player.derived.contentProvider?.name ?? '')), {
      'Number of Movies Viewed in Session': 1,
      'List of Movie Names Viewed in Session': [item.title],
    });
  }

  return {
    /** A silent event only reaches the audience measurement. */
    track(event, silent = false) {
      onTrackedEvent(event);
      if (event === SWRVE_VIDEO_PLAYED) playedSinceMs = Date.now();
      if (event === SWRVE_VIDEO_END) cancelLiveViewed();
      if (silent) return;
      const { isLive, isCatchup, liveChannel, swrveData } = player.derived;
      const { currentItem, videoDuration, playerCurrentTime, isStartOver } = player.state;
      const isDaiChannel = liveChannel?.daiSystem === YOSPACE_DAI_SYSTEM;
      const streamOrigin = swrveData?.streamOrigin ?? (isDaiChannel ? StreamOrigin.YOSPACE : StreamOrigin.ORIGINAL);
      const attributes = getTrackingPlaybackAttributes({
        event,
        isLive,
        isCatchup,
        isStartOver,
        videoItem: currentItem,
        contentProviderName: providerName(),
        videoDuration,
        playerTimeOnScreen: playerCurrentTime
          ? Math.floor(TimeUnit.MILLISECONDS.toSeconds(Date.now() - playedSinceMs))
          : 0,
        playerCurrentTime,
        liveChannel,
        swrveData: { ...swrveData, streamOrigin },
      });
      const isEnd = event === SWRVE_VIDEO_END && !!currentItem;
      const isCompleted =
        isEnd && !isLive && videoDuration > 0 && Math.ceil((playerCurrentTime * 100) / videoDuration) >= 100;
      const completedName = isSeriesItem(currentItem)
        ? `${currentItem?.title}:${currentItem?.episode_title}`
        : (attributes.name_of_video ?? attributes.series_name);
      const properties = isEnd ? sessionProperties(currentItem, completedName, isCompleted) : undefined;
      ports.track(event, attributes, properties, isCompleted);
    },

    trackPage: (page_name) => void player.later(0, () => ports.track(SWRVE_PAGE_VIEW, { page_name })),

    trackViewed() {
      const { currentItem, adBreak } = player.state;
      if (player.derived.isLive) trackLiveTvViewed();
      if (!currentItem || adBreak.isAdBreakPlaying) return;
      if (isSeriesItem(currentItem)) trackSeriesViewed(currentItem);
      else if (isOther(currentItem)) trackMovieViewed(currentItem);
    },
  } satisfies Partial<PlayerOperations>;
}

export function trackScreencast(player: Player) {
  const { hasAirPlay, currentItem } = player.state;
  const { isCasting, isLive, isCatchup } = player.derived;
  if (!(isCasting || hasAirPlay) || !currentItem || currentItem.ignoreCast) return;
  const kind = isSeriesItem(currentItem) ? 'series' : 'video';
  player.ports.track(SWRVE_SCREENCAST_USED, {
    screencast_method: hasAirPlay ? 'AirPlay' : 'Chromecast',
    series_name: currentItem.title,
    video_name: episodeNameOf(currentItem),
    local_hour: new Date().getHours(),
    content_type: isLive ? 'live' : isCatchup ? 'catchup' : kind,
    asset_id: currentItem.id,
  });
}
