import { StackActions } from '@react-navigation/native';
import { memo, useCallback } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getConfig } from 'src/store/config/actions';
import { selectHomeTab } from 'src/store/config/selectors';
import { setAppLanguage } from 'src/store/user/actions';
import { EventName, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { type OnTabPress, Tab, type TabRoute, type TabSession } from './Tab';

export interface TabNavigation {
  getState(): { routes: TabRoute[] };
  navigate(name: string): void;
  dispatch(action: object): void;
}

interface TabsProps extends TabSession {
  state: { index: number; routes: TabRoute[] };
  navigation: TabNavigation;
  bodyColor?: string;
}

export const Tabs = memo(function Tabs({ state, navigation, bodyColor, ...session }: TabsProps) {
  const dispatch = useDispatch();
  const homeTab = useSelector(selectHomeTab);

  const onPress: OnTabPress = useCallback(
    (route, isFocused, index, isGuest, updatedConfigAvailable, currentLanguage) => {
      if (route.name === homeTab) {
        TimeTrackingService.startTrackTime(EventName.SHOW_HOMESCREEN);
      }
      if (index === 0 && updatedConfigAvailable) {
        // Handle the press first, because the new configuration may replace all tabs.
        queueMicrotask(() => {
          dispatch(getConfig({ isGuest, applyNewConditions: true }));
          dispatch(setAppLanguage(currentLanguage));
        });
      }
      if (!isFocused) {
        navigation.navigate(route.name);
        return;
      }
      const stack = navigation.getState().routes.find(({ key }) => key === route.key)?.state;
      if (stack?.index) navigation.dispatch({ ...StackActions.popToTop(), target: stack.key });
    },
    [dispatch, navigation, homeTab],
  );

  return state.routes.map((route, index) => (
    <Tab
      key={route.key}
      route={route}
      index={index}
      isFocused={index === state.index}
      bodyColor={bodyColor}
      onPress={onPress}
      {...session}
    />
  ));
});
