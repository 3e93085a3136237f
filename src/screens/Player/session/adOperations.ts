import type { VideoAd } from 'src/platform/video/types';
import { AD_BREAK, END_AD_BREAK } from 'src/tracking/events/eventNames';
import type { Player, PlayerOperations } from './player';
import type { AdItem } from './playerState';

const toAdItem = (ad: VideoAd, numberOfAds: number): AdItem => ({
  type: ad.position,
  assetid: String(ad.customaid ?? 'empty'),
  adidx: `${(ad.index ?? 0) + 1}/${numberOfAds}`,
  length: String(Math.floor((ad.duration ?? 0) / 1000)),
  isprogrammatic: 'no',
  isthirdpartyad: 'no',
});

/**
 * Handles the events of ads that are part of the stream, and reports the ads to the audience measurement.
 * `kit.onAdEvent` updates the ad counter on the screen.
 */
export function adOperations(player: Player) {
  let numberOfAds = 0;
  const adLength = () => Number(player.state.adItem?.length || 1);

  return {
    onAd(event) {
      player.ports.kit.onAdEvent(event);
      const { isLive } = player.derived;
      switch (event.type) {
        case 'breakStart':
          numberOfAds = event.count;
          break;
        case 'adStart':
          player.set({ adItem: toAdItem(event.ad, numberOfAds), isBuffering: false, readyToPlay: true });
          break;
        case 'adProgress': {
          const playhead = event.currentAdProgress - 1;
          if (!isLive && playhead > 0 && playhead < adLength() - 1) player.trackPosition(playhead);
          break;
        }
        case 'adEnd':
          if (!isLive) player.trackPosition(adLength() - 1, true);
          break;
        case 'breakEnd':
          player.set({ adItem: undefined });
          player.track(END_AD_BREAK);
      }
    },

    /**
     * Ends a running ad break. Call this when the stream is opened again or moves to a receiver, because the video then
     * never reports the end of the break.
     */
    endAdBreak() {
      if (player.state.adBreak.isAdBreakPlaying) player.onAd({ type: 'breakEnd' });
    },
  } satisfies Partial<PlayerOperations>;
}

export function reportAd(player: Player): (() => void) | undefined {
  if (!player.state.adItem) return undefined;
  player.trackPosition(0, false, true);
  return player.later(0, () => {
    player.track(AD_BREAK);
    player.trackPosition(0, true);
  });
}
