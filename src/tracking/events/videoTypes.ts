import { PlayingAssetType, VodTypes } from 'src/services/content/enumerations';

interface PlaybackKind {
  isLive?: boolean;
  isCatchup?: boolean;
}

/** What plays, as Swrve counts it. */
export function checkVideoTypeSwrve({ isLive, isCatchup, isSeries }: PlaybackKind & { isSeries?: boolean }) {
  if (isLive) return PlayingAssetType.LIVE;
  if (isSeries) return PlayingAssetType.SERIES;
  return isCatchup ? PlayingAssetType.CATCHUP : PlayingAssetType.VIDEO;
}

/** What plays, as Mixpanel counts it. */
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

/** What plays, as error records and timings tell it. */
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
