/**
 * Props for the list of a page. Since iPadOS 26, a press on a button in the header also counts as one on the status bar.
 * It would scroll the page to its top, and the viewer would lose their place.
 */
export const belowHeader = { scrollsToTop: false };
