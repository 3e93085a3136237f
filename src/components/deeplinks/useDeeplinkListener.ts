import { useEffect } from 'react';
import { onUrl } from 'src/platform/linking';
import { useDeeplink } from './useDeeplink';

/** Follows the links that arrive while the client is running. */
export function useDeeplinkListener() {
  const { handleDeeplink } = useDeeplink();
  useEffect(() => onUrl((link) => handleDeeplink(link, true, true)), [handleDeeplink]);
}
