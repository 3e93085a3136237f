import { useState } from 'react';
import { useSelector } from 'react-redux';
import { ForwardIcon } from 'src/components/images/icons';
import { SettingsRowItem } from 'src/components/settings/SettingsRowItem';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { SettingsMenuActionType } from 'src/environments/settingsMenuActionType';
import type { SettingsMenuItem } from 'src/environments/types';
import { SCREEN } from 'src/services/navigation/screens';
import { selectCustomerService } from 'src/store/config/selectors';
import type { ScreenProps } from '../screenProps';
import { ModalSupport } from './ModalSupport';
import { SettingsScrollPage } from './SettingsScrollPage';
import { useSettingsHeader } from './useSettingsHeader';

const testIds = APPIUM_KEYS.SETTINGS;

/** The configuration's links to customer service. */
export function SupportPage({ navigation }: ScreenProps<SCREEN.SUPPORT>) {
  useSettingsHeader();
  const pageStyle = usePageStyleOfOwnScreen();
  const links = useSelector(selectCustomerService)?.action.subpages ?? [];
  const [selected, setSelected] = useState<SettingsMenuItem>();

  const open = ({ title, action }: SettingsMenuItem) => {
    const isCustomerService = action.type === SettingsMenuActionType.CUSTOMER_SERVICE;
    navigation.navigate(SCREEN.WEB, {
      uri: action.url,
      name: title,
      linkType: isCustomerService ? 'Customer Service URL' : '',
    });
    setSelected(undefined);
  };

  return (
    <SettingsScrollPage
      dialogs={
        selected && (
          <ModalSupport
            title={selected.title}
            description={selected.hint}
            pageStyle={pageStyle}
            actionButtonOnPress={() => open(selected)}
            cancelButtonOnPress={() => setSelected(undefined)}
            actionButtonTestId={`${testIds.SUPPORT_BUTTON_ACTION}${selected.title.toLowerCase()}`}
            cancelButtonTestId={`${testIds.SUPPORT_BUTTON_CANCEL}${selected.title.toLowerCase()}`}
          />
        )
      }
    >
      {links.map((link) => (
        <SettingsRowItem
          key={link.id}
          item={{ ...link, testID: link.id.toLowerCase() }}
          SvgRightImage={ForwardIcon}
          bodyColor={pageStyle.bodyColor}
          onPress={() => setSelected(link)}
        />
      ))}
    </SettingsScrollPage>
  );
}
