/**
 * Drops the second press of a double one when the first has closed what was pressed, and it would hit what lay behind; and
 * keys on what takes no press, like a dialog that has yet to appear.
 */
export function ignoreStrayPresses() {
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
