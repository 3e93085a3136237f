import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSelector } from 'react-redux';
import { commonStyles } from 'src/components/theme/commonStyles';
import { CCQCcPageIntent } from 'src/config/libraryAliases';
import { useTestProps } from 'src/platform/accessibility';
import { useTranslate } from 'src/services/locale/useTranslate';
import { getCurrentRoute } from 'src/services/navigation/navigation';
import { getCCIntentFromScreen } from 'src/services/navigation/pageIntents';
import { selectPageStylingByIntent } from 'src/store/config/selectors';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';
import type { StoreState } from 'src/store/state';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { Spinner } from './Spinner';

interface LoadingCircleProps {
  size?: number;
  /** The time of one turn, in milliseconds. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const FALLBACK_COLOR = '#D13D39';

/** A spinner in the primary colour of the page on top. */
export function LoadingCircle({ size = 48, duration = 1200, style, testID }: LoadingCircleProps) {
  const testProps = useTestProps();
  const translate = useTranslate();
  const color = useSelector(selectSpinnerColor);
  return (
    <View
      accessible
      role="progressbar"
      {...testProps(testID, translate(LANGUAGE_KEYS.EPG.EPG_LOADING))}
      style={[commonStyles.centerItems, style]}
    >
      <Animated.View
        style={{
          animationName: turn,
          animationDuration: duration,
          animationTimingFunction: 'linear',
          animationIterationCount: 'infinite',
        }}
      >
        <Spinner color={color} width={size} height={size} />
      </Animated.View>
    </View>
  );
}

const turn = { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } };

function selectSpinnerColor(state: StoreState): string {
  try {
    const intent = selectIfPlayerModalVisible(state)
      ? CCQCcPageIntent.TV_PLAYER
      : getCCIntentFromScreen(getCurrentRoute()?.name);
    return selectPageStylingByIntent(intent.name)(state).primaryColor || FALLBACK_COLOR;
  } catch {
    // The spinner must be visible even if the configuration that contains its colour has failed.
    return FALLBACK_COLOR;
  }
}
