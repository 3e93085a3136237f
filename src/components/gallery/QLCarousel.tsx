import { useDeferredValue, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PanGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import Carousel, { type ICarouselInstance } from 'react-native-reanimated-carousel';
import { scheduleOnRN } from 'react-native-worklets';
import type { PageStyling } from 'src/config/types';
import { usePageTurning } from 'src/platform/pageTurning';
import { usePageWidth } from 'src/platform/pageWidth';
import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { StripePlaceholder } from '../rows/StripePlaceholder';
import type { TileItem } from '../tiles/content/tileItem';
import { carouselHeight, SWIPE_START } from './gallerySizes';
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
  loop: boolean;
  prevScreen?: string;
  stripeTitle?: string;
  /** Nearly all items have been seen. */
  onEndreached?: () => void;
  shouldSnapToTheFirstItem?: boolean;
  setShouldSnapToTheFirstItem?: (shouldSnap: boolean) => void;
}

const PageView = isTablet ? TabletView : PhoneView;

/** The neighbours are there when a swipe begins; the others' large pictures can wait. */
const DRAWN_PAGES = 3;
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
  loop,
  prevScreen,
  stripeTitle,
  onEndreached,
  shouldSnapToTheFirstItem = false,
  setShouldSnapToTheFirstItem,
}: QLCarouselProps) {
  const pageWidth = usePageWidth();
  const hasSeveralPages = items.length > 1;
  // A loop takes three pages. The library would repeat them itself, but not say which copy is seen.
  const places = useMemo(() => (items.length === 2 ? [...items, ...items] : items), [items]);
  const [currentPlace, setCurrentPlace] = useState(0);
  const galleryProgress = useSharedValue(0);
  const [hasDrawn, setHasDrawn] = useState(false);
  const [hasTurned, setHasTurned] = useState(false);
  // The page that people see comes first, and the others when there is time, or someone turns to them.
  const hadTime = useDeferredValue(hasDrawn);
  const drawsNeighbours = hadTime || hasTurned;

  const carousel = useRef<ICarouselInstance>(null);
  useEffect(() => {
    if (!shouldSnapToTheFirstItem) return;
    carousel.current?.scrollTo({ count: -currentPlace, animated: true });
    setCurrentPlace(0);
    setShouldSnapToTheFirstItem?.(false);
  }, [shouldSnapToTheFirstItem, setShouldSnapToTheFirstItem, currentPlace]);

  const block = useRef<View>(null);
  const hasKeyboard = usePageTurning(block, (count) => {
    if (hasSeveralPages) carousel.current?.scrollTo({ count, animated: true });
  });

  const settleOn = (place: number) => {
    setCurrentPlace(place);
    if (place === items.length - PAGES_TO_END) onEndreached?.();
  };

  /** The carousel takes a finger that rests before it lets go for one that has changed its mind. */
  const finishRestedSwipe = (distance: number) => {
    if (Math.abs(distance) < pageWidth / 5) return;
    // More than half way, the next page counts as the current one already.
    const count = 1 - Math.abs(Math.round(distance / pageWidth));
    if (distance < 0) carousel.current?.next({ count });
    else carousel.current?.prev({ count });
  };
  const configurePan = (pan: PanGesture) => {
    // Browsers would leave all touches to the gallery, and nobody could scroll on from there.
    pan.config.touchAction = 'pan-y';
    pan.activeOffsetX([-SWIPE_START, SWIPE_START]).onEnd(({ velocityX, translationX }) => {
      'worklet';
      if (velocityX === 0) scheduleOnRN(finishRestedSwipe, translationX);
    });
  };

  return (
    <View ref={block} testID={testID} style={isTablet && styles.tabletBlock}>
      {!hasDrawn && (
        <View style={styles.placeholder}>
          <StripePlaceholder type="GALLERY" />
        </View>
      )}
      <Carousel
        ref={carousel}
        width={pageWidth}
        height={carouselHeight}
        data={places as TileItem[]}
        windowSize={DRAWN_PAGES}
        loop={loop && hasSeveralPages}
        autoFillData={false}
        enabled={hasSeveralPages}
        autoPlay={hasSeveralPages && autoplay && galleryVisible && !stopAutoPlay && !hasKeyboard}
        autoPlayInterval={autoplayInterval}
        onConfigurePanGesture={configurePan}
        onScrollStart={() => setHasTurned(true)}
        onSnapToItem={settleOn}
        onProgressChange={galleryProgress}
        renderItem={({ item, index: place }) => (
          <PageContext value={{ index: place % items.length, isCurrent: place === currentPlace, hasKeyboard }}>
            {(drawsNeighbours || place === currentPlace) && (
              <PageView item={item} pageStyle={pageStyle} prevScreen={prevScreen} stripeTitle={stripeTitle} />
            )}
            {!hasDrawn && <Drawn onDrawn={setHasDrawn} />}
          </PageContext>
        )}
      />
      {hasSeveralPages && (
        <View style={[styles.dots, !hasDrawn && styles.unseen]}>
          <PaginationDots
            currentIndex={currentPlace % items.length}
            pageStyle={pageStyle}
            itemCount={items.length}
            galleryProgress={galleryProgress}
          />
        </View>
      )}
    </View>
  );
}

/** The carousel draws its pages some frames after itself. */
function Drawn({ onDrawn }: { onDrawn: (hasDrawn: true) => void }) {
  useLayoutEffect(() => onDrawn(true), [onDrawn]);
  return null;
}

const styles = StyleSheet.create({
  placeholder: { position: 'absolute', top: 0, left: 0, right: 0 },
  unseen: { opacity: 0 },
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
