import { memo, useCallback, useEffect, useImperativeHandle, useRef, useState, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import { useStripeDataManager } from 'src/components/data/useStripeDataManager';
import { nowNextStyles, useNowNextLazyLoading } from 'src/components/nowNext/useNowNextLazyLoading';
import type { MiniGuideProps } from 'src/components/player/overlay/miniGuideProps';
import { Ribbon } from 'src/components/rows/ribbon/Ribbon';
import type { TileItem } from 'src/components/tiles/content/tileItem';
import { getModuleStyle } from 'src/config/cardGeometry';
import { CCQCcModuleTemplate } from 'src/config/libraryAliases';
import { useLatest } from 'src/platform/react/useLatest';
import type { ContentMetadata, NowNextData } from 'src/services/content/types';
import { createMachine } from 'src/services/machine/createMachine';
import { debounce } from 'src/services/time/debounce';
import { setPlayer } from 'src/store/player/actions';
import type { StoreState } from 'src/store/state';
import { selectChannelById } from 'src/store/stripe/selectors';
import { useTrackingWithTimeout } from 'src/tracking/context/useTrackingWithTimeout';
import { SWRVE_PAGE_VIEW, SWRVE_PLAYED_FROM_MINI_EPG } from 'src/tracking/events/eventNames';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { MiniEpgSheet, type MiniEpgSheetHandle } from './MiniEpgSheet';
import {
  FLING_SETTLE_MS,
  indexOfChannel,
  initialZapState,
  type ZapCommand,
  type ZapEvent,
  zapTransition,
} from './zapMachine';

const datasource = { Service: 'Tv', request: { method: 'tv_program_now_next' }, params: {} };
const template = CCQCcModuleTemplate.LANDSCAPE_M.name;
const moduleStyle = getModuleStyle(template).stripe;
const PAGE_VIEW_AFTER_MS = 1000;

interface MiniEpgNowNextProps extends MiniGuideProps {
  onMoved: (isUp: boolean) => void;
}

/**
 * The guide of the full-screen player. The user changes the channel with a fling over the picture, or with a tile in
 * the guide's sheet. Memoized, because the player renders whenever the position of the video changes.
 */
export const MiniEpgNowNext = memo(function MiniEpgNowNext({
  ref,
  position,
  currentId,
  pageStyle,
  overlayVisible,
  onItemTap,
  handelShowMiniEpg,
  buttonInteraction,
  onMoved,
}: MiniEpgNowNextProps) {
  const store = useStore<StoreState>();
  const trackDelayed = useTrackingWithTimeout();
  const sheet = useRef<MiniEpgSheetHandle>(null);
  const { getStripeData } = useStripeDataManager();
  const { items, initialScrollIndex, onVisible } = useNowNextLazyLoading({
    datasource,
    getStripeData,
    initialChannelId: currentId,
    updateWhenPlayerVisible: true,
  });

  const play = (videoItem: ContentMetadata) => {
    onItemTap?.();
    store.dispatch(setPlayer({ videoItem, swrveData: { playedFrom: SWRVE_PLAYED_FROM_MINI_EPG } }));
  };

  const perform = useLatest((command: ZapCommand) => {
    switch (command.type) {
      case 'startZapTiming':
        return TimeTrackingService.startTrackTime(
          EventName.PLAY,
          { type: 'LIVE OTT', info: 'Channel Zap' },
          NewRelicKPIKeys.PLAY_LIVE_OTT_CHANNEL_ZAP,
        );
      case 'showControls':
        return buttonInteraction();
      case 'play':
        return play(command.program);
      case 'playChannel': {
        const channel = selectChannelById(command.channelId)(store.getState());
        return channel && play(channel);
      }
      case 'collapse':
        return sheet.current?.collapse();
    }
  });
  const [zapping] = useState(() => runZapping(currentId, (command) => perform.current(command)));
  useEffect(() => {
    zapping.start();
    return () => zapping.stop();
  }, [zapping]);
  useEffect(() => zapping.send({ type: 'channelChanged', channelId: currentId }), [zapping, currentId]);
  const isListed = initialScrollIndex >= 0;
  useEffect(() => {
    // Until the programmes around the playing channel have loaded, the guide isn't visible, and a swipe does nothing.
    if (isListed) zapping.send({ type: 'listed', items });
  }, [zapping, items, isListed]);
  const { currentChannelId, isSheetUp } = useSyncExternalStore(zapping.subscribe, zapping.getState);
  useImperativeHandle(ref, () => ({ fling: (step) => zapping.send({ type: 'flung', step }) }), [zapping]);

  const onTilePress = useCallback(
    (item: TileItem) => zapping.send({ type: 'tileTapped', channel: item as NowNextData, nowMs: Date.now() }),
    [zapping],
  );
  const onSheetMoved = (isUp: boolean) => {
    zapping.send({ type: 'sheetMoved', isUp });
    handelShowMiniEpg(!isUp);
    onMoved(isUp);
    if (isUp) trackDelayed(PAGE_VIEW_AFTER_MS, SWRVE_PAGE_VIEW, { page_name: SWRVE_PLAYED_FROM_MINI_EPG });
  };

  if (!isListed) return null;
  return (
    <MiniEpgSheet
      ref={sheet}
      position={position}
      overlayVisible={overlayVisible}
      onShowMiniEpg={onSheetMoved}
      showOverlay={handelShowMiniEpg}
    >
      <Ribbon
        items={items as NowNextData[]}
        pageStyle={pageStyle}
        template={template}
        moduleStyle={moduleStyle}
        initialScrollIndex={initialScrollIndex}
        currentItemIndexFromMiniEPG={indexOfChannel(currentChannelId, items)}
        miniEPGIsUp={isSheetUp}
        shouldScrollOnPress
        onPress={onTilePress}
        onVisible={onVisible}
        listContainerStyle={nowNextStyles.listContainerStyle}
      />
    </MiniEpgSheet>
  );
});

function runZapping(playingChannelId: string, perform: (command: ZapCommand) => void) {
  const settle = debounce(
    (send: (event: ZapEvent) => void) => send({ type: 'flingSettled', nowMs: Date.now() }),
    FLING_SETTLE_MS,
  );
  const machine = createMachine({
    initial: initialZapState(playingChannelId),
    transition: zapTransition,
    perform: (command: ZapCommand, send) => (command.type === 'settleFling' ? settle(send) : perform(command)),
  });
  return {
    ...machine,
    stop() {
      settle.cancel();
      machine.stop();
    },
  };
}
