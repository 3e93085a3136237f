import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { DialogWindow } from 'src/components/dialogs/DialogWindow';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { commonStyles } from 'src/components/theme/commonStyles';
import { selectDefaultPageStyle } from 'src/store/config/selectors';
import { selectIfLogoutRequestPending } from 'src/store/user/selectors';

/** Covers the client while it signs the user out. */
export function LoadingModal() {
  const isLoggingOut = useSelector(selectIfLogoutRequestPending);
  const { backgroundColor } = useSelector(selectDefaultPageStyle);
  if (!isLoggingOut) return null;
  return (
    <DialogWindow animationType="none">
      <View style={[commonStyles.flex, commonStyles.centerItems, { backgroundColor }]}>
        <LoadingCircle testID={APPIUM_KEYS.LOADING.SPINNER} />
      </View>
    </DialogWindow>
  );
}
