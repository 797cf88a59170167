import { expect, type Locator, type Page } from '@playwright/test';
import type { App } from './fixtures.ts';

export const button = (part: Page | Locator, name: string | RegExp) => part.getByRole('button', { name, exact: true });

/** Goes on by the Tab key until it comes to a control, as one who can't see where it is. */
export async function reach(control: Locator): Promise<void> {
  const isReached = () => control.evaluate((element) => element === document.activeElement);
  await expect(control).toBeEnabled();
  for (let steps = 0; steps < 50 && !(await isReached()); steps++) await control.page().keyboard.press('Tab');
  await expect(control).toBeFocused();
}

export async function use(control: Locator, key = 'Enter'): Promise<void> {
  await reach(control);
  await control.page().keyboard.press(key);
}

/** Types over what stands in a field. */
export async function type(field: Locator, text: string): Promise<void> {
  await reach(field);
  await field.page().keyboard.press('Control+A');
  await field.page().keyboard.type(text);
}

/** Chooses from the list that a field opens, and is back on the field. */
export async function choose(app: App, field: Locator, row: string): Promise<void> {
  await use(field);
  await expect(app.dialog()).toBeVisible();
  await use(button(app.dialog(), row));
  await expect(app.dialog()).toHaveCount(0);
  await expect(field).toBeFocused();
  await expect(field).toHaveAccessibleName(new RegExp(`${row}$`));
}
