import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { useEditorialItemPress } from 'src/components/editorial/useEditorialItemPress';
import type { TileItem } from 'src/components/tiles/Tile';
import type { EditorialItem } from 'src/config/types';
import { isEditorial, isNowNextData, isPersonMetadata, isTvChannel } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { SCREEN } from 'src/services/navigation/screens';
import { showPlayer } from 'src/store/player/actions';
import type { ScreenNavigation } from '../screenProps';

interface Place {
  pageTitle?: string;
  rowTitle?: string;
}

/**
 * What a press on a tile leads to: live TV plays, configured items follow their link, the rest has a detail page. The
 * function stays the same from one drawing to the next, so that tiles need not be drawn again for its sake.
 */
export function useItemPress(navigation: ScreenNavigation, { pageTitle, rowTitle }: Place) {
  const dispatch = useDispatch();
  const pressEditorialItem = useEditorialItemPress({ navigation });

  return useCallback(
    (item: TileItem) => {
      if (isEditorial(item)) return pressEditorialItem(item as EditorialItem, pageTitle, rowTitle);
      const content = item as ContentMetadata;
      if (isPersonMetadata(content)) return;
      const swrveData = { playedFrom: pageTitle, stripeName: rowTitle };
      if (isNowNextData(content)) {
        dispatch(showPlayer({ videoItem: content.now, nowNextItem: content, swrveData }));
      } else if (isTvChannel(content)) {
        dispatch(showPlayer({ videoItem: content, swrveData }));
      } else {
        navigation.navigate(SCREEN.DETAILS, { item, prevScreen: pageTitle, stripeTitle: rowTitle });
      }
    },
    [dispatch, navigation, pressEditorialItem, pageTitle, rowTitle],
  );
}
