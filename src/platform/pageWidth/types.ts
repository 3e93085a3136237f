/** How wide pages are drawn. Sizes of the design keep to the first screen, but a window can be turned or resized. */
export type UsePageWidth = () => number;
