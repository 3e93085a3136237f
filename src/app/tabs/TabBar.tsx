import { type ComponentProps, memo } from 'react';
import { View } from 'react-native';
import { tabBarStyles } from 'src/components/banner/tabBarStyles';
import { SafeAreaView } from 'src/components/header/SafeAreaView';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { isTablet } from 'src/platform/screen/scaling';
import { Tabs } from './Tabs';

interface TabBarProps extends Omit<ComponentProps<typeof Tabs>, 'bodyColor'> {
  forceHide?: boolean;
}

/** It keeps the lower edge's inset clear, so that no page in a tab has to. */
export const TabBar = memo(function TabBar({ forceHide = false, ...tabsProps }: TabBarProps) {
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
        ]}
      >
        <Tabs {...tabsProps} bodyColor={bodyColor} />
      </SafeAreaView>
    </View>
  );
});
