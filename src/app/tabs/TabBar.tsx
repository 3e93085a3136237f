import { type ComponentProps, memo } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tabBarStyles } from 'src/components/banner/tabBarStyles';
import { SafeAreaView } from 'src/components/header/SafeAreaView';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { isTablet } from 'src/platform/screen/scaling';
import { Tabs } from './Tabs';

interface TabBarProps extends Omit<ComponentProps<typeof Tabs>, 'bodyColor'> {
  forceHide?: boolean;
}

export const TabBar = memo(function TabBar({ forceHide = false, ...tabsProps }: TabBarProps) {
  const { bottom } = useSafeAreaInsets();
  const { backgroundColor, bodyColor } = usePageStyleFromTitle();
  if (forceHide) return null;
  return (
    <View style={{ backgroundColor }}>
      <SafeAreaView
        edges={['bottom']}
        mode="margin"
        role="tablist"
        style={[
          tabBarStyles.container,
          isTablet && tabBarStyles.tabletContainer,
          // The buttons are as high as the bar with its border.
          { backgroundColor, overflow: 'hidden' },
          bottom > 0 && { marginTop: -bottom },
        ]}
      >
        <Tabs {...tabsProps} bodyColor={bodyColor} />
      </SafeAreaView>
    </View>
  );
});
