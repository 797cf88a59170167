const STEPS: Record<string, number> = { ArrowLeft: -1, ArrowUp: -1, ArrowRight: 1, ArrowDown: 1 };

/**
 * Among tabs, which stand side by side, and within a single choice, the arrow keys lead from one to the next. All others are
 * the browser's: they scroll the page, and with a second key they lead back.
 */
export function followArrowKey(event: KeyboardEvent): void {
  const item = event.target as HTMLElement;
  const group = item.closest('[role="tablist"], [role="radiogroup"]');
  const items = [...(group?.querySelectorAll<HTMLElement>('[role="tab"], [role="radio"]') ?? [])];
  if (!(event.key in STEPS) || !items.includes(item)) return;
  if (event.altKey || event.ctrlKey || event.metaKey) return;
  if (group!.matches('[role="tablist"]') && /Up|Down/.test(event.key)) return;
  event.preventDefault();
  items.at((items.indexOf(item) + STEPS[event.key]) % items.length)!.focus();
}
