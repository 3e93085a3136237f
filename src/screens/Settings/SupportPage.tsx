import { useSelector } from 'react-redux';
import { SCREEN } from 'src/services/navigation/screens';
import { selectCustomerService } from 'src/store/config/selectors';
import type { ScreenProps } from '../screenProps';
import { SettingsList } from './SettingsList';
import { useSettingsHeader } from './useSettingsHeader';

/** The configuration's links to customer service. */
export function SupportPage({ navigation }: ScreenProps<SCREEN.SUPPORT>) {
  useSettingsHeader();
  const links = useSelector(selectCustomerService)?.action.subpages ?? [];
  const rows = links.map(({ id, title, hint, action }) => ({
    id,
    title,
    subtitle: hint,
    opensPage: true,
    onPress: () => navigation.navigate(SCREEN.WEB, { uri: action.url, name: title, linkType: 'Customer Service URL' }),
  }));
  return <SettingsList sections={[{ id: 'links', rows }]} />;
}
