import { useEffect, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import type { PageStyling } from 'src/config/types';
import { getMarkerTextKey, markerWords } from 'src/services/content/contentMarker';
import { useTranslate } from 'src/services/locale/useTranslate';
import { useNavigationFocused } from 'src/services/navigation/useNavigationFocused';
import { ticker$ } from 'src/services/time/ticker';
import { selectLanguage } from 'src/store/user/selectors';

interface MarkerProps {
  /** Air times are seconds since the epoch. */
  startTime?: number;
  endTime?: number;
  /** The end of a rental, as the back end sends it. */
  expiresAt?: string;
  isCatchup?: boolean;
  pageStyle?: PageStyling;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Despite its name, this has nothing to do with the player: it updates the badge regularly. Without it, the badge is
   * only updated when the screen gets the focus, and when the component around it renders.
   */
  updateWhenPlayerVisisble?: boolean;
  updateFrequency?: number;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** The badge that says when an item is broadcast, or how long it can still be watched. */
export function Marker({
  startTime,
  endTime,
  expiresAt,
  isCatchup,
  pageStyle,
  style,
  textStyle,
  updateWhenPlayerVisisble = false,
  updateFrequency = 60_000,
  onLayout,
}: MarkerProps) {
  const translate = useTranslate();
  const language = useSelector(selectLanguage);
  // These two hooks only render the badge again, because it also depends on the time.
  useNavigationFocused();
  useTicks(updateWhenPlayerVisisble, updateFrequency);
  const marker = getMarkerTextKey(startTime, endTime, expiresAt, language, isCatchup);
  const words = marker ? markerWords(marker, translate) : '';
  // A marker that has no text in the user's language isn't shown.
  if (!marker || !(marker.daysLeft || words)) return null;

  const { fontColor, backgroundColor, borderColor } = pageStyle?.contentMarkers ?? {};
  return (
    <View onLayout={onLayout} style={[styles.badge, { backgroundColor, borderColor }, style]}>
      <StyledText
        testID={`${APPIUM_KEYS.DETAIL.MARKER}${words.toLowerCase()}`}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[styles.text, textStyle, fontColor ? { color: fontColor } : undefined]}
      >
        {marker.daysLeft}
        {words}
      </StyledText>
    </View>
  );
}

function useTicks(isOn: boolean, periodMs: number) {
  const [, setTick] = useState(0);
  useEffect(() => {
    if (!isOn) return;
    const subscription = ticker$(periodMs).subscribe(setTick);
    return () => subscription.unsubscribe();
  }, [isOn, periodMs]);
}

const styles = StyleSheet.create({
  badge: { paddingHorizontal: 4 },
  text: { fontFamily: Fonts.main.bold, fontSize: 12, lineHeight: 16, textAlign: 'center' },
});
