const STEPS: Record<string, number> = { ArrowLeft: -1, ArrowUp: -1, ArrowRight: 1, ArrowDown: 1 };

/** Among tabs, and within a single choice, the arrow keys lead from one to the next. */
export function followArrowKey(event: KeyboardEvent): void {
  const item = event.target as HTMLElement;
  const group = item.closest('[role="tablist"], [role="radiogroup"]');
  const items = [...(group?.querySelectorAll<HTMLElement>('[role="tab"], [role="radio"]') ?? [])];
  if (!(event.key in STEPS) || !items.includes(item)) return;
  event.preventDefault();
  items.at((items.indexOf(item) + STEPS[event.key]) % items.length)!.focus();
}
