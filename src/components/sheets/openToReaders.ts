/**
 * Pass these props to every bottom sheet. By default a sheet is a single adjustable element to screen readers, and they
 * can't reach what is in it. The same is true of its default background: replace that by another one, or by none.
 */
export const openToReaders = { accessible: false, accessibilityRole: null, accessibilityLabel: null } as const;
