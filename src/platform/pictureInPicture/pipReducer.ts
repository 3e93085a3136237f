/**
 * The state of the picture-in-picture window, as the player sees it. When the window has disappeared, `mode` stays
 * "open" until we know whether the viewer has closed the window or returned it to full size.
 */
export type PipWindowState =
  | { mode: 'restored' | 'closed' }
  | {
      mode: 'open';
      isReturnAnnounced?: boolean;
      /** The time at which Android's window disappeared. It is only set as long as we don't know why. */
      goneAtMs?: number;
    };

export type PipWindowEvent =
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

const RESTORED: PipWindowState = { mode: 'restored' };
const CLOSED: PipWindowState = { mode: 'closed' };

/**
 * Returns the state after an event. The system only reports that the window is gone. This function finds out whether
 * the viewer has closed the window or returned it to full size:
 *
 * - If the app is already in front, the window has returned to full size.
 * - On iOS, the window has also returned if `returnAnnounced` came before. If not, the viewer has closed it.
 * - On Android, the next event decides. If it is `videoPaused`, the viewer has closed the window, because the component
 *   then pauses the video. A video that was already paused sends no such event, so `appInFront` comes next. A window
 *   that returns brings the app to the front within `RETURN_MS`. If it takes longer, the viewer has closed the window.
 */
export function pipReducer(state: PipWindowState, event: PipWindowEvent): PipWindowState {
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
