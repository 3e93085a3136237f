import { deviceInfo } from 'src/platform/device';
import { isIos, osName } from 'src/platform/os';
import { isTablet } from 'src/platform/screen/scaling';
import { streamType } from 'src/services/locale/localeConstants';
import { YOSPACE_DAI_SYSTEM } from 'src/services/playback/playerConstants';
import type { DerivedState } from './session/derivedState';
import type { PlayerState } from './session/playerState';

/** Returns the details of a view for the statistics service, which only accepts strings. */
export function npawStatistics(userId: string | undefined, player: PlayerState, derived: DerivedState) {
  const { currentItem, liveProgram, videoDuration, tracks } = player;
  const { isLive, isCatchup, isVodAsset, liveChannel } = derived;
  const { title = '', season_no, episode_no, episode_title, duration = 0 } = currentItem ?? {};
  const numberedTitle = season_no && episode_no ? `${title} S${season_no}E${episode_no}` : title;
  const user = String(userId ?? '');
  return {
    user,
    username: user,
    contentTitle: isLive ? liveChannel?.title : numberedTitle,
    contentStreamingProtocol: streamType,
    program: isLive ? (liveProgram?.title ?? numberedTitle) : isCatchup ? numberedTitle : undefined,
    contentEpisodeTitle: episode_no && !isLive ? episode_title : undefined,
    contentChannel: isVodAsset ? undefined : liveChannel?.title,
    contentDrm: isIos() ? 'FairPlay' : 'WideVine',
    contentId: String(currentItem?.id ?? liveChannel?.id ?? ''),
    contentLanguage: tracks.selectedAudioTrack?.language ?? 'Off',
    contentSubtitles: tracks.selectedTextTrack?.language ?? 'Off',
    contentType: 'main',
    contentDuration: isLive ? '0' : String(videoDuration || duration * 60),
    live: String(isLive),
    device_model: deviceInfo.model,
    device_brand: deviceInfo.brand,
    device_type: isTablet ? 'tablet' : 'phone',
    os: osName(),
    deviceOsVersion: deviceInfo.systemVersion,
    appName: `Tavorin Mobile ${isIos() ? 'iOS' : 'Android'}`,
    appReleaseVersion: deviceInfo.appVersion,
    contentCustomDimension2: String(liveChannel?.daiSystem === YOSPACE_DAI_SYSTEM),
  };
}
