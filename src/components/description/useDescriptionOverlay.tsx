import { useCallback, useMemo, useState } from 'react';
import type { PageStyling } from 'src/config/types';
import type { ContentMetadata } from 'src/services/content/types';
import { DescriptionOverlay } from './DescriptionOverlay';

interface OverlayContent {
  currentItem: ContentMetadata | undefined;
  /** An item without one may show its series'. */
  description?: string;
  /** Finished texts: the line of facts, and who made it. */
  metadata?: string;
  castMetaData?: string;
  pageStyle: PageStyling;
}

/** All that is written about a page's item. The page draws `Overlay` at all times; it stays open as the item changes. */
export function useDescriptionOverlay({ currentItem, description, metadata, castMetaData, pageStyle }: OverlayContent) {
  const [isVisible, setIsVisible] = useState(false);
  const showDescription = useCallback(() => setIsVisible(true), []);
  const hideDescription = useCallback(() => setIsVisible(false), []);
  const Overlay = useMemo(
    () => (
      <DescriptionOverlay
        key={currentItem?.id}
        title={currentItem?.title}
        description={description}
        metadata={metadata}
        castMetaData={castMetaData}
        visible={isVisible}
        onClose={hideDescription}
        pageStyle={pageStyle}
      />
    ),
    [currentItem, description, metadata, castMetaData, isVisible, hideDescription, pageStyle],
  );
  return { showDescription, hideDescription, Overlay };
}
