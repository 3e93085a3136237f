const CHOICES = '[role="radio"], [role="option"], [role="tab"], [role="switch"]';

/** What is one of several choices, or is on or off, is pressed with the space bar. The components only know Enter there. */
export function pressChoicesBySpace() {
  window.addEventListener('keydown', (event) => {
    const { key, target } = event;
    if (key !== ' ' || event.defaultPrevented || !(target instanceof HTMLElement) || !target.matches(CHOICES)) return;
    // The page would scroll.
    event.preventDefault();
    if (!event.repeat) target.click();
  });
}
