import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { ModalConsent } from 'src/components/consents/ModalConsent';
import { DialogView } from 'src/components/dialogs/DialogView';
import { ForwardIcon } from 'src/components/images/icons';
import { SettingsRowItem } from 'src/components/settings/SettingsRowItem';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { ConsentAction, type UserConsent } from 'src/services/data-manager/consents';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { useTranslate } from 'src/services/locale/useTranslate';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import type { SCREEN } from 'src/services/navigation/screens';
import { requestFailure } from 'src/store/core/requestStatus';
import { getUserConsents, resetErrorStateSetConsents, updateUserConsents } from 'src/store/user/actions';
import {
  selectChangeConsentsStatus,
  selectUserCountryCode,
  selectUserGetConsents,
  selectUserGetConsentsStatus,
} from 'src/store/user/selectors';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_PRIVACY_SET } from 'src/tracking/events/eventNames';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import type { ScreenProps } from '../screenProps';
import { SettingsScrollPage } from './SettingsScrollPage';
import { useSettingsHeader } from './useSettingsHeader';

const { AC01 } = APPLICATION_ERRORS;
const texts = LANGUAGE_KEYS.CONSENTS;
const testIds = APPIUM_KEYS.SETTINGS;

const answerHints = {
  [ConsentAction.ACCEPT]: texts.SETTINGS_CONSENT_ACCEPTED_HINT,
  [ConsentAction.DECLINE]: texts.SETTINGS_CONSENT_DECLINED_HINT,
};

/**
 * The id of a statement about audience measurement, which the list also contains in the countries below. Users can only
 * read it, and the back end doesn't know it.
 */
const PRIVACY_STATEMENT_ID = 'PRIVACY_STATEMENT_NIELSEN';
const COUNTRIES_WITH_STATEMENT = ['se', 'dk'];

/** The consents that the operator asks for. Each answer is sent at once. */
export function ConsentsSettingsList({ navigation }: ScreenProps<SCREEN.CONSENTS_SETTINGS_LIST>) {
  useSettingsHeader();
  const dispatch = useDispatch();
  const track = useTracking();
  const pageStyle = usePageStyleOfOwnScreen();
  const consents = useListedConsents();
  const [openId, setOpenId] = useState<string>();
  const open = consents.find(({ id }) => id === openId);
  const hasLoadFailed = requestFailure(useSelector(selectUserGetConsentsStatus));
  const hasUpdateFailed = requestFailure(useSelector(selectChangeConsentsStatus).status);

  const close = () => setOpenId(undefined);
  const answer = ({ id, summary }: UserConsent, value: ConsentAction) => {
    if (id !== PRIVACY_STATEMENT_ID) {
      dispatch(updateUserConsents([{ id, value }]));
      track(SWRVE_PRIVACY_SET, { preference_name: summary, status: value === ConsentAction.ACCEPT ? 'True' : 'False' });
    }
    close();
  };
  const leaveAfterFailure = () => {
    if (hasUpdateFailed) dispatch(resetErrorStateSetConsents());
    // Loads the consents again, so that the same error doesn't appear on the next visit here. The settings page, to
    // which the user returns, only loads them when it opens.
    if (hasLoadFailed) dispatch(getUserConsents({ silently: true }));
    leaveScreen(navigation);
  };

  return (
    <SettingsScrollPage
      dialogs={
        <>
          {open && (
            <ModalConsent
              title={open.summary ?? ''}
              description={open.consentText ?? ''}
              pageStyle={pageStyle}
              isLocalConsent={open.id === PRIVACY_STATEMENT_ID}
              cancelButtonIsPrimary={open.value === ConsentAction.DECLINE}
              actionButtonOnPress={() => answer(open, ConsentAction.ACCEPT)}
              cancelButtonOnPress={() => answer(open, ConsentAction.DECLINE)}
              closeButtonOnPress={close}
              acceptButtonTestId={`${testIds.CONSENT_BUTTON_ACCEPT}${open.consentText?.toLowerCase()}`}
              declineButtonTestId={`${testIds.CONSENT_BUTTON_DECLINE}${open.consentText?.toLowerCase()}`}
            />
          )}
          {(hasLoadFailed || hasUpdateFailed) && (
            <DialogView
              title={AC01.messageExtra1}
              description={AC01.messageExtra2}
              showTappableErrorURL
              errorToReport={AC01}
              actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
              actionButtonOnPress={leaveAfterFailure}
            />
          )}
        </>
      }
    >
      {consents.map((consent) => (
        <SettingsRowItem
          key={consent.id}
          item={{ title: consent.summary, testID: `${testIds.CONSENT_ITEM}${consent.id.toLowerCase()}` }}
          subTitle={answerHints[consent.value]}
          SvgRightImage={ForwardIcon}
          bodyColor={pageStyle.bodyColor}
          onPress={() => setOpenId(consent.id)}
        />
      ))}
    </SettingsScrollPage>
  );
}

function useListedConsents(): UserConsent[] {
  const translate = useTranslate();
  const consents = useSelector(selectUserGetConsents) ?? [];
  if (!COUNTRIES_WITH_STATEMENT.includes(useSelector(selectUserCountryCode))) return consents;
  const statement: UserConsent = {
    id: PRIVACY_STATEMENT_ID,
    summary: translate(texts.SCREEN_PRIVACY_STATEMENT_TITLE),
    consentText: translate(texts.SCREEN_PRIVACY_STATEMENT_BODY),
    requestAnswer: false,
    value: ConsentAction.ACCEPT,
  };
  return [...consents, statement];
}
