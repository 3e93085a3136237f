export type LaunchTimeKey = 'AppLaunchTime' | 'WarmStartTime';

export interface LaunchTimeService {
  /** Answers after this turn, with whole milliseconds since the epoch as text, or an empty text when not known. */
  getLaunchTime(key: LaunchTimeKey, callback: (time: string) => void): void;
}
