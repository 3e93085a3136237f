import type { HostInstance } from 'react-native';

/**
 * Restores the focus when the user returns to a screen: in browsers the keyboard's, on phones that of a screen reader.
 * Phones restore the focus of a keyboard by themselves.
 */
export interface KeyboardFocus {
  /**
   * Wraps the handler of a press that may open another screen, so that the focus can return to the pressed element. In
   * browsers this returns the handler itself, because all presses are noticed there.
   */
  trackPress<Event extends { currentTarget: HostInstance }>(
    handler: ((event: Event) => void) | undefined,
  ): ((event: Event) => void) | undefined;
  /** Call this when another screen covers this one. */
  save(screen: string): void;
  /** Call this when the screen is visible again: the focus returns to the element that was pressed there last. */
  restore(screen: string): void;
  /**
   * Call this instead of `restore` when a sheet closes because a press in it opens another screen. The pressed button
   * disappears with the sheet, so the focus will return to the element that had opened the sheet.
   */
  passOn(sheet: string): void;
  /**
   * Moves the keyboard focus to `element`. Call this when the focused element has disappeared. It does nothing if the
   * viewer's last press was by mouse or finger.
   */
  moveTo(element: { focus(): void } | null): void;
}
