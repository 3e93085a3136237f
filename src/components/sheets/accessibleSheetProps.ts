/**
 * Pass these props to every bottom sheet. By default a screen reader treats the whole sheet as a single adjustable
 * element, and can't reach what is in it. The sheet's default background has the same fault, so replace it by another
 * one, or by none.
 */
export const accessibleSheetProps = { accessible: false, accessibilityRole: null, accessibilityLabel: null } as const;
