import { ActionButton } from 'src/components/buttons/ActionButton';
import { FramedTextModal, framedButton } from 'src/components/dialogs/FramedTextModal';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { SETTINGS_CUSTOMER_SERVICE_VISIT_PAGE_BUTTON } from 'src/config/settingsTextKeys';
import type { PageStyling } from 'src/config/types';

interface ModalSupportProps {
  /** Text keys, or the texts themselves. */
  title: string;
  description?: string;
  pageStyle: PageStyling;
  actionButtonOnPress: () => void;
  cancelButtonOnPress: () => void;
  actionButtonTestId?: string;
  cancelButtonTestId?: string;
}

/** Describes a link to customer service, and has a button to open it. */
export const ModalSupport = ({ title, description, pageStyle, ...handlers }: ModalSupportProps) => (
  <FramedTextModal
    title={title}
    color={pageStyle.bodyColor}
    onClose={handlers.cancelButtonOnPress}
    closeTestID={handlers.cancelButtonTestId}
    buttons={
      <ActionButton
        title={SETTINGS_CUSTOMER_SERVICE_VISIT_PAGE_BUTTON}
        onPress={handlers.actionButtonOnPress}
        primaryButton
        buttonStyle={framedButton.button}
        testID={handlers.actionButtonTestId}
      />
    }
  >
    {description && (
      <StyledText category="body1" style={{ color: pageStyle.bodyColor }}>
        <LocalizedText textKey={description} />
      </StyledText>
    )}
  </FramedTextModal>
);
