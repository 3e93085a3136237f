import { Linking } from 'react-native';
import { isSafeToOpen } from './isSafeToOpen';
import { openOnce } from './openOnce';
import type { LinkingService } from './types';

/**
 * Expo starts a development build with a link of its own, `…://expo-development-client/?url=…`, which the client must
 * ignore.
 */
const isLink = (url: string | null) => !url?.includes('://expo-development-client/');

export const { getInitialUrl, onUrl, openUrl }: LinkingService = {
  async getInitialUrl() {
    const url = await Linking.getInitialURL();
    return isLink(url) ? url : null;
  },

  onUrl(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => isLink(url) && listener(url));
    return () => subscription.remove();
  },

  openUrl: openOnce(async (url) => {
    if (!isSafeToOpen(url)) throw new Error('This kind of address is never opened');
    await Linking.openURL(url);
  }),
};
