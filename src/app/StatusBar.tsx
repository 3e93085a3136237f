import { StatusBar as SystemStatusBar } from 'react-native';
import { useSelector } from 'react-redux';
import { selectBackground } from 'src/store/config/selectors';

export function StatusBar() {
  const background = useSelector(selectBackground);
  return <SystemStatusBar barStyle="light-content" backgroundColor={background} />;
}
