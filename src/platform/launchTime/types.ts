export type LaunchTimeKey = 'AppLaunchTime' | 'WarmStartTime';

export interface LaunchTimeService {
  /**
   * Calls `callback` asynchronously with the time in whole milliseconds since the epoch, as text. The text is empty if
   * the time isn't known.
   */
  getLaunchTime(key: LaunchTimeKey, callback: (time: string) => void): void;
}
