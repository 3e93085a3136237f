import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';

interface SettingsScrollPageProps {
  children: ReactNode;
  frame?: ViewStyle;
  /** Dialogs above the page. */
  dialogs?: ReactNode;
}

/** The frame of a settings page: its background, margins and scrolling. */
export function SettingsScrollPage({
  children,
  frame = commonStyles.settingsContainer,
  dialogs,
}: SettingsScrollPageProps) {
  const { backgroundColor } = usePageStyleOfOwnScreen();
  return (
    <View style={[commonStyles.flex, { backgroundColor }]}>
      <ScrollView
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[frame, styles.content]}
      >
        {children}
      </ScrollView>
      {dialogs}
    </View>
  );
}

const styles = StyleSheet.create({
  // The content must be as high as its rows, even if the window is lower. The page then scrolls.
  content: { flex: 0, flexGrow: 1, paddingBottom: 24 },
});
