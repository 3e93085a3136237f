import { useMemo } from 'react';
import { ActionBannerIcons } from 'src/components/banner/ActionBannerIcons';
import { useActionBanner } from 'src/components/banner/useActionBanner';
import type { PageStyling } from 'src/config/types';
import { ItemBookmarkIdType } from 'src/services/content/enumerations';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

const TEXTS = LANGUAGE_KEYS.REMOVE_BOOKMARK;

/**
 * Returns the callbacks for the removal of an item from the row "Continue watching". They show a banner with the
 * result. After a successful removal, `onRefresh` reloads the row.
 */
export function useRemovalBanner(pageStyle: PageStyling, onRefresh?: (isSoft: boolean) => void) {
  const { showBanner } = useActionBanner();
  return useMemo(
    () => ({
      onRemoveBookmarkSuccess(type: ItemBookmarkIdType) {
        onRefresh?.(true);
        const message =
          type === ItemBookmarkIdType.SERIES
            ? TEXTS.NOTIFICATION_SUCCESS_REMOVE_SERIES_FROM_CONTINUE_WATCHING
            : TEXTS.NOTIFICATION_SUCCESS_REMOVE_ASSET_FROM_CONTINUE_WATCHING;
        showBanner({ pageStyle, message, icon: ActionBannerIcons.CHECKMARK, fillColor: 'transparent' });
      },
      onRemoveBookmarkFailure() {
        showBanner({ pageStyle, message: TEXTS.NOTIFICATION_REMOVE_ASSET_FROM_CW_ERROR_BODY });
      },
    }),
    [showBanner, pageStyle, onRefresh],
  );
}
