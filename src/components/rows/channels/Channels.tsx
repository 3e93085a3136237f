import { useCallback, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { usePlayAfterLogin } from 'src/components/playback/usePlayAfterLogin';
import type { CardGeometry, PageStyling } from 'src/config/types';
import { RecyclingList } from 'src/platform/recyclingList';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import type { ChannelMetadata } from 'src/services/content/types';
import { showPlayer } from 'src/store/player/actions';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { calculateSnapOffsets } from '../ribbon/calculateSnapOffsets';
import { CHANNEL_GAP, CHANNEL_WIDTH, ChannelRibbon } from './ChannelRibbon';

interface ChannelsProps {
  items?: readonly ChannelMetadata[];
  /** The prefix of the cards' test IDs. */
  testID?: string;
  moduleStyle?: Partial<CardGeometry>;
  pageStyle?: PageStyling;
  onEndReached?: () => void;
}

/** A row of channels. A press plays the channel live. */
export function Channels({ items = [], testID = '', moduleStyle, pageStyle, onEndReached }: ChannelsProps) {
  const { playChannel, loginDialog } = useChannelPress();
  const snapToOffsets = useMemo(
    () => calculateSnapOffsets(items, { width: CHANNEL_WIDTH, marginRight: CHANNEL_GAP }),
    [items],
  );
  return (
    <>
      <RecyclingList<ChannelMetadata>
        data={items}
        keyExtractor={({ id }, index) => `${id}${index}`}
        renderItem={({ item, index }) => (
          <ChannelRibbon
            item={item}
            testID={`${testID}${index}`}
            moduleStyle={moduleStyle}
            pageStyle={pageStyle}
            onPress={playChannel}
          />
        )}
        estimatedItemSize={moduleStyle?.width ?? 130}
        snapToOffsets={snapToOffsets}
        onEndReached={onEndReached}
        contentContainerStyle={styles.content}
      />
      {loginDialog}
    </>
  );
}

/** Plays a channel live, or asks guests to log in first. */
function useChannelPress() {
  const dispatch = useDispatch();
  const { checkLogin, loginDialog } = usePlayAfterLogin();
  const playChannel = useCallback(
    (channel: ChannelMetadata) => {
      if (!checkLogin(channel)) return;
      TimeTrackingService.startTrackTime(
        EventName.PLAY,
        { type: 'LIVE_OTT', info: 'Channel start' },
        NewRelicKPIKeys.PLAY_LIVE_OTT_CHANNEL_START,
      );
      dispatch(showPlayer({ videoItem: channel }));
    },
    [dispatch, checkLogin],
  );
  return { playChannel, loginDialog };
}

const styles = StyleSheet.create({
  content: { paddingLeft: widthPercentageToDP(16, 32), paddingRight: widthPercentageToDP(8, 16) },
});
