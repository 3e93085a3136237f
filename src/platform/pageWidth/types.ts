/**
 * Returns the width of a page, and renders the component again when the width changes. The `screenWidth` of
 * `src/platform/screen` doesn't change, because it is only calculated once, at the start.
 */
export type UsePageWidth = () => number;
