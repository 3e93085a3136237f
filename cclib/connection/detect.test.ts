/*
 * Tests platform detection, the adapters behind `Detect`, the model tables and the measurement of
 * the network level. Each test imitates a device by installing global variables such as
 * `navigator` or `webapis`, and then calls `Detect` with an explicit platform. `install` records
 * how to undo each change, and `afterEach` runs these callbacks, so that no imitated device
 * reaches the next test.
 */
import { Detect } from './detect';
import { detectPlatform } from './detectPlatform';
import { addNetworkEventListener } from './networkEvents';
import { getYearByChipset } from './television/vidaaAdapter';
import { getWebOsDeviceLevel, getYearFromModel } from './television/webOsModel';
import { calculateWifiSignal } from './wifiSignal';

const host = globalThis as Record<string, unknown>;
let restore: (() => void)[] = [];

/** Sets a global variable until the end of the test. */
function install(name: string, value: unknown) {
  // The whole descriptor is saved instead of the value, so that a global defined by a getter gets
  // its getter back. A global that didn't exist before is deleted again.
  const before = Object.getOwnPropertyDescriptor(globalThis, name);
  Object.defineProperty(globalThis, name, { value, configurable: true, writable: true });
  restore.push(() => (before ? Object.defineProperty(globalThis, name, before) : delete host[name]));
}

beforeEach(() => {
  for (const channel of ['log', 'warn', 'error'] as const) jest.spyOn(console, channel).mockImplementation(() => {});
});

afterEach(() => {
  // The reverse order matters if a test installs the same name twice, as some do with `navigator`:
  // the callback with the original descriptor has to run last.
  for (const undo of restore.reverse()) undo();
  restore = [];
  jest.restoreAllMocks();
});

// The third row names both HbbTV and Tizen, and shows that HbbTV is checked first. The second row
// shows that "webOS" isn't enough without "SmartTV".
test.each([
  ['Mozilla (Web0S; Linux/SmartTV)', 'WEBOS'],
  ['webOS without the other word', 'BROWSER'],
  ['HbbTV/1.4.1 (Tizen)', 'HBBTV'],
  ['SMART-TV; Tizen 5.5', 'TIZEN'],
  ['VIDAA', 'VIDAA'],
  ['Sagemcom', 'SAGEMCOM'],
  [undefined, 'BROWSER'],
])('the user agent "%s" means %s', (userAgent, platform) => {
  expect(detectPlatform(userAgent)).toBe(platform);
});

test('a browser is recognized by its user agent, and detection fails without one', async () => {
  install('navigator', { userAgent: 'Mozilla AppleWebKit Chrome Edg/1' });
  // The agent also contains "WebKit", but "Edg" comes earlier in the list of families.
  expect(await new Detect('BROWSER').getDeviceInfo()).toMatchObject({ model: 'EDGE-CHROMIUM', year: 0, isUHD: true });
  install('navigator', {});
  await expect(new Detect('BROWSER').getDeviceInfo()).rejects.toThrow();
});

test('the error for information that a platform lacks contains the name of the function', async () => {
  const detect = new Detect('HBBTV');
  expect(() => detect.getUuid()).toThrow('UUID: Device HBBTV not handled!');
  expect(() => detect.getWifiFrequency()).toThrow('getWifiFrequency: Device HBBTV not handled!');
  // This method is async, so the error arrives as a rejection. The two methods above throw it
  // directly.
  await expect(detect.getWifiSignalStrength()).rejects.toThrow('getWifiSignalStrength: Device HBBTV not handled!');
});

test('information about HbbTV comes from the user agent', async () => {
  install('navigator', { userAgent: 'HbbTV/1.4.1 SmartTV2021' });
  // The year is cut out of the user agent and stays text, unlike the numbers that other platforms
  // give.
  expect(await new Detect('HBBTV').getDeviceInfo()).toMatchObject({ operatingSystem: 'HbbTv 1.4.1', year: '2021' });
  install('navigator', { userAgent: 'HbbTV/1.4.1' });
  await expect(new Detect('HBBTV').getDeviceInfo()).rejects.toThrow();
});

describe('webOS', () => {
  // Maps the address of a service to its response. The entries stay between tests, which works
  // because the two tests below set different addresses.
  const responses: Record<string, object> = {};

  beforeEach(() => {
    install('webOS', undefined);
    install(
      'PalmServiceBridge',
      class {
        onservicecallback = (_text: string) => {};
        /**
         * Responds before `call` returns, so the callback has to be assigned first. An address
         * without an entry gets a response that reports a failure.
         */
        call = (address: string) =>
          this.onservicecallback(JSON.stringify(responses[address] ?? { returnValue: false }));
      },
    );
  });

  // The last row still has an SSID, but it is ignored because the Wi-Fi is disconnected.
  test.each([
    [{ isInternetConnectionAvailable: false }, 'disconnected', ''],
    [{ isInternetConnectionAvailable: true, wifi: { state: 'connected', ssid: 'home' } }, 'wifi', 'home'],
    [{ isInternetConnectionAvailable: true, wifi: { state: 'disconnected', ssid: 'home' } }, 'ethernet', ''],
  ])('the response %j means %s', async (response, connectionType, ssid) => {
    responses['luna://com.palm.connectionmanager/getStatus'] = response;
    expect(await new Detect('WEBOS').getConnectionStatus()).toEqual({ connectionType, ssid });
  });

  test('the device info has default values if the service fails', async () => {
    const detect = new Detect('WEBOS');
    expect(await detect.getDeviceInfo()).toMatchObject({ model: '', isUHD: false });
    responses['luna://com.webos.service.tv.systemproperty/getSystemInfo'] = { modelName: '50QNED813QA', UHD: 'true' };
    expect(await detect.getDeviceInfo()).toMatchObject({ model: '50QNED813QA', year: 2022, isUHD: true });
    expect(detect.getDevicePerformanceLevel()).toBe('HIGH');
    // The rejection's reason is the response of the service itself.
    await expect(detect.getUuid()).rejects.toMatchObject({ returnValue: false });
  });
});

test('information about Tizen comes from its own interface', async () => {
  const setStreamingProperty = jest.fn();
  // Holds the listener that the adapter registers below, so that the test can report state changes
  // itself.
  let reportState = (_state: string) => {};
  install('navigator', { userAgent: 'SMART-TV; Tizen 5.5' });
  install('webapis', {
    productinfo: {
      isUdPanelSupported: () => true,
      getRealModel: () => 'UE43T5300',
      getModelCode: () => '19_Standard',
      getFirmware: () => 'f',
    },
    network: {
      NetworkActiveConnectionType: { DISCONNECTED: 0, WIFI: 1 },
      NetworkState: { GATEWAY_DISCONNECTED: 'gone' },
      // 2 is neither DISCONNECTED (0) nor WIFI (1), so the expected connection is "ethernet".
      getActiveConnectionType: () => 2,
      // Lies above the highest level, and is expected to come back as 5.
      getWiFiSignalStrengthLevel: () => 7,
      addNetworkStateChangeListener: (listener: typeof reportState) => {
        reportState = listener;
      },
    },
    avplay: { setStreamingProperty },
  });
  const detect = new Detect('TIZEN');
  expect(await detect.getDeviceInfo()).toMatchObject({ operatingSystem: 'Tizen 5.5', year: 2019, isUHD: true });
  // Reading the device info also switches the player to 4K mode on this UHD panel.
  expect(setStreamingProperty).toHaveBeenCalledWith('SET_MODE_4K', 'TRUE');
  // The two levels differ because the first belongs to the exact model "UE43T5300", and the second
  // to the model code "19_Standard".
  expect([detect.getDevicePerformanceLevel(), detect.getDeviceLevel()]).toEqual(['LOW', 'MID']);
  expect(await detect.getConnectionStatus()).toEqual({ connectionType: 'ethernet', ssid: '' });
  expect(await detect.getWifiSignalStrength()).toBe(5);
  expect(await detect.getWifiFrequency()).toBeNull();

  const statuses: unknown[] = [];
  const stop = addNetworkEventListener({ handleEvent: ({ detail }) => statuses.push(detail?.status) });
  detect.subscribeToNetworkEvents();
  // Lets pending promise callbacks run, so that the adapter's listener is in place before the
  // first state is reported.
  await new Promise((resolve) => setImmediate(resolve));
  reportState('gone');
  reportState('back');
  stop();
  expect(statuses).toEqual(['disconnect', 'connect']);
});

test('VIDAA and Sagemcom report their connection, and Sagemcom works without its object factory', async () => {
  install('Hisense_GetNetType', () => 'wireless');
  expect(await new Detect('VIDAA').getConnectionStatus()).toEqual({ connectionType: 'wifi', ssid: '' });
  install('navigator', { onLine: false });
  expect(await new Detect('SAGEMCOM').getConnectionStatus()).toMatchObject({ connectionType: 'disconnected' });
  expect(new Detect('SAGEMCOM').getUuid()).toBe('N/A');
});

// Upper and lower case matter: "43uk6450plc" isn't recognized and gets the year 0 and the level
// HIGH, like the empty model.
test.each([
  ['OLED55C9PLA', 2019, 'HIGH'],
  ['OLED65CX6LA', 2020, 'HIGH'],
  ['43NANO786QA', 2022, 'LOW'],
  ['43UK6450PLC', 2018, 'MID'],
  ['43uk6450plc', 0, 'HIGH'],
  ['43UR78', 2023, 'MID'],
  ['55SM8600PLA', 2019, 'LOW'],
  ['LG43CK', 2018, 'LOW'],
  ['43CK', 2018, 'HIGH'],
  ['', 0, 'HIGH'],
])('the webOS model "%s" is from %d and has the level %s', (model, year, level) => {
  expect([getYearFromModel(model), getWebOsDeviceLevel(model)]).toEqual([year, level]);
});

test('the year of a VIDAA device is known from its chipset', () => {
  // "constructor" is a property that plain objects inherit, so it checks that the lookup only
  // finds real chipsets.
  expect([getYearByChipset('MT9602'), getYearByChipset('constructor')]).toEqual([2021, 0]);
});

test.each([
  [[30, 45, 60, 500, 20], 5],
  [[10, 80, 120, 300], 3],
  [[50], 4],
  [[400], 1],
  [[], 1],
])('with latencies of %j ms, the network has the level %d', async (latencies, level) => {
  // Replaces the real clock. It only moves when a response arrives, so each measured latency is
  // exactly the number in the table.
  let nowMs = 0;
  jest.spyOn(performance, 'now').mockImplementation(() => nowMs);
  // Requests beyond the listed latencies fail, so the empty list stands for a network without any
  // response.
  const responses = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'));
  for (const latency of latencies) {
    responses.mockImplementationOnce(async () => {
      nowMs += latency;
      return new Response();
    });
  }
  expect(await calculateWifiSignal()).toBe(level);
});
