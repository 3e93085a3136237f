import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { ChannelLogo } from 'src/components/provider/ChannelLogo';
import { RibbonTouchable } from 'src/components/rows/ribbon/RibbonTouchable';
import { Fonts } from 'src/components/text/fonts';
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
  return (
    <View onLayout={onLayout} style={styles.cell}>
      <RibbonTouchable
        onPress={() => onPress(item)}
        testID={testID}
        label={item.title}
        style={[styles.card, { backgroundColor, width, aspectRatio, borderRadius }]}
      >
        <ChannelLogo
          logo={item.images?.logo}
          name={item.title}
          logoStyle={styles.logo}
          nameStyle={[styles.title, { color: pageStyle.bodyColor }]}
        />
      </RibbonTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { marginBottom: widthPercentageToDP(42, 40) },
  card: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  logo: { width: widthPercentageToDP(96, 124), maxWidth: '80%', aspectRatio: isTablet ? 124 / 84 : 96 / 58 },
  title: { fontFamily: Fonts.main.bold, fontSize: 16, lineHeight: 24 },
});
