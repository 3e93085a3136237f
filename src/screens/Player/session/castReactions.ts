import { translate } from 'src/services/locale/translationSetup';
import { recordError } from 'src/tracking/monitoring/recordError';
import {
  castCurrentItem,
  closeAfterMissedEnd,
  sendContentData,
  storeCastItem,
  subscribeToReceiver,
  subscribeToReceiverEnd,
  subscribeToReceiverProgress,
} from './casting';
import { trackScreencast } from './playbackReports';
import type { Player } from './player';
import { playerContentData } from './playerContentData';
import { type Reaction, reaction } from './reactions';

/** The reactions to a cast receiver that connects, disconnects or plays. */
export function castReactions(player: Player): Reaction[] {
  const receiver = () => [player.derived.isCasting, player.state.castClient];
  /** If one of these values changes, the item is sent to the receiver again. */
  const reasonsToSend = () => {
    const { castClient, maxForceRetryNumber } = player.state;
    const { isLive, isBlocked } = player.derived;
    return [castClient, maxForceRetryNumber, isLive, isBlocked];
  };
  /**
   * Identifies what the receiver plays. When the next programme begins on the same channel, the receiver just continues
   * with its stream.
   */
  const media = () => (player.derived.isLive ? player.derived.channelId : player.state.currentItem?.id);
  return [
    reaction(
      () => [player.derived.isCasting],
      () => {
        if (!player.derived.isCasting) return;
        // While a receiver plays, this screen shows no video, so the controls are shown.
        player.set({ isOverlayShown: true });
        player.endAdBreak();
        // A skip that the video hasn't carried out yet would go to the receiver, which counts positions differently.
        player.skipping.reset();
        // The receiver reports a session of its own. If this phone's session still counted, the account's limit could
        // refuse it.
        player.ports.kit.closeConcurrencySession();
      },
    ),
    reaction(
      () => [player.state.castSession?.device.deviceId, player.state.maxForceRetryNumber],
      (before) => {
        const { currentItem } = player.state;
        // An item that already played on one receiver must be sent to the next one, and if the user tries again.
        if (before?.[0] && currentItem?.ignoreCast) player.set({ currentItem: { ...currentItem, ignoreCast: false } });
      },
    ),
    reaction(
      () => [player.state.castClient],
      (before) => {
        if (before?.[0]) closeAfterMissedEnd(player);
      },
    ),
    reaction(
      () => [...reasonsToSend(), media()],
      () => castCurrentItem(player),
    ),
    reaction(
      () => [player.state.castClient, player.derived.isBlocked, player.state.currentItem?.id],
      () => storeCastItem(player),
    ),
    reaction(
      () => [...reasonsToSend(), player.derived.isCasting, media()],
      () => subscribeToReceiver(player),
    ),
    reaction(
      () => [...receiver(), player.state.currentItem?.id],
      () => subscribeToReceiverEnd(player),
    ),
    reaction(
      () => [...receiver(), !!player.state.videoDuration],
      () => subscribeToReceiverProgress(player),
    ),
    reaction(
      () => [player.derived.isCasting, player.state.hasAirPlay, player.state.currentItem?.id],
      () => trackScreencast(player),
    ),
    reaction(
      () => [
        player.derived.isCasting,
        player.state.castSession,
        ...Object.values(playerContentData(player.state, player.derived)),
      ],
      () => sendContentData(player, playerContentData(player.state, player.derived)),
    ),
    reaction(
      () => [player.state.castError],
      () => recordCastError(player),
    ),
  ];
}

function recordCastError(player: Player) {
  const { castError, newRelicBase } = player.state;
  if (!castError) return;
  const { errorCode = '', translationKey } = castError;
  recordError(errorCode, translate(translationKey), errorCode, errorCode, newRelicBase);
}
