import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import type { ContentMetadata } from 'src/services/content/types';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { useNewRelicContentData } from 'src/tracking/monitoring/useNewRelicContentData';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

interface DetailsErrorDialogProps {
  item: ContentMetadata;
  isDeeplink: boolean;
  onLeave: () => void;
}

/** Shown instead of the page if its item can't be loaded. A link, for example, may contain an id that doesn't exist. */
export function DetailsErrorDialog({ item, isDeeplink, onLeave }: DetailsErrorDialogProps) {
  const { newRelicContentData } = useNewRelicContentData(item);
  return (
    <DialogView
      {...errorDialogProps(isDeeplink ? APPLICATION_ERRORS.AG02 : APPLICATION_ERRORS.AM02)}
      contentData={newRelicContentData}
      showTappableErrorURL
      actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
      actionButtonOnPress={onLeave}
      cancelButtonOnPress={onLeave}
    />
  );
}
