import { useEffect, useState } from 'react';
import { DialogView } from 'src/components/dialogs/DialogView';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { bindNoInternetModal, resumePausedRequests } from './interceptorNoInternet';

/**
 * Offers to retry the requests that are paused without a connection, until one of them gets a response. It never
 * appears today, because no HTTP client uses `interceptorNoInternet`.
 */
export function NoInternetConnectionModal() {
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => bindNoInternetModal(setIsVisible), []);
  if (!isVisible) return null;
  return (
    <DialogView
      title="ERR_NO_INTERNET_TITLE"
      description="ERR_NO_INTERNET_BODY"
      actionButtonTitle={LANGUAGE_KEYS.TRY_AGAIN_BUTTON}
      actionButtonOnPress={resumePausedRequests}
    />
  );
}
