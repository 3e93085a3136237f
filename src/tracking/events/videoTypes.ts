import { PlayingAssetType, VodTypes } from 'src/services/content/enumerations';

interface PlaybackKind {
  isLive?: boolean;
  isCatchup?: boolean;
}

/** Returns the kind of playback for Swrve. */
export function checkVideoTypeSwrve({ isLive, isCatchup, isSeries }: PlaybackKind & { isSeries?: boolean }) {
  if (isLive) return PlayingAssetType.LIVE;
  if (isSeries) return PlayingAssetType.SERIES;
  return isCatchup ? PlayingAssetType.CATCHUP : PlayingAssetType.VIDEO;
}

/** Returns the kind of playback for Mixpanel. */
export function checkVideoTypeMixpanel({
  isLive,
  isCatchup,
  isStartOver,
  vodType,
}: PlaybackKind & { isStartOver?: boolean; vodType?: string }) {
  if (isStartOver) return PlayingAssetType.STARTOVER;
  if (isLive) return PlayingAssetType.LIVE;
  if (isCatchup) return PlayingAssetType.CATCHUP;
  return vodType === VodTypes.TVOD ? PlayingAssetType.TVOD : PlayingAssetType.VOD;
}

/** Returns the kind of playback for error records and timings. */
export function checkVideoType({
  isLive,
  isCatchup,
  isStartover,
  vodType,
  timeshift,
}: PlaybackKind & { isStartover?: boolean; vodType?: string; timeshift?: boolean }) {
  if (isLive && timeshift && !isStartover) return PlayingAssetType.TIMESHIFT;
  return checkVideoTypeMixpanel({ isLive, isCatchup, isStartOver: isStartover, vodType });
}
