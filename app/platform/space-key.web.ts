const CHOICES = ['checkbox', 'radio', 'tab', 'menuitem', 'option'].map((role) => `[role="${role}"]:not(input)`).join();

/** Space presses buttons only by itself; people expect it to tick boxes and to pick from lists as well. */
export const letSpaceChoose = (): void =>
  document.addEventListener('keydown', (event) => {
    const { target } = event;
    if (event.key !== ' ' || event.defaultPrevented || !(target instanceof HTMLElement) || !target.matches(CHOICES)) return;
    // Or the page would scroll.
    event.preventDefault();
    if (!event.repeat) target.click();
  });
