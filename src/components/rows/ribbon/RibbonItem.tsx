import { type ComponentProps, memo } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useSelector } from 'react-redux';
import { TileBoundary } from 'src/components/errorBoundary/TileBoundary';
import { CoreContentRibbon, type CoreContentRibbonProps } from 'src/components/tiles/content/CoreContentRibbon';
import { type TileItem, tileFields } from 'src/components/tiles/content/tileItem';
import { tileName } from 'src/components/tiles/content/tileName';
import { activePurchase } from 'src/services/content/activePurchase';
import { isEpisode, isNowNextData, isPersonMetadata, isSeries } from 'src/services/content/typeGuards';
import { useIsOnAir } from 'src/services/content/useIsOnAir';
import { useTranslate } from 'src/services/locale/useTranslate';
import { useTimeText } from 'src/services/refresh/useTimeText';
import type { StoreState } from 'src/store/state';
import { selectPurchasedContent } from 'src/store/stripe/selectors';
import { endStartUpTiming } from 'src/tracking/timing/endStartUpTiming';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { NowNextItem } from './NowNextItem';
import { RibbonTouchable } from './RibbonTouchable';
import { ribbonStyles } from './ribbonStyles';

/** The options that all tiles of a row share. */
export type TileOptions = Omit<CoreContentRibbonProps, 'item' | 'index' | 'templateName' | 'isSelected' | 'onLoadEnd'>;

interface RibbonItemProps extends TileOptions {
  item: TileItem;
  index: number;
  template?: string;
  isSelected?: boolean;
  onPress?: (item: TileItem, index: number) => void;
  testID?: string;
  onLayout?: (event: LayoutChangeEvent) => void;
}

/** A tile of a row or grid that can be pressed. */
export const RibbonItem = memo(function RibbonItem(props: RibbonItemProps) {
  return (
    <TileBoundary item={props.item}>
      <Tile {...props} />
    </TileBoundary>
  );
});

function Tile(props: RibbonItemProps) {
  const { item, index, template, onPress, testID, onLayout, ...tile } = props;
  const shared = { ...tile, templateName: template, onLoadEnd: () => endTimingsOfFirstPicture(item) };
  const touchable = {
    style: tile.isCollection ? ribbonStyles.ribbonCollectionItem : ribbonStyles.ribonItem,
    onPress: () => onPress?.(item, index),
    testID,
    onLayout,
  };
  // Lists reuse their cells. The key creates a new tile for each item, so that no state of the previous item stays.
  if (isNowNextData(item)) return <NowNextItem key={item.channel_id} record={item} tile={shared} {...touchable} />;
  return (
    <NamedTouchable {...touchable} disabled={isPersonMetadata(item)} tile={{ ...tile, item, index }}>
      <CoreContentRibbon key={item.id} item={item} index={index} {...shared} />
    </NamedTouchable>
  );
}

/**
 * The touchable area of a tile. Its name contains times, so it is updated when the viewer returns to the client, and when a
 * programme begins or ends, without rendering the tile itself again.
 */
function NamedTouchable({
  tile,
  ...touchable
}: ComponentProps<typeof RibbonTouchable> & { tile: CoreContentRibbonProps }) {
  useTranslate();
  const expiresAt = useSelector(
    (state: StoreState) => activePurchase(selectPurchasedContent(state), tile.item.id)?.expires,
  );
  useIsOnAir(tileFields(tile.item));
  const name = useTimeText(() => tileName(tile, expiresAt));
  return <RibbonTouchable {...touchable} label={name} />;
}

/**
 * Stops the timings that measure how long the user waits for a picture. Later pictures change nothing, because these
 * timings have already ended.
 */
function endTimingsOfFirstPicture(item: TileItem) {
  const isSeriesTile = isSeries(item) || isEpisode(item);
  const end = (event: EventName, key: NewRelicKPIKeys) => TimeTrackingService.stopTrackTime(event, undefined, key);
  endStartUpTiming();
  if (isSeriesTile) end(EventName.SHOW_SEARCH_SERIES, NewRelicKPIKeys.SHOW_SEARCH_SERIES);
  else end(EventName.SHOW_SEARCH_MOVIE, NewRelicKPIKeys.SHOW_SEARCH_MOVIES);
  end(EventName.SHOW_MINI_EPG, NewRelicKPIKeys.SHOW_MINI_EPG);
}
