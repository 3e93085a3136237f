export interface AppOpener {
  /** The device's Widevine security level, "L1" to "L3"; null where none is known. Android only. */
  getDRMLevel(): Promise<string | null>;
  /** Opens another app by its Android package name; rejects when it cannot be opened. */
  openApplication(packageName: string): Promise<void>;
}
