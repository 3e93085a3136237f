import { isIos } from 'src/platform/os';
import { AppleTVProviderSSO } from 'src/platform/tvProvider';
import { SCREEN } from 'src/services/navigation/screens';

/**
 * Returns the screen for signing on. On iOS that is the one for the device's TV provider, if there is one and the user
 * allows access to it. In all other cases it is the operator's page.
 */
export async function chooseSignOnScreen(): Promise<SCREEN.TV_PROVIDER_SSO_LOGIN | SCREEN.SSO_LOGIN> {
  const isGranted = isIos() && (await AppleTVProviderSSO.checkAccessStatus(true).catch(() => false));
  return isGranted ? SCREEN.TV_PROVIDER_SSO_LOGIN : SCREEN.SSO_LOGIN;
}
