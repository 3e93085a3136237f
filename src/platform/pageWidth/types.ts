/**
 * Returns the width of a page, which changes when the window is rotated or resized. The sizes of `src/platform/screen`
 * are only calculated once, at the start.
 */
export type UsePageWidth = () => number;
