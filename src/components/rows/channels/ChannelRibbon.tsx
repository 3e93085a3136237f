import { memo } from 'react';
import { type LayoutChangeEvent, StyleSheet } from 'react-native';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import type { CardGeometry, PageStyling } from 'src/config/types';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import type { ChannelMetadata } from 'src/services/content/types';
import { RibbonTouchable } from '../ribbon/RibbonTouchable';
import { ChannelCard } from './ChannelCard';

interface ChannelRibbonProps {
  item: ChannelMetadata;
  isCollection?: boolean;
  testID?: string;
  moduleStyle?: Partial<CardGeometry>;
  pageStyle?: PageStyling;
  onPress: (item: ChannelMetadata) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
}

export const CHANNEL_WIDTH = widthPercentageToDP(104, 132);
const CHANNEL_HEIGHT = isTablet ? 74 : 59;
export const CHANNEL_GAP = widthPercentageToDP(8, 16);
/** The space below the cards of a row. */
export const CHANNEL_BOTTOM = widthPercentageToDP(8);

/** A channel's card in a row or grid. */
export const ChannelRibbon = memo(function ChannelRibbon(props: ChannelRibbonProps) {
  const { item, isCollection = false, testID, moduleStyle, pageStyle, onPress, onLayout } = props;
  const { foregroundColor } = usePageStyleOfOwnScreen();
  // These defaults are not part of `styles`, because on phones an undefined value in a later style overrides the
  // earlier value.
  const { width = CHANNEL_WIDTH, height = CHANNEL_HEIGHT, borderRadius = 4 } = moduleStyle ?? {};
  return (
    <RibbonTouchable
      onPress={() => onPress(item)}
      onLayout={onLayout}
      testID={testID}
      label={item.title}
      style={[
        styles.card,
        isCollection ? styles.inGrid : styles.inRow,
        { backgroundColor: foregroundColor, width, height, borderRadius },
      ]}
    >
      <ChannelCard item={item} pageStyle={pageStyle} />
    </RibbonTouchable>
  );
});

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: CHANNEL_GAP,
    overflow: 'hidden',
  },
  inRow: { marginTop: 16, marginBottom: CHANNEL_BOTTOM },
  inGrid: { marginBottom: widthPercentageToDP(42) },
});
