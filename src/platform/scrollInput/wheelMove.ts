const LINE_HEIGHT = 40;

/** Points that a wheel has moved by, to the right and down. With the shift key, a wheel that only knows up and down is turned. */
export function wheelMove({ deltaX, deltaY, deltaMode, shiftKey }: WheelEvent): { x: number; y: number } {
  const unit = deltaMode === WheelEvent.DOM_DELTA_LINE ? LINE_HEIGHT : 1;
  return shiftKey && deltaX === 0 ? { x: deltaY * unit, y: 0 } : { x: deltaX * unit, y: deltaY * unit };
}
