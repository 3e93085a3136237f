import { RefreshControl as PlatformRefreshControl, type RefreshControlProps } from 'react-native';
import { whiteTransparent } from 'src/config/colors';

export function RefreshControl(props: RefreshControlProps) {
  return <PlatformRefreshControl tintColor={whiteTransparent(1)} {...props} />;
}
