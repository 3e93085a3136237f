import { useEffect } from 'react';
import { ActionBannerIcons } from 'src/components/banner/ActionBannerIcons';
import { useActionBanner } from 'src/components/banner/useActionBanner';
import { useDeeplink } from 'src/components/deeplinks/useDeeplink';
import type { PageStyling } from 'src/config/types';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';

/** Returns a function that opens a link to play something. If its content can't be loaded, a banner tells the user. */
export function useGuideLinks(pageStyle: PageStyling) {
  const { handleDeeplink, error, stripeError } = useDeeplink();
  const { showBanner } = useActionBanner();
  const showError = useStableCallback((failure: unknown) => {
    if (failure) showBanner({ pageStyle, icon: ActionBannerIcons.INFO, message: SHARED_TEXT_KEYS.ERR_GENERIC_HEADER });
  });
  useEffect(() => showError(error), [error]);
  useEffect(() => showError(stripeError), [stripeError]);
  return handleDeeplink;
}
