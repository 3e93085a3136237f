import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { ModalConsent } from 'src/components/consents/ModalConsent';
import { DialogView } from 'src/components/dialogs/DialogView';
import { errorDialogProps } from 'src/components/dialogs/errorDialogProps';
import { NoInternetConnectionDialog } from 'src/components/dialogs/NoInternetConnectionDialog';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { useReachability } from 'src/platform/reachability';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { ConsentAction, type ConsentAnswer, type UserConsent } from 'src/services/data-manager/consents';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { ErrorCodeType, errorCodeWithServerCode, type FailedRequest } from 'src/services/errors/formattingErrorCode';
import { RequestStatus } from 'src/store/core/types';
import { resetErrorStateSetConsents, updateUserConsents } from 'src/store/user/actions';
import { selectChangeConsentsStatus, selectUserGetConsents } from 'src/store/user/selectors';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_PRIVACY_SET } from 'src/tracking/events/eventNames';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

interface ConsentsScreenProps {
  /**
   * Called when there is no consent left to answer, or when the answers could not be sent. This can happen more than
   * once.
   */
  onConsentsFinishAction?: () => void;
}

const { AC01 } = APPLICATION_ERRORS;

/** Asks for the consents that the back end wants answered, one by one, and sends the answers together. */
export function ConsentsScreen({ onConsentsFinishAction }: ConsentsScreenProps) {
  const dispatch = useDispatch();
  const track = useTracking();
  const { isConnected } = useReachability();
  const pageStyle = usePageStyleFromTitle();
  const consents = useSelector(selectUserGetConsents);
  const { status, error } = useSelector(selectChangeConsentsStatus);
  const [answers, setAnswers] = useState<ConsentAnswer[]>([]);
  const [shouldReport, setShouldReport] = useState(true);

  // The list may change while the user answers: some questions may have been answered on another device.
  const asked = consents?.find(({ id, requestAnswer }) => requestAnswer && !answers.some((answer) => answer.id === id));
  const areAllAnswered = answers.length > 0 && !asked;
  const isFinished = status === RequestStatus.SUCCESS || (answers.length === 0 && !asked);

  const finish = useStableCallback(() => onConsentsFinishAction?.());
  useEffect(() => {
    if (isFinished) finish();
  }, [isFinished]);
  const send = useStableCallback(() => dispatch(updateUserConsents(answers)));
  useEffect(() => {
    if (areAllAnswered) send();
  }, [areAllAnswered]);

  const answer = ({ id, summary }: UserConsent, isAccepted: boolean) => {
    setAnswers([...answers, { id, value: isAccepted ? ConsentAction.ACCEPT : ConsentAction.DECLINE }]);
    track(SWRVE_PRIVACY_SET, { preference_name: summary, status: isAccepted ? 'True' : 'False' });
  };

  if (status === RequestStatus.FAILURE) {
    return (
      <DialogView
        {...errorDialogProps(AC01)}
        errorCode={errorCodeWithServerCode({
          errorType: ErrorCodeType.APPLICATION,
          errorCode: '014',
          serverError: error as FailedRequest,
        })}
        showTappableErrorURL
        actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
        actionButtonOnPress={() => {
          // The start continues without the answers: the back end asks again next time.
          dispatch(resetErrorStateSetConsents());
          onConsentsFinishAction?.();
        }}
      />
    );
  }
  // A question that arrives while the answers are being sent is left for the next start.
  if (isFinished || !asked || status === RequestStatus.PENDING) return null;
  if (isConnected === false) {
    return <NoInternetConnectionDialog shouldReport={shouldReport} setShouldReport={setShouldReport} />;
  }
  return (
    <ModalConsent
      consentId={asked.id}
      title={asked.summary ?? ''}
      description={asked.consentText ?? ''}
      pageStyle={pageStyle}
      actionButtonOnPress={() => answer(asked, true)}
      cancelButtonOnPress={() => answer(asked, false)}
    />
  );
}
