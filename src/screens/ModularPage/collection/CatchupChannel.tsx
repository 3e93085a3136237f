import { Image } from 'expo-image';
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { RibbonTouchable } from 'src/components/rows/ribbon/RibbonTouchable';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import type { CardGeometry, PageStyling } from 'src/config/types';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import type { ChannelMetadata } from 'src/services/content/types';

interface CatchupChannelProps {
  item: ChannelMetadata;
  backgroundColor?: string;
  onPress: (item: ChannelMetadata) => void;
  testID?: string;
  moduleStyle: Partial<CardGeometry>;
  pageStyle: PageStyling;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** A channel whose past programmes can be watched. */
export function CatchupChannel(props: CatchupChannelProps) {
  const { item, backgroundColor, onPress, testID, moduleStyle, pageStyle, onLayout } = props;
  const { width, aspectRatio, borderRadius } = moduleStyle;
  const [hasFailed, setFailed] = useState(false);
  const logo = item.images?.logo?.replace('http://', 'https://');
  return (
    <View onLayout={onLayout} style={styles.cell}>
      <RibbonTouchable
        onPress={() => onPress(item)}
        testID={testID}
        label={item.title}
        style={[styles.card, { backgroundColor, width, aspectRatio, borderRadius }]}
      >
        {logo && !hasFailed ? (
          <Image source={logo} contentFit="contain" onError={() => setFailed(true)} style={styles.logo} />
        ) : (
          <StyledText center numberOfLines={2} style={[styles.title, { color: pageStyle.bodyColor }]}>
            {item.title}
          </StyledText>
        )}
      </RibbonTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { marginBottom: widthPercentageToDP(42, 40) },
  card: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  logo: { width: widthPercentageToDP(96, 124), maxWidth: '80%', aspectRatio: isTablet ? 124 / 84 : 96 / 58 },
  title: { fontFamily: Fonts.main.bold, fontSize: 16, lineHeight: 24, fontWeight: '700' },
});
