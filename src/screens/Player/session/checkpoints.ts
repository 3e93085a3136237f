import type { Player } from './player';
import { type Reaction, reaction } from './reactions';

/** In seconds of playback. */
const SAVE_EVERY_SECONDS = 5 * 60;

/**
 * Returns a reaction that saves the position every five minutes while the video plays. If the battery runs out or the
 * system ends the app, the film then continues near that position. The reaction counts the video's progress events, one
 * a second, because Android runs no timers while the picture-in-picture window is open.
 */
export function checkpoints(player: Player): Reaction {
  // Random, so that people who start to watch at the same moment don't all save at the same moment.
  let playedSeconds = Math.random() * SAVE_EVERY_SECONDS;
  return reaction(
    () => [player.state.lastProgressTime],
    () => {
      const { lastProgressTime, isPaused, currentItem } = player.state;
      if (!lastProgressTime || isPaused) return;
      playedSeconds += 1;
      if (playedSeconds < SAVE_EVERY_SECONDS) return;
      playedSeconds = 0;
      // Of a film on a receiver, only the phone that has sent it saves checkpoints. Other phones may show it only because
      // their player was open.
      if (player.derived.isCasting && currentItem?.ignoreCast) return;
      player.saveBookmarkIfNeeded(undefined, true);
    },
  );
}
