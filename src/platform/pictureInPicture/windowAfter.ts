/** The small window as the player knows it: it counts as open until it is known how it has ended. */
export type WindowState =
  | { mode: 'restored' | 'closed' }
  | {
      mode: 'open';
      isReturnAnnounced?: boolean;
      /** When Android's window went, while it is not known where to. */
      goneAtMs?: number;
    };

export type WindowEvent =
  | { type: 'opened' }
  /** iOS says so before its window goes back into the app. */
  | { type: 'returnAnnounced' }
  | { type: 'gone'; isAndroid: boolean; isAppInFront: boolean; nowMs: number }
  | { type: 'videoPaused' }
  | { type: 'appInFront'; nowMs: number }
  /** The video has gone, and the window with it: not by the viewer's doing. */
  | { type: 'videoGone' };

/** A window that returns to full size brings the app to the front well within this time. */
const RETURN_MS = 2000;

const RESTORED: WindowState = { mode: 'restored' };
const CLOSED: WindowState = { mode: 'closed' };

/**
 * Tells a window that the viewer has closed from one that returns to full size: both only go. On Android no timer runs until
 * the app is in front again, so what comes next decides: the component pauses the video of a closed window. Where that was
 * paused already, nothing comes until the viewer opens the app, which is later than a return would have.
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
