/**
 * What a platform knows about the device. Some platforms leave fields out, or return the year or a yes/no value as a
 * text.
 */
export interface PlatformInfo {
  readonly manufacturer: string;
  readonly operatingSystem: string;
  readonly year: number | string;
  readonly model: string;
  readonly firmwareVersion: string;
  readonly UHD?: boolean | string;
}

export interface ConnectionStatus {
  /** A value of `CONNECTION`. */
  readonly connectionType: string;
  readonly ssid: string;
}

/**
 * The functions with which a platform describes the device. `Detect` throws an error if the adapter lacks a function.
 */
export interface PlatformAdapter {
  readonly info: () => Promise<PlatformInfo>;
  readonly connectionStatus: () => Promise<ConnectionStatus>;
  readonly networkEvents: () => void;
  readonly uuid?: () => string | Promise<string>;
  readonly wifiFrequency?: () => number | Promise<number | null>;
  readonly wifiSignalStrength?: () => number | Promise<number>;
}
