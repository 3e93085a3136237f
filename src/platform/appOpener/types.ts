export interface AppOpener {
  /**
   * Resolves to the device's Widevine security level, "L1" to "L3", or to null if it is unknown. Always null on iOS.
   */
  getDRMLevel(): Promise<string | null>;
  /** Opens another app by its Android package name; rejects when it cannot be opened. */
  openApplication(packageName: string): Promise<void>;
}
