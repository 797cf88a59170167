/**
 * Lets a screen reader go on at a text. The text takes the focus only now: later a click on it, or the kit, would bring the
 * page back to it.
 */
export function readOnAt(text: HTMLElement): void {
  text.tabIndex = -1;
  text.addEventListener('blur', () => text.removeAttribute('tabindex'), { once: true });
  text.focus({ preventScroll: true });
}
