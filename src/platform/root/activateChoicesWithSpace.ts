const CHOICES = '[role="radio"], [role="option"], [role="tab"], [role="switch"]';

/**
 * Lets the space bar press tabs, switches and other choices, as users expect. React Native's components only react to
 * Enter there.
 */
export function activateChoicesWithSpace() {
  window.addEventListener('keydown', (event) => {
    const { key, target } = event;
    if (key !== ' ' || event.defaultPrevented || !(target instanceof HTMLElement) || !target.matches(CHOICES)) return;
    // Without this, the page scrolls.
    event.preventDefault();
    if (!event.repeat) target.click();
  });
}
