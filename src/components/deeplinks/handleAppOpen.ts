import { openApplication } from 'src/platform/appOpener';
import { isIos } from 'src/platform/os';
import { openDeeplink } from './openDeeplink';

/**
 * Opens another app, or its page in the store if the app isn't installed. On iOS, `app` consists of the app's address,
 * "#" and the address of its page in the store.
 */
export async function handleAppOpen(app: string): Promise<void> {
  if (isIos()) {
    const [address = '', ...storeAddress] = app.split('#');
    await openDeeplink(address, app, storeAddress.join('#'));
    return;
  }
  try {
    await openApplication(app);
  } catch {
    // `app` is a package name, which no app can open as an address. So `openDeeplink` opens the store.
    await openDeeplink(app, app, app);
  }
}
