import { useCallback, useMemo, useState } from 'react';
import type { PageStyling } from 'src/config/types';
import type { ContentMetadata } from 'src/services/content/types';
import { DescriptionOverlay } from './DescriptionOverlay';

interface OverlayContent {
  currentItem: ContentMetadata | undefined;
  /** The description of the item, or that of its series if the item has none. */
  description?: string;
  /** A line with facts about the item. This is the text itself, not a text key. */
  metadata?: string;
  /** The names of directors and actors. This is the text itself, not a text key. */
  castMetaData?: string;
  pageStyle: PageStyling;
}

/**
 * Returns an overlay with all texts about a page's item, and the functions that open and close it. The page must always
 * render `Overlay`, which is invisible while it is closed. The overlay stays open when the item changes.
 */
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
