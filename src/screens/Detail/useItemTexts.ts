import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useDescriptionOverlay } from 'src/components/description/useDescriptionOverlay';
import type { PageStyling } from 'src/config/types';
import { formattingCastData, formattingMetaData } from 'src/services/content/itemTexts';
import type { ContentMetadata } from 'src/services/content/types';
import { selectIfPlayerModalVisible } from 'src/store/player/selectors';
import { selectChannelById } from 'src/store/stripe/selectors';

/** The line of facts about an item, and all that is written about it, which opens above the page. */
export function useItemTexts(item: ContentMetadata, seasonCount: number | undefined, pageStyle: PageStyling) {
  const channel = useSelector(selectChannelById(item.channel_id));
  // The logo tells it where there is one.
  const channelName = channel?.images?.logo ? '' : channel?.title;
  const metadata = formattingMetaData(item, channelName, seasonCount);
  const { showDescription, hideDescription, Overlay } = useDescriptionOverlay({
    currentItem: item,
    metadata,
    castMetaData: formattingCastData(item),
    pageStyle,
  });

  const isPlayerVisible = useSelector(selectIfPlayerModalVisible);
  useEffect(() => {
    if (isPlayerVisible) hideDescription();
  }, [isPlayerVisible, hideDescription]);

  return { metadata, showDescription, descriptionOverlay: Overlay };
}
