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

/** Leaves space for the safe area at the bottom, so that the pages in the tabs don't have to. */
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
          // The buttons are as high as the whole bar, but its border leaves one point less inside. `overflow` cuts off
          // the point that would stick out.
          { backgroundColor, overflow: 'hidden' },
        ]}
      >
        <Tabs {...tabsProps} bodyColor={bodyColor} />
      </SafeAreaView>
    </View>
  );
});
