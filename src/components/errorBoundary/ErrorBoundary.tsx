import { useNavigation } from '@react-navigation/native';
import { Component, type ComponentType, type PropsWithChildren } from 'react';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

type AnyComponent = ComponentType<any>;

interface ErrorBoundaryState {
  error?: Error;
  component: AnyComponent;
}

/** If a screen throws while rendering, this shows an error dialog instead, until the user goes back. */
export class ErrorBoundary extends Component<PropsWithChildren<{ component: AnyComponent }>, ErrorBoundaryState> {
  override state: ErrorBoundaryState = { component: this.props.component };

  static getDerivedStateFromError(error: Error): Partial<ErrorBoundaryState> {
    return { error };
  }

  override componentDidCatch() {
    const { displayName, name } = this.state.component;
    console.error(`Component ${displayName ?? name} has an error`);
  }

  override render() {
    return this.state.error ? <ScreenErrorDialog error={this.state.error} /> : this.props.children;
  }
}

const { AG99 } = APPLICATION_ERRORS;

function ScreenErrorDialog({ error }: { error: Error }) {
  const navigation = useNavigation();
  return (
    <DialogView
      {...errorDialogProps(AG99)}
      errorCode={`${AG99.messageErrorCode} - ${error}`}
      showTappableErrorURL
      actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
      actionButtonOnPress={() => {
        if (navigation.canGoBack()) navigation.goBack();
      }}
    />
  );
}
