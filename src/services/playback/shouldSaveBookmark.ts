const TWO_MINUTES_IN_SECONDS = 120;

interface StoppedPlayback {
  /** Seconds. */
  playerCurrentTime: number;
  isLive: boolean;
  isStartOver: boolean;
}

/** Whether to save the position at which the viewer stops. In the first two minutes it is not worth saving. */
export const shouldSaveBookmark = ({ playerCurrentTime, isLive, isStartOver }: StoppedPlayback) =>
  playerCurrentTime > TWO_MINUTES_IN_SECONDS && !isLive && !isStartOver;
