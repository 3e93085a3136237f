import { isIos } from 'src/platform/os';
import { AppleTVProviderSSO } from 'src/platform/tvProvider';
import { SCREEN } from 'src/services/navigation/screens';

/** Where the user signs on: with the iOS device's TV provider if they have and allow one, else on the operator's page. */
export async function chooseSignOnScreen(): Promise<SCREEN.TV_PROVIDER_SSO_LOGIN | SCREEN.SSO_LOGIN> {
  const isGranted = isIos() && (await AppleTVProviderSSO.checkAccessStatus(true).catch(() => false));
  return isGranted ? SCREEN.TV_PROVIDER_SSO_LOGIN : SCREEN.SSO_LOGIN;
}
