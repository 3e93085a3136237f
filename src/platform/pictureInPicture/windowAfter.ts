/**
 * The state of the small window, as the player sees it. When the window has disappeared, `mode` stays "open" until we
 * know whether the viewer has closed the window or returned it to full size.
 */
export type WindowState =
  | { mode: 'restored' | 'closed' }
  | {
      mode: 'open';
      isReturnAnnounced?: boolean;
      /** The time at which Android's window disappeared. It is only set as long as we don't know why. */
      goneAtMs?: number;
    };

export type WindowEvent =
  | { type: 'opened' }
  /** iOS sends this before its window returns to the app. */
  | { type: 'returnAnnounced' }
  | { type: 'gone'; isAndroid: boolean; isAppInFront: boolean; nowMs: number }
  | { type: 'videoPaused' }
  | { type: 'appInFront'; nowMs: number }
  /** The video was unmounted, which also closes the window. The viewer didn't close it. */
  | { type: 'videoGone' };

/** A window that returns to full size brings the app to the front well within this time. */
const RETURN_MS = 2000;

const RESTORED: WindowState = { mode: 'restored' };
const CLOSED: WindowState = { mode: 'closed' };

/**
 * Returns the state after an event. The system only reports that the window is gone, so this function finds out whether
 * the viewer has closed the window or returned it to full size.
 *
 * If the app is already in front, the window has returned. On iOS, it has also returned if `returnAnnounced` came
 * before. If not, the viewer has closed it.
 *
 * On Android, if the app isn't in front yet, the next event tells the difference. If the viewer closes the window, the
 * component pauses the video. If the video was already paused, that event is missing, and the time counts: a window
 * that returns to full size brings the app to the front at once, and a viewer who has closed it opens the app later.
 */
export function windowAfter(state: WindowState, event: WindowEvent): WindowState {
  if (event.type === 'opened') return { mode: 'open' };
  if (state.mode !== 'open') return state;
  const { goneAtMs } = state;
  switch (event.type) {
    case 'returnAnnounced':
      return { ...state, isReturnAnnounced: true };
    case 'gone':
      if (state.isReturnAnnounced || event.isAppInFront) return RESTORED;
      return event.isAndroid ? { ...state, goneAtMs: event.nowMs } : CLOSED;
    case 'videoPaused':
      return goneAtMs === undefined ? state : CLOSED;
    case 'appInFront':
      if (goneAtMs === undefined) return state;
      return event.nowMs - goneAtMs < RETURN_MS ? RESTORED : CLOSED;
    case 'videoGone':
      return RESTORED;
  }
}
