/** Drops the second press of a double one when the first has closed what was pressed: it would hit what lay behind. */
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
}
