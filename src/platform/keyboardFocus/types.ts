/** Restores the keyboard focus in browsers when the user returns to a screen. Phones do this by themselves. */
export interface KeyboardFocus {
  /** Call this when another screen covers this one. */
  leave(screen: string): void;
  /** Call this when the screen is visible again: the focus returns to the element that was pressed there last. */
  comeBack(screen: string): void;
  /**
   * Call this when the focused element has disappeared: `element` gets the focus, unless the viewer uses a mouse or a
   * finger.
   */
  goOnAt(element: { focus(): void } | null): void;
}
