import { useEffect } from 'react';
import { ActionBannerIcons } from 'src/components/banner/ActionBannerIcons';
import { useActionBanner } from 'src/components/banner/useActionBanner';
import { useDeeplink } from 'src/components/deeplinks/useDeeplink';
import type { PageStyling } from 'src/config/types';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';

/** Follows a link that plays. One whose content can't be had opens nothing, and the viewer is told so. */
export function useGuideLinks(pageStyle: PageStyling) {
  const { handleDeeplink, error, stripeError } = useDeeplink();
  const { showBanner } = useActionBanner();
  const tell = useLatestFunction((failure: unknown) => {
    if (failure) showBanner({ pageStyle, icon: ActionBannerIcons.INFO, message: SHARED_TEXT_KEYS.ERR_GENERIC_HEADER });
  });
  useEffect(() => tell(error), [error]);
  useEffect(() => tell(stripeError), [stripeError]);
  return handleDeeplink;
}
