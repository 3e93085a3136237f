/** Where browsers have the keyboard's focus while a screen lies below another one. Phones keep it themselves. */
export interface KeyboardFocus {
  /** Another screen covers this one. */
  leave(screen: string): void;
  /** The screen is seen again: the focus returns to what was pressed there last. */
  comeBack(screen: string): void;
  /** What had the focus is gone. This element takes its place, unless the viewer uses a mouse or a finger. */
  goOnAt(element: { focus(): void } | null): void;
}
