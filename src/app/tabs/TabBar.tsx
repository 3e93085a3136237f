import { type ComponentProps, memo, useState } from 'react';
import { View } from 'react-native';
import { tabBarStyles } from 'src/components/banner/tabBarStyles';
import { useHasAppeared } from 'src/components/dialogs/useHasAppeared';
import { SafeAreaView } from 'src/components/header/SafeAreaView';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { useReachability } from 'src/platform/reachability';
import { isTablet } from 'src/platform/screen/scaling';
import { Tabs } from './Tabs';

interface TabBarProps extends Omit<ComponentProps<typeof Tabs>, 'bodyColor'> {
  forceHide?: boolean;
}

/** Leaves space for the safe area at the bottom, so that the pages in the tabs don't have to. */
export const TabBar = memo(function TabBar({ forceHide = false, ...tabsProps }: TabBarProps) {
  const { backgroundColor, bodyColor } = usePageStyleFromTitle();
  const acceptsPresses = useAcceptsPresses();
  if (forceHide) return null;
  return (
    <View pointerEvents={acceptsPresses ? 'auto' : 'none'} style={{ backgroundColor }}>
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

/**
 * The dialog about a lost connection disappears by itself, and its button lies above the tabs. So for a moment after that,
 * a press is still meant for the dialog. A client that has always been connected had no such dialog, and doesn't wait.
 */
function useAcceptsPresses(): boolean {
  const isConnected = useReachability().isConnected !== false;
  const hasAppeared = useHasAppeared(isConnected);
  const [wasOffline, setWasOffline] = useState(false);
  if (!isConnected && !wasOffline) setWasOffline(true);
  return hasAppeared || !wasOffline;
}
