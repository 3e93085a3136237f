/** A mouse can move up to this distance during a normal click. */
export const DRAG_DISTANCE = 8;

let press: PointerEvent | undefined;

const isAwayFromPress = ({ clientX, clientY }: MouseEvent) =>
  !!press && Math.hypot(clientX - press.clientX, clientY - press.clientY) > DRAG_DISTANCE;

/** Whether a movement of the mouse, a finger or a pen is part of a drag. */
export const isDrag = (event: PointerEvent) => event.buttons > 0 && isAwayFromPress(event);

/** Whether a click is the end of a drag. A click by keyboard has no position, and its `detail` is 0. */
export const endsDrag = (event: MouseEvent) => event.detail > 0 && isAwayFromPress(event);

/**
 * Ignores the click with which a mouse ends the drag of a tile, because the user wanted to move the page or the row.
 * Buttons still accept such a click. They have no pictures, only icons.
 */
export function ignoreDraggedTiles() {
  window.addEventListener(
    'pointerdown',
    (event) => {
      press = event;
    },
    true,
  );
  window.addEventListener(
    'click',
    (event) => {
      const pressed = event.target instanceof Element ? event.target.closest('button') : null;
      if (press?.pointerType === 'mouse' && endsDrag(event) && pressed?.querySelector('img')) event.stopPropagation();
    },
    true,
  );
}
