const LINE_HEIGHT = 40;

/**
 * Returns how far a wheel event scrolls to the right and down, in points. With the shift key, a vertical wheel scrolls
 * sideways.
 */
export function wheelDelta({ deltaX, deltaY, deltaMode, shiftKey }: WheelEvent): { x: number; y: number } {
  const unit = deltaMode === WheelEvent.DOM_DELTA_LINE ? LINE_HEIGHT : 1;
  return shiftKey && deltaX === 0 ? { x: deltaY * unit, y: 0 } : { x: deltaX * unit, y: deltaY * unit };
}
