import { Linking } from 'react-native';
import { getInitialUrl, onUrl } from '.';

test('the link with which Expo starts a development build is ignored, at the start and later', async () => {
  const links = ['com.skyvanta.go://expo-development-client/?url=http%3A%2F%2F192.0.2.1%3A8081', 'tavorin://menu/1'];
  const listener = jest.fn();
  onUrl(listener);
  const [, emit] = jest.mocked(Linking.addEventListener).mock.lastCall ?? [];
  const launches: (string | null)[] = [];
  for (const url of links) {
    jest.mocked(Linking.getInitialURL).mockResolvedValueOnce(url);
    launches.push(await getInitialUrl());
    emit?.({ url });
  }
  expect(launches).toEqual([null, 'tavorin://menu/1']);
  expect(listener.mock.calls).toEqual([['tavorin://menu/1']]);
});
