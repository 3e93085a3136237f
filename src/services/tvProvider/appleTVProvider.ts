import { AppleTVProviderSSO } from 'src/platform/tvProvider';

/**
 * Requests the sign-on data of the user's TV provider account from iOS: a JSON text with `authCode` and `clientId`.
 * Rejects without an error if the user denies access to the account.
 */
export async function tryLoginWithAppleTVProvider(
  accessFlag = false,
  requestFlag = true,
): Promise<string | null | undefined> {
  const isGranted = await AppleTVProviderSSO.checkAccessStatus(accessFlag);
  if (!isGranted) return Promise.reject();
  const authentication = await AppleTVProviderSSO.enqueueAuthenticationRequest(requestFlag);
  return AppleTVProviderSSO.enqueueMetadataRequest(requestFlag, authentication);
}

/** What a failure code of the TV-provider account means. Nothing in the client calls this function. */
export function getAppleSSOState(code: string): string | undefined {
  switch (code) {
    case '0':
      return 'Not Allowed';
    case '1':
    case '7':
      return 'TVP not supported';
    case '3':
    case '4':
    case '5':
    case '6':
      return 'Login failure';
    default:
      return undefined;
  }
}
