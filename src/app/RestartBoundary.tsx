import { Component, type PropsWithChildren } from 'react';
import { DialogView } from 'src/components/dialogs/DialogView';
import { hideBootSplash } from 'src/platform/bootSplash';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { SHARED_TEXT_KEYS } from 'src/translations/keys/sharedTextKeys';

const { AG99 } = APPLICATION_ERRORS;

/**
 * Catches errors that no screen's own error boundary has caught. Instead of an empty window, the user sees a dialog
 * that restarts the client.
 */
export class RestartBoundary extends Component<PropsWithChildren, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: Error) {
    monitoringAgent.recordCrash(error);
    // Usually a screen hides the splash screen. If that screen has failed, nothing else would hide it.
    hideBootSplash();
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <DialogView
        title={AG99.messageExtra1}
        description={AG99.messageExtra2}
        errorCode={AG99.messageErrorCode}
        actionButtonTitle={SHARED_TEXT_KEYS.BUTTON_RETRY}
        actionButtonOnPress={() => this.setState({ hasFailed: false })}
      />
    );
  }
}
