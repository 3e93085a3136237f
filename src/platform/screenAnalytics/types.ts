export interface ScreenAnalytics {
  /** Nothing is sent while collection is off. */
  setCollectionEnabled(isEnabled: boolean): void;
  /**
   * Whether the app runs in the platform's test lab, where no real users visit it. At present, the result is always
   * false.
   */
  isRunningInTestLab(): Promise<boolean>;
  logScreenView(screen: { screenName: string; screenClass: string }): Promise<void>;
  logEvent(name: string, parameters: object): Promise<void>;
  setUserId(id: string): Promise<void>;
  setUserProperty(name: string, value: string): Promise<void>;
}
