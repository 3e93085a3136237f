/**
 * Ignores the second click of a double click if the first one has removed the clicked element from the page. The second
 * click would hit whatever was behind that element. Also ignores Enter and space on an element that accepts no presses,
 * such as a dialog that is still appearing.
 */
export function ignoreGhostClicks() {
  let lastPressed: Element | null = null;
  const onClick = (event: MouseEvent) => {
    const isSecondOfTwo = event.detail > 1;
    if (isSecondOfTwo && lastPressed?.isConnected === false) {
      event.preventDefault();
      event.stopPropagation();
      return;
    }
    lastPressed = event.target instanceof Element ? event.target.closest('button, a, [tabindex]') : null;
  };
  window.addEventListener('click', onClick, true);
  window.addEventListener('keydown', ignoreKeyOfUnpressable, true);
}

function ignoreKeyOfUnpressable(event: KeyboardEvent) {
  const { key, target } = event;
  const isPress = key === 'Enter' || key === ' ';
  if (!isPress || !(target instanceof Element) || target.matches('input, textarea')) return;
  if (getComputedStyle(target).pointerEvents !== 'none') return;
  event.preventDefault();
  event.stopPropagation();
}
