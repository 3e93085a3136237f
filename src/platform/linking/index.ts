import { Linking } from 'react-native';
import { isSafeToOpen } from './isSafeToOpen';
import { openOnce } from './openOnce';
import type { LinkingService } from './types';

export const { getInitialUrl, onUrl, openUrl }: LinkingService = {
  getInitialUrl: () => Linking.getInitialURL(),

  onUrl(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },

  openUrl: openOnce(async (url) => {
    if (!isSafeToOpen(url)) throw new Error('This kind of address is never opened');
    await Linking.openURL(url);
  }),
};
