import { memo, useDeferredValue, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { carouselHeight, tabletGalleryHeight } from 'src/components/gallery/gallerySizes';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import type { PageStyling } from 'src/config/types';
import { usePageWidth } from 'src/platform/pageWidth';
import { usePagingInput } from 'src/platform/pagingInput';
import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { CarouselPage } from './carousel/CarouselPage';
import { distanceToWindow } from './carousel/pageRules';
import { usePages } from './carousel/usePages';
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
  /** In milliseconds. */
  autoplayInterval?: number;
  prevScreen?: string;
  stripeTitle?: string;
  /** Called when few pages are left, so that more items can be loaded. */
  onEndreached?: () => void;
  shouldSnapToTheFirstItem?: boolean;
  setShouldSnapToTheFirstItem?: (shouldSnap: boolean) => void;
}

/** Memoized, because a turn moves a page but doesn't change what it shows. */
const PageView = memo(isTablet ? TabletView : PhoneView);

/** More items are requested when the gallery stops this many pages before the end of the list. */
const END_REACHED_THRESHOLD = 3;

/** Full-width pages that turn by themselves or by a swipe. After the last page comes the first one again. */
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
  const hasKeyboard = usePagingInput(block, (pages) => turn(pages));
  const { position, current, nearest, swipe, turn, turnToFirst } = usePages({
    count,
    pageWidth,
    autoplayIntervalMs: isPlaying && !hasKeyboard ? autoplayInterval : undefined,
    onRest: (index) => {
      if (index === count - END_REACHED_THRESHOLD) onEndreached?.();
    },
  });
  // False in the first render, and true in a second render with a lower priority. So the visible page appears first,
  // and its neighbours follow.
  const rendersNeighbours = useDeferredValue(true, false);

  useEffect(() => {
    if (!shouldSnapToTheFirstItem) return;
    turnToFirst();
    setShouldSnapToTheFirstItem?.(false);
  }, [shouldSnapToTheFirstItem, setShouldSnapToTheFirstItem, turnToFirst]);

  return (
    <View ref={block} testID={testID} style={isTablet && styles.tabletBlock}>
      {/* Without `pan-y`, browsers would pass all touches to the gallery, and users could not scroll the page from
         there. */}
      <GestureDetector gesture={swipe} touchAction="pan-y">
        <View style={[styles.window, { width: pageWidth }]}>
          {items.map((item, index) => {
            const isNear = Math.abs(distanceToWindow(index, nearest, count)) <= 1;
            if (index !== current && !(isNear && rendersNeighbours)) return null;
            return (
              // biome-ignore lint/suspicious/noArrayIndexKey: pages are identified by their place.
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
  tabletBlock: { height: tabletGalleryHeight },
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
