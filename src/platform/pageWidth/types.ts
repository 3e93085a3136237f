/**
 * Returns the width of a page, and renders the component again when the width changes. The sizes of
 * `src/platform/screen` are only calculated once, at the start.
 */
export type UsePageWidth = () => number;
