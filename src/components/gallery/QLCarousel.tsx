import { memo, useDeferredValue, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import type { PageStyling } from 'src/config/types';
import { usePageTurning } from 'src/platform/pageTurning';
import { usePageWidth } from 'src/platform/pageWidth';
import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import type { TileItem } from '../tiles/content/tileItem';
import { CarouselPage } from './carousel/CarouselPage';
import { distanceToWindow } from './carousel/pageRules';
import { usePages } from './carousel/usePages';
import { carouselHeight } from './gallerySizes';
import { PaginationDots } from './PaginationDots';
import { PageContext } from './pages/GalleryPressable';
import { PhoneView } from './pages/PhoneView';
import { TabletView } from './pages/TabletView';

interface QLCarouselProps {
  items: readonly TileItem[];
  pageStyle: PageStyling;
  testID?: string;
  galleryVisible: boolean;
  stopAutoPlay: boolean;
  autoplay: boolean;
  /** Milliseconds. */
  autoplayInterval?: number;
  prevScreen?: string;
  stripeTitle?: string;
  /** Nearly all items have been seen. */
  onEndreached?: () => void;
  shouldSnapToTheFirstItem?: boolean;
  setShouldSnapToTheFirstItem?: (shouldSnap: boolean) => void;
}

/** A turn changes where a page is, not what it shows. */
const PageView = memo(isTablet ? TabletView : PhoneView);

/** So many pages are left when the next items are asked for. */
const PAGES_TO_END = 3;

/** Full-width pages that turn by themselves or by a swipe, round and round. */
export function QLCarousel({
  items,
  pageStyle,
  testID,
  galleryVisible,
  stopAutoPlay,
  autoplay,
  autoplayInterval,
  prevScreen,
  stripeTitle,
  onEndreached,
  shouldSnapToTheFirstItem = false,
  setShouldSnapToTheFirstItem,
}: QLCarouselProps) {
  const pageWidth = usePageWidth();
  const count = items.length;
  const isPlaying = autoplay && galleryVisible && !stopAutoPlay;
  const block = useRef<View>(null);
  const hasKeyboard = usePageTurning(block, (pages) => turn(pages));
  const { position, current, nearest, swipe, turn, turnToFirst } = usePages({
    count,
    pageWidth,
    turnsAfterMs: isPlaying && !hasKeyboard ? autoplayInterval : undefined,
    onRest: (index) => {
      if (index === count - PAGES_TO_END) onEndreached?.();
    },
  });
  // The page that people see comes first, and its neighbours when there is time.
  const drawsNeighbours = useDeferredValue(true, false);

  useEffect(() => {
    if (!shouldSnapToTheFirstItem) return;
    turnToFirst();
    setShouldSnapToTheFirstItem?.(false);
  }, [shouldSnapToTheFirstItem, setShouldSnapToTheFirstItem, turnToFirst]);

  return (
    <View ref={block} testID={testID} style={isTablet && styles.tabletBlock}>
      {/* Browsers would leave all touches to the gallery, and nobody could scroll on from there. */}
      <GestureDetector gesture={swipe} touchAction="pan-y">
        <View style={[styles.window, { width: pageWidth }]}>
          {items.map((item, index) => {
            const isNear = Math.abs(distanceToWindow(index, nearest, count)) <= 1;
            if (index !== current && !(isNear && drawsNeighbours)) return null;
            return (
              // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place.
              <CarouselPage key={index} index={index} count={count} width={pageWidth} position={position}>
                <PageContext
                  value={{ index, isCurrent: index === current, hasKeyboard, turn: count > 1 ? turn : undefined }}
                >
                  <PageView item={item} pageStyle={pageStyle} prevScreen={prevScreen} stripeTitle={stripeTitle} />
                </PageContext>
              </CarouselPage>
            );
          })}
        </View>
      </GestureDetector>
      {count > 1 && (
        <View style={styles.dots}>
          <PaginationDots currentIndex={current} pageStyle={pageStyle} itemCount={count} galleryProgress={position} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  window: { height: carouselHeight, overflow: 'hidden' },
  // Lower than the carousel: the last of a tablet's picture fades behind the next row.
  tabletBlock: { height: widthPercentageToDP(440) },
  dots: isTablet
    ? {
        position: 'absolute',
        bottom: heightPercentageToDP(24),
        right: widthPercentageToDP(44),
        alignItems: 'flex-end',
        pointerEvents: 'none',
      }
    : { marginTop: 12, alignItems: 'center', pointerEvents: 'none' },
});
