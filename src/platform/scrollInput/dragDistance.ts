/** A mouse can move up to this distance during a normal click. */
export const DRAG_DISTANCE = 8;
