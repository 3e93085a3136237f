import { renderHook } from '@testing-library/react-native';
import { buildSettings } from 'src/environments/buildSettings';
import { useAboutDataSource } from './useAboutDataSource';

test.each([
  ['offered', 'https://ip.test'],
  ['left out in a build without the service for it', ''],
])('the IP address is %s', (_, url) => {
  jest.replaceProperty(buildSettings, 'IP_ECHO_URL', url);
  const ids = renderHook(() => useAboutDataSource()).result.current.map(({ id }) => id);
  expect(ids.includes('SETTINGS_SYSTEM_INFORMATION_IP_ADDRESS')).toBe(!!url);
});
