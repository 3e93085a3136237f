const TWO_MINUTES_IN_SECONDS = 120;

interface StoppedPlayback {
  /** Seconds. */
  playerCurrentTime: number;
  isLive: boolean;
  isStartOver: boolean;
}

/** Whether the place where someone stops is kept for the next time. Who stops early has hardly begun. */
export const keepsPosition = ({ playerCurrentTime, isLive, isStartOver }: StoppedPlayback) =>
  playerCurrentTime > TWO_MINUTES_IN_SECONDS && !isLive && !isStartOver;
