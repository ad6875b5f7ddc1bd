const CHOICES = ['checkbox', 'radio', 'tab', 'menuitem', 'option'].map((role) => `[role="${role}"]:not(input)`).join();

/**
 * In browsers, the space bar only presses buttons. This lets it also tick checkboxes and choose from lists, as users
 * expect.
 */
export const letSpaceChoose = (): void =>
  document.addEventListener('keydown', (event) => {
    const { target } = event;
    if (event.key !== ' ' || event.defaultPrevented || !(target instanceof HTMLElement) || !target.matches(CHOICES)) return;
    // Prevents the page from scrolling.
    event.preventDefault();
    if (!event.repeat) target.click();
  });
