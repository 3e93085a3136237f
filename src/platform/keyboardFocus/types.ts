/** Restores the keyboard focus in browsers when the user returns to a screen. Phones do this by themselves. */
export interface KeyboardFocus {
  /** Call this when another screen covers this one. */
  save(screen: string): void;
  /** Call this when the screen is visible again: the focus returns to the element that was pressed there last. */
  restore(screen: string): void;
  /**
   * Moves the focus to `element`. Call this when the focused element has disappeared. It does nothing if the viewer's
   * last press was by mouse or finger.
   */
  moveTo(element: { focus(): void } | null): void;
}
