import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { StyledText } from 'src/components/text/StyledText';
import { lightGrey } from 'src/config/colors';
import { useAnnouncement, useTestProps } from 'src/platform/accessibility';
import { isTablet } from 'src/platform/screen/scaling';
import type { ContentMetadata } from 'src/services/content/types';
import { PHONE_TITLE_NUMBER_OF_LINES } from '../detailLayout';

interface DetailPageTitleProps {
  item: ContentMetadata;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
}

export function DetailPageTitle({
  item,
  containerStyle,
  titleStyle,
  numberOfLines = PHONE_TITLE_NUMBER_OF_LINES,
}: DetailPageTitleProps) {
  const testProps = useTestProps();
  useAnnouncement(item.title);
  return (
    <View style={containerStyle}>
      <StyledText
        role="heading"
        category="title1"
        numberOfLines={numberOfLines}
        {...testProps(APPIUM_KEYS.DETAIL.TITLE)}
        style={[styles.title, titleStyle]}
      >
        {item.title ?? ''}
      </StyledText>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { lineHeight: 40, color: lightGrey(), textAlign: isTablet ? 'left' : 'center' },
});
