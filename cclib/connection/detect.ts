/*
 * Selects the adapter for a platform and offers its functions through one class, `Detect`. The
 * `ADAPTERS` table connects each device to its functions, and the constructor picks one entry for
 * the lifetime of the instance. Most methods just pass the call on, but `getDeviceInfo` also keeps
 * its result in `info`, from which the performance levels read the model. The shared instance
 * `detect` is created when the module is loaded.
 */
import { BrowserConnectionStatus, BrowserNetworkEvents } from './browserAdapter';
import { BrowserInfo } from './browserInfo';
import { detectPlatform, hostUserAgent } from './detectPlatform';
import { DEVICES, type Device } from './deviceConstants';
import type { ConnectionStatus, PlatformAdapter } from './platformAdapter';
import { type DeviceLevel, deviceLevels, deviceModelLevels } from './television/deviceLevels';
import { HbbTvConnectionStatus, HbbTvInfo, HbbTvNetworkEvents } from './television/hbbTvAdapter';
import {
  SagemcomConnectionStatus,
  SagemcomInfo,
  SagemcomNetworkEvents,
  SagemcomUuid,
} from './television/sagemcomAdapter';
import {
  getTizenDeviceLevel,
  TizenConnectionStatus,
  TizenInfo,
  TizenNetworkEvents,
  TizenUuid,
  TizenWifiFrequency,
  TizenWifiSignalStrength,
} from './television/tizenAdapter';
import {
  VidaaConnectionStatus,
  VidaaInfo,
  VidaaNetworkEvents,
  VidaaUuid,
  VidaaWifiFrequency,
} from './television/vidaaAdapter';
import {
  WebOSConnectionStatus,
  WebOSInfo,
  WebOSNetworkEvents,
  WebOSUuid,
  WebOSWifiFrequency,
} from './television/webOsAdapter';
import { getWebOsDeviceLevel } from './television/webOsModel';
import { calculateWifiSignal } from './wifiSignal';

export interface DeviceInfoRecord {
  readonly userAgent: string;
  readonly device: Device;
  readonly manufacturer: string;
  readonly operatingSystem: string;
  /**
   * Text on HbbTV, where it is taken from the user agent, and a number such as 2019 on Tizen.
   */
  readonly year: number | string;
  readonly model: string;
  readonly firmwareVersion: string;
  readonly isUHD?: boolean | string;
}

/**
 * Stands in for a signal reading on webOS, VIDAA and browsers, by deriving a level from the
 * latency of requests.
 */
const measuredSignal = () => calculateWifiSignal();

/**
 * The `Record` type demands an entry for each `Device`. Operations may be missing, as the Wi-Fi
 * functions are for HBBTV and SAGEMCOM; `supported` turns such a gap into an error.
 */
const ADAPTERS: Record<Device, PlatformAdapter> = {
  HBBTV: { info: HbbTvInfo, connectionStatus: HbbTvConnectionStatus, networkEvents: HbbTvNetworkEvents },
  WEBOS: {
    info: WebOSInfo,
    connectionStatus: WebOSConnectionStatus,
    networkEvents: WebOSNetworkEvents,
    uuid: WebOSUuid,
    wifiFrequency: WebOSWifiFrequency,
    wifiSignalStrength: measuredSignal,
  },
  TIZEN: {
    info: TizenInfo,
    connectionStatus: TizenConnectionStatus,
    networkEvents: TizenNetworkEvents,
    uuid: TizenUuid,
    wifiFrequency: TizenWifiFrequency,
    wifiSignalStrength: TizenWifiSignalStrength,
  },
  VIDAA: {
    info: VidaaInfo,
    connectionStatus: VidaaConnectionStatus,
    networkEvents: VidaaNetworkEvents,
    uuid: VidaaUuid,
    wifiFrequency: VidaaWifiFrequency,
    wifiSignalStrength: measuredSignal,
  },
  SAGEMCOM: {
    info: SagemcomInfo,
    connectionStatus: SagemcomConnectionStatus,
    networkEvents: SagemcomNetworkEvents,
    uuid: SagemcomUuid,
  },
  BROWSER: {
    info: BrowserInfo,
    connectionStatus: BrowserConnectionStatus,
    networkEvents: BrowserNetworkEvents,
    // The same for all browsers, so it can't tell two devices apart.
    uuid: async () => 'browser-uuid',
    wifiFrequency: () => 0,
    wifiSignalStrength: measuredSignal,
  },
};

/** Gives information about the device, which comes from the adapter of its platform. */
export class Detect {
  /** The result of the last `getDeviceInfo` call. */
  info?: DeviceInfoRecord;
  private readonly adapter: PlatformAdapter;

  constructor(readonly device: Device) {
    this.adapter = ADAPTERS[device];
  }

  async getDeviceInfo(): Promise<DeviceInfoRecord> {
    // The adapters call the field `UHD`, while the record calls it `isUHD`. The remaining fields
    // keep their names.
    const { UHD: isUHD, ...platform } = await this.adapter.info();
    // `info` keeps its earlier value until the adapter has responded, and also if the adapter
    // fails.
    this.info = { userAgent: hostUserAgent() ?? 'N/A', device: this.device, ...platform, isUHD };
    return this.info;
  }

  getConnectionStatus(): Promise<ConnectionStatus> {
    return this.adapter.connectionStatus();
  }

  subscribeToNetworkEvents(): void {
    this.adapter.networkEvents();
  }

  getUuid(): string | Promise<string> {
    // A missing function throws right here, before there is a promise, so a `catch` on the result
    // wouldn't see it.
    return this.supported('UUID', this.adapter.uuid)();
  }

  getWifiFrequency(): number | Promise<number | null> {
    return this.supported('getWifiFrequency', this.adapter.wifiFrequency)();
  }

  /**
   * `async` makes a missing function reject the promise, unlike in the two methods above.
   */
  async getWifiSignalStrength(): Promise<number> {
    return this.supported('getWifiSignalStrength', this.adapter.wifiSignalStrength)();
  }

  /**
   * Measures on any platform, including those where `getWifiSignalStrength` isn't supported.
   */
  readonly calculateWifiSignal = calculateWifiSignal;

  /**
   * Returns the performance level of the device's exact model. Call `getDeviceInfo` first, because it sets the model.
   */
  getDevicePerformanceLevel(): DeviceLevel {
    // MID is the level of a model that isn't in the table.
    return deviceModelLevels.get(this.info?.model ?? '') ?? deviceLevels.MID;
  }

  /**
   * Returns the performance level by the type of device: on Tizen from the model code, on webOS from the type of panel.
   * All other platforms have the level HIGH.
   */
  getDeviceLevel(): DeviceLevel {
    // Tizen doesn't need `info` here. On webOS, the model is undefined until `getDeviceInfo` has
    // finished.
    if (this.device === DEVICES.TIZEN) return getTizenDeviceLevel();
    return this.device === DEVICES.WEBOS ? getWebOsDeviceLevel(this.info?.model) : deviceLevels.HIGH;
  }

  /**
   * Returns the function without calling it, so that its exact type is kept for the caller.
   */
  private supported<Operation>(label: string, operation: Operation | undefined): Operation {
    if (!operation) throw new Error(`${label}: Device ${this.device} not handled!`);
    return operation;
  }
}

/**
 * Without a user agent, for example in some script engines, the device is BROWSER.
 */
export const detect = new Detect(detectPlatform(hostUserAgent()));
