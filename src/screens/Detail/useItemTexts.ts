import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import type { PageStyling } from 'src/config/types';
import { formattingCastData, formattingMetaData } from 'src/services/content/itemTexts';
import type { ContentMetadata } from 'src/services/content/types';
import { useTimeText } from 'src/services/refresh/useTimeText';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';
import { selectChannelById } from 'src/store/stripe/selectors';
import { useDescriptionOverlay } from './description/useDescriptionOverlay';

/**
 * Returns an item's line of facts, its description, and an overlay that covers the page and shows all texts about the
 * item.
 */
export function useItemTexts(item: ContentMetadata, details: ContentMetadata, pageStyle: PageStyling) {
  const channel = useSelector(selectChannelById(item.channel_id));
  // If the channel has a logo, the page shows that instead of the name.
  const channelName = channel?.images?.logo ? '' : channel?.title;
  const metadata = useTimeText(() => formattingMetaData(item, channelName, details.seasons?.length));
  const description = item.description || details.description;
  const { showDescription, hideDescription, Overlay } = useDescriptionOverlay({
    currentItem: item,
    description,
    metadata,
    castMetaData: formattingCastData(item),
    pageStyle,
  });

  const isPlayerVisible = useSelector(selectIfPlayerModalVisible);
  useEffect(() => {
    if (isPlayerVisible) hideDescription();
  }, [isPlayerVisible, hideDescription]);

  return { metadata, description, showDescription, descriptionOverlay: Overlay };
}
