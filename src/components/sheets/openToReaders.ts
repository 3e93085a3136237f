/**
 * For every sheet. By itself it is one adjustable "Bottom Sheet" to screen readers, which keeps them from all that is in
 * it. Its usual background is another one: give it one of its own, or none.
 */
export const openToReaders = { accessible: false, accessibilityRole: null, accessibilityLabel: null } as const;
