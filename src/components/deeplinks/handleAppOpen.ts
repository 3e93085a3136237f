import { openApplication } from 'src/platform/appOpener';
import { isIos } from 'src/platform/os';
import { openDeeplink } from './openDeeplink';

/** Opens another app, or the store's page where it is missing. On iOS `app` is the app's address, "#", the store's. */
export async function handleAppOpen(app: string): Promise<void> {
  if (isIos()) {
    const [address = '', ...storeAddress] = app.split('#');
    await openDeeplink(address, app, storeAddress.join('#'));
    return;
  }
  try {
    await openApplication(app);
  } catch {
    // No app has the package's name as its address, so that this leads to the store.
    await openDeeplink(app, app, app);
  }
}
