import type { Page } from '@playwright/test';
import { App, expect, test } from './fixtures.ts';

test.afterEach(({ bank }) => expect(bank.bank.faults()).toEqual([]));

/** The addition to a fund, as a client makes it. */
class Addition {
  private readonly app: App;
  private readonly page: Page;

  constructor(app: App) {
    this.app = app;
    this.page = app.page;
  }

  readonly funds = () => this.page.locator('[id^="card_fund_"]');
  readonly charge = () => this.page.locator('app-charges-fic');
  readonly confirm = () => this.page.locator('#btn_continue_addition');
  readonly title = (name: string) => this.page.getByRole('heading', { name, exact: true });

  async start(): Promise<void> {
    await this.app.tab('Transactions').click();
    await this.page.locator('#transactionFIC_slide_Additions').click();
    await this.chooseOrigin();
  }

  async chooseOrigin(): Promise<void> {
    await this.page.locator('#input_select').click();
    await this.app.dialog().getByRole('button').last().click();
    await expect(this.funds().first()).toBeVisible();
  }

  /** An amount into the first charge of the first fund. */
  async choose(amount: string): Promise<void> {
    await this.funds().first().click();
    await this.charge().first().getByRole('button').click();
    await this.charge().first().locator('input').pressSequentially(amount);
    await this.charge().first().getByRole('button').click();
    await expect(this.title('Confirmación de datos')).toBeVisible();
  }

  /** Orders the payment and gives its window. */
  async pay(): Promise<Page> {
    const window = this.page.waitForEvent('popup');
    await this.confirm().click();
    return window;
  }
}

test('a payment and what becomes of it @desktop', async ({ app, bank }) => {
  const addition = new Addition(app);
  await app.logIn('1020304051');
  await app.passTour();
  await addition.start();
  await addition.choose('250000.5');
  const window = await addition.pay();
  await expect(window.getByText('Estamos preparando su pago')).toBeVisible();
  await window.locator('#approve').click();
  await window.locator('#close').click();
  await expect(addition.title('Transacción procesada con éxito')).toBeVisible();
  expect(bank.requests('/api-transactions-fpv/verify-by-id')).toHaveLength(1);
  expect(bank.bank.orders).toHaveLength(1);
});
