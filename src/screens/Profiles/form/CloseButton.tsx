import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { CloseIcon } from 'src/components/images/icons';
import { PAGE_MARGIN } from 'src/components/theme/pageMargin';

import { topOffsetAndroid15 } from 'src/components/theme/topOffset';

interface CloseButtonProps {
  onPress: () => void;
  color?: string;
  testID: string;
  style?: StyleProp<ViewStyle>;
}

/** Unless styled otherwise it floats in the screen's top right corner. */
export function CloseButton({ onPress, color, testID, style = styles.corner }: CloseButtonProps) {
  return (
    <Pressable role="button" onPress={onPress} hitSlop={10} testID={testID} accessibilityLabel={testID} style={style}>
      <CloseIcon fill={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: topOffsetAndroid15 + 12, right: PAGE_MARGIN },
});
