import { useIsFocused } from '@react-navigation/native';
import { type Ref, useEffect, useImperativeHandle, useMemo, useState } from 'react';
import { useGalleryDataManager } from 'src/components/gallery/useGalleryDataManager';
import { sourcesOf } from 'src/components/rows/engine/sourcesOf';
import { useModuleDataLoadEnd } from 'src/components/rows/engine/useModuleDataLoadEnd';
import { useMultisourceLazyLoading } from 'src/components/rows/engine/useMultisourceLazyLoading';
import { StripePlaceholder } from 'src/components/rows/StripePlaceholder';
import { useRefreshOnFocus } from 'src/components/rows/useRefreshOnFocus';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import type { AppModuleConfig, PageStyling } from 'src/config/types';
import { useReducedMotion, useScreenReader } from 'src/platform/accessibility';
import { createEmitter } from 'src/platform/createEmitter';
import { useAppState } from 'src/services/appState/useAppState';
import { QLCarousel } from './QLCarousel';

interface GalleryHandle {
  /**
   * Goes back to the first page and loads the items again. The old ones stay visible until the new ones have arrived.
   * Resolves when the gallery has loaded or failed, and at the latest when it unmounts.
   */
  refresh(): Promise<void>;
  startAutoPlay(): void;
  stopAutoPlay(): void;
}

interface GalleryProps {
  ref?: Ref<GalleryHandle>;
  module: AppModuleConfig;
  pageStyle: PageStyling;
  /** The title of the page that contains the gallery. */
  prevScreen?: string;
  onLoadEnd?: () => void;
  setHasGallery?: (hasGallery: boolean) => void;
  onDataRetrieved?: (moduleId: string, count: number) => void;
  /**
   * Called instead of `onDataRetrieved` if some of the gallery's items could not be loaded. The page then shows one
   * error for all its modules.
   */
  onFailure?: (moduleId: string) => void;
}

/** The large pictures at the top of a page. They turn by themselves while they are visible. */
export function Gallery({
  ref,
  module,
  pageStyle,
  prevScreen,
  onLoadEnd,
  setHasGallery,
  onDataRetrieved,
  onFailure,
}: GalleryProps) {
  const getGalleryData = useGalleryDataManager();
  const [loadEnds] = useState(() => createEmitter<void>());
  // Whoever waits for a refresh doesn't wait any longer when the gallery unmounts.
  useEffect(() => loadEnds.emit, [loadEnds]);
  const gallery = useMultisourceLazyLoading({
    multiDataSource: useMemo(() => sourcesOf(module), [module]),
    getData: getGalleryData,
    itemId: module.id,
    onDataRetrieved: (id, count, hasGap) => (hasGap ? onFailure?.(id) : onDataRetrieved?.(id, count)),
    fetchEndCallback: () => loadEnds.emit(),
  });
  const { items, isFetching, onEndReached, onRefresh } = gallery;
  useModuleDataLoadEnd({ isFetching, onLoadEnd });
  useRefreshOnFocus({ ...gallery, isPersonal: false });

  // The page reserves room for a gallery from the start, and gives it up only if the gallery turns out to be empty.
  const mayHaveContent = isFetching || items.length > 0 || !!module.items?.length;
  useEffect(() => setHasGallery?.(mayHaveContent), [setHasGallery, mayHaveContent]);

  const [isOnScreen, setOnScreen] = useState(true);
  const [shouldSnapToTheFirstItem, setShouldSnapToTheFirstItem] = useState(false);
  useImperativeHandle(
    ref,
    () => ({
      refresh() {
        setShouldSnapToTheFirstItem(items.length > 0);
        return new Promise((resolve) => {
          // If another load replaces this one, the end of that load counts.
          const stop = loadEnds.subscribe(() => {
            stop();
            resolve();
          });
          onRefresh(true);
        });
      },
      startAutoPlay: () => setOnScreen(true),
      stopAutoPlay: () => setOnScreen(false),
    }),
    [items.length, onRefresh, loadEnds],
  );

  const isFocused = useIsFocused();
  const { appState } = useAppState();
  // The gallery doesn't turn by itself if the user has asked for reduced motion or uses a screen reader.
  const prefersStillness = useReducedMotion();
  const hasScreenReader = useScreenReader();
  const isAppInUse = appState === 'active' || appState === 'unknown';

  if (items.length === 0) return isFetching ? <StripePlaceholder type={module.type} /> : null;
  const { autoScroll } = module.config ?? {};
  return (
    <QLCarousel
      items={items as TileItem[]}
      pageStyle={pageStyle}
      testID={`${APPIUM_KEYS.STRIPE.STRIPE}${module.id}`}
      galleryVisible={isOnScreen && isFocused}
      stopAutoPlay={!isAppInUse}
      autoplay={!!autoScroll && !prefersStillness && !hasScreenReader}
      autoplayInterval={autoScroll}
      prevScreen={prevScreen}
      stripeTitle={module.title}
      onEndreached={onEndReached}
      shouldSnapToTheFirstItem={shouldSnapToTheFirstItem}
      setShouldSnapToTheFirstItem={setShouldSnapToTheFirstItem}
    />
  );
}
