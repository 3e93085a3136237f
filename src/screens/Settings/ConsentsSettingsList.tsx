import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { DialogView } from 'src/components/dialogs/DialogView';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { ConsentAction, type UserConsent } from 'src/services/data-manager/customer/types';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import type { SCREEN } from 'src/services/navigation/screens';
import { requestFailure } from 'src/store/core/requestStatus';
import { getUserConsents, resetErrorStateSetConsents, updateUserConsents } from 'src/store/user/actions';
import {
  selectChangeConsentsStatus,
  selectUserGetConsents,
  selectUserGetConsentsStatus,
} from 'src/store/user/selectors';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_PRIVACY_SET } from 'src/tracking/events/eventNames';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import type { ScreenProps } from '../screenProps';
import { SettingsList } from './SettingsList';
import { useSettingsHeader } from './useSettingsHeader';

const { AC01 } = APPLICATION_ERRORS;

/** What the user allows the operator to do. An answer is sent as soon as it is given. */
export function ConsentsSettingsList({ navigation }: ScreenProps<SCREEN.CONSENTS_SETTINGS_LIST>) {
  useSettingsHeader();
  const dispatch = useDispatch();
  const track = useTracking();
  const consents = useSelector(selectUserGetConsents) ?? [];
  const hasLoadFailed = requestFailure(useSelector(selectUserGetConsentsStatus));
  const hasUpdateFailed = requestFailure(useSelector(selectChangeConsentsStatus).status);

  useEffect(() => {
    dispatch(getUserConsents({ silently: true }));
  }, [dispatch]);

  const answer = ({ id, summary }: UserConsent, isAllowed: boolean) => {
    dispatch(updateUserConsents([{ id, value: isAllowed ? ConsentAction.ACCEPT : ConsentAction.DECLINE }]));
    track(SWRVE_PRIVACY_SET, { preference_name: summary, status: isAllowed ? 'True' : 'False' });
  };

  const rows = consents.map((consent) => ({
    id: consent.id,
    title: consent.summary ?? '',
    subtitle: consent.consentText,
    isOn: consent.value === ConsentAction.ACCEPT,
    onSwitch: (isOn: boolean) => answer(consent, isOn),
    testID: `${APPIUM_KEYS.SETTINGS.CONSENT_ITEM}${consent.id.toLowerCase()}`,
  }));
  return (
    <SettingsList sections={[{ id: 'consents', rows }]}>
      {(hasLoadFailed || hasUpdateFailed) && (
        <DialogView
          title={AC01.messageExtra1}
          description={AC01.messageExtra2}
          showTappableErrorURL
          errorToReport={AC01}
          actionButtonTitle={UI_TEXT_KEYS.OK_BUTTON}
          actionButtonOnPress={() => {
            if (hasUpdateFailed) dispatch(resetErrorStateSetConsents());
            navigation.goBack();
          }}
        />
      )}
    </SettingsList>
  );
}
