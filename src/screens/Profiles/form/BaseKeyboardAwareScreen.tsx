import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { isIos } from 'src/platform/os';

interface BaseKeyboardAwareScreenProps {
  children: ReactNode;
  viewStyle?: StyleProp<ViewStyle>;
}

/** The frame of the profile forms. It can be scrolled, so that the keyboard never hides a field for good. */
export function BaseKeyboardAwareScreen({ children, viewStyle }: BaseKeyboardAwareScreenProps) {
  const { backgroundColor } = usePageStyleOfOwnScreen();
  return (
    <KeyboardAvoidingView behavior={isIos() ? 'padding' : 'height'} style={[commonStyles.flex, { backgroundColor }]}>
      <ScrollView
        style={{ backgroundColor }}
        contentContainerStyle={commonStyles.flexGrow}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      >
        <SafeAreaView style={[commonStyles.flexGrow, commonStyles.centerItems, viewStyle]}>{children}</SafeAreaView>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}
