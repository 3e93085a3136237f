import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { COLOR, lightGrey } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { wrapPosition } from './carousel/pageRules';

export const SELECTED_DOT_SIZE = 12;
export const UNSELECTED_DOT_SIZE = 8;
const GAP = 8;
const MAX_WIDTH = 80;

interface PaginationDotsProps {
  currentIndex: number;
  pageStyle: PageStyling;
  itemCount: number;
  /**
   * The carousel's position in pages, with fractions. It can be below 0 or beyond the last page, because the pages
   * follow each other in a circle.
   */
  galleryProgress: SharedValue<number>;
}

/** One dot for each page. If there are many, only those around the current one are visible. */
export function PaginationDots({ currentIndex, pageStyle, itemCount, galleryProgress }: PaginationDotsProps) {
  const list = useRef<ScrollView>(null);
  useEffect(() => {
    const middle = currentIndex * (UNSELECTED_DOT_SIZE + GAP) + SELECTED_DOT_SIZE / 2;
    list.current?.scrollTo({ x: Math.max(middle - MAX_WIDTH / 2, 0) });
  }, [currentIndex]);

  return (
    <ScrollView
      ref={list}
      horizontal
      // There is nothing to press here, but browsers would stop at the list with the Tab key because it scrolls.
      tabIndex={-1}
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0, width: Math.min(itemCount * (SELECTED_DOT_SIZE + 4), MAX_WIDTH) }}
      contentContainerStyle={styles.dots}
    >
      {Array.from({ length: itemCount }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: dots are identified by their place.
          key={index}
          style={styles.cell}
        >
          <Dot
            index={index}
            length={itemCount}
            selectedColor={pageStyle.bodyColor ?? COLOR.highContrast}
            unselectedColor={lightGrey(0.5)}
            galleryProgress={galleryProgress}
          />
        </View>
      ))}
    </ScrollView>
  );
}

interface DotProps {
  index: number;
  length: number;
  selectedColor: string;
  unselectedColor: string;
  galleryProgress: SharedValue<number>;
}

function Dot({ index, length, selectedColor, unselectedColor, galleryProgress }: DotProps) {
  const dotStyle = useAnimatedStyle(() => {
    // While the carousel moves from the last page to the first, the last dot stays selected.
    const progress = Math.min(wrapPosition(galleryProgress.value, length), length - 1);
    const pages = [index - 1, index, index + 1];
    const size = interpolate(
      progress,
      pages,
      [UNSELECTED_DOT_SIZE, SELECTED_DOT_SIZE, UNSELECTED_DOT_SIZE],
      Extrapolation.CLAMP,
    );
    return {
      width: size,
      height: size,
      borderRadius: size / 2,
      backgroundColor: interpolateColor(progress, pages, [unselectedColor, selectedColor, unselectedColor]),
    };
  }, [index, length, selectedColor, unselectedColor, galleryProgress]);
  return <Animated.View style={dotStyle} />;
}

const styles = StyleSheet.create({
  dots: { gap: GAP },
  cell: { height: SELECTED_DOT_SIZE, justifyContent: 'center' },
});
