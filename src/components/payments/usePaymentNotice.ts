import { ActionBannerIcons } from 'src/components/banner/ActionBannerIcons';
import { useActionBanner } from 'src/components/banner/useActionBanner';
import type { PageStyling } from 'src/config/types';
import { useTracking } from 'src/tracking/context/useTracking';
import {
  PURCHASE_RENT_FAILURE_RESPONSE,
  SWRVE_BUY_SUCCESSFUL,
  SWRVE_BUY_UNSUCCESSFUL,
  SWRVE_RENT_SUCCESSFUL,
  SWRVE_RENT_UNSUCCESSFUL,
} from 'src/tracking/events/eventNames';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import type { Payment, PaymentOutcome } from './payment';

const BAD_REQUEST = 400;

/** Returns a function that tells the user, and the analytics, what has become of a payment. */
export function usePaymentNotice(pageStyle: PageStyling) {
  const track = useTracking();
  const { showBanner } = useActionBanner();

  return (outcome: PaymentOutcome, { isRent, attributes }: Pick<Payment, 'isRent' | 'attributes'>, status?: number) => {
    if (outcome === 'pending') {
      showBanner({ message: UI_TEXT_KEYS.NOTIFICATION_PURCHASE_PENDING, pageStyle });
    } else if (outcome === 'failed') {
      showBanner({ message: UI_TEXT_KEYS.NOTIFICATION_PURCHASED_FAILED, pageStyle });
      const { bad_request, product_cant_be_purchased } = PURCHASE_RENT_FAILURE_RESPONSE;
      track(isRent ? SWRVE_RENT_UNSUCCESSFUL : SWRVE_BUY_UNSUCCESSFUL, {
        ...attributes,
        failure_reason: status === BAD_REQUEST ? bad_request : product_cant_be_purchased,
      });
    } else {
      const icon = ActionBannerIcons.CHECKMARK;
      showBanner({ message: UI_TEXT_KEYS.NOTIFICATION_PURCHASED_SUCCESFUL, icon, fillColor: 'transparent', pageStyle });
      // An item that the user owned already was reported when it was paid for.
      if (outcome === 'paid') track(isRent ? SWRVE_RENT_SUCCESSFUL : SWRVE_BUY_SUCCESSFUL, attributes);
    }
  };
}
