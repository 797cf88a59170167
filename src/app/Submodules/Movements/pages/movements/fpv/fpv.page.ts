/*
 * Loads the client's pension accounts with their settled movements and narrows these to the chosen
 * account and portfolio. The base class runs the load, then selects the first account, which in
 * turn selects its first portfolio. Only then does it request what is in process. The settled
 * movements of all accounts stay together in one signal, so changing the selection filters again
 * without a new request.
 */
import { Component, computed, inject, signal } from '@angular/core';
import type { MovementCard } from '@commons/components/card-movements/card-movements.component';
import { isBelowZero } from '@commons/components/movements-table/movement-value';
import { FpvProductAccount, FpvService } from '@shared/services/fpv/fpv.service';
import { isOrderOf, portfolioIn } from '@shared/services/fpv/pension-names';
import { answerOf } from '@shared/services/http/http-custom.service';
import { joined, MovementsService, type Rows, rowsOf } from '@shared/services/movements/movements.service';
import type { FpvMovement, PendingFpvMovement } from '@shared/services/movements/records';
import { textMap } from '@shared/services/translate/texts';
import { isPension } from '@shared/services/position/product-groups';
import type { ProductGroup } from '@shared/services/position/records';
import { amount, FundMovements } from '../fund-movements';

/** What happened in the client's voluntary pension, portfolio by portfolio. */
@Component({
  selector: 'app-fpv',
  standalone: false,
  templateUrl: './fpv.page.html',
})
export class FpvPage extends FundMovements<FpvProductAccount, { name: string }, PendingFpvMovement> {
  private readonly movements = inject(MovementsService);
  private readonly fpv = inject(FpvService);
  /**
   * Settled movements of all accounts, not yet filtered; empty before loading and after a failure.
   */
  private readonly movents = signal<FpvMovement[]>([]);
  protected readonly accountTexts = textMap({ label_select: 'movements.fpv.labels.ACCOUNT' });
  protected readonly portfolioTexts = textMap({ label_select: 'movements.fpv.labels.PORTFOLIO' });
  /**
   * The value 'settled' matches the initial selectedTab of the base class, so change them
   * together.
   */
  protected readonly tabs = [
    { labelCode: 'movements.fpv.labels.SETTLED', value: 'settled', text: '' },
    { labelCode: 'movements.funds.IN_PROCESS', value: 'inProcess', text: '' },
  ];
  protected readonly settledCard: MovementCard<FpvMovement> = {
    date: 'fechaMovimiento',
    kind: { field: 'operacion', type: 'capitals' },
    details: [
      { field: 'valorMovimiento', ...amount },
      {
        field: 'valorRetencion',
        type: 'money',
        digits: 'number',
        title: 'movements.fpv.labels.WITHHOLDING',
        isRed: isBelowZero,
      },
    ],
  };

  /**
   * Both controls give undefined until their first change, hence the empty list without a
   * selection. portfolioIn gets the names of all the account's portfolios, not just the chosen
   * one: with A and B to choose from and B chosen, a movement stays if its alternativa resolves to
   * B.
   */
  protected readonly settled = computed(() => {
    const [account, portfolio] = [this.fund(), this.charge()];
    if (!account || !portfolio) return [];
    const names = this.charges().map(({ name }) => name);
    return this.movents().filter(
      ({ numeroCuenta, alternativa }) =>
        numeroCuenta === account.accountCode && portfolioIn(alternativa, names) === portfolio.name,
    );
  });
  /** A movement that names the portfolio twice is there twice. */
  protected readonly inProcess = computed(() => {
    // Optional chaining gives undefined for a null list as well, so only movementsInProgress tells
    // a failure from a pending request. A loaded list without an account gives an empty one.
    const account = this.fund();
    return this.movementsInProgress()
      ?.filter(({ detailAccount }) => account && isOrderOf(detailAccount, account))
      .flatMap((movement) =>
        (movement.detailList ?? [])
          .filter(({ alternativeName }) => alternativeName === this.charge()?.name)
          .map(() => ({ ...movement })),
      );
  });

  /**
   * The steps depend on each other: products lead to accounts, and accounts to one request each
   * for movements. A missing answer ends the chain with undefined.
   */
  protected async ask(): Promise<Rows<FpvProductAccount>> {
    const products = rowsOf((await answerOf(this.fpv.getAlternativesFPV()))?.fundAlternatives?.data);
    if (!products || this.view.destroyed) return undefined;
    const accounts = await this.fpv.getAccountsOf(products);
    if (!accounts || this.view.destroyed) return undefined;
    const movements = await joined(
      accounts.map(({ accountCode, productCode }) => this.movements.getFPV(accountCode, productCode)),
    );
    // Stored before returning, so the movements are there when the base class selects the first
    // account.
    this.movents.set(movements ?? []);
    // An empty list is truthy: accounts without movements are still returned, while missing
    // movements withhold the accounts.
    return movements && accounts;
  }

  protected getMovementsInProgress() {
    return this.movements.getFFpvMovementsInProgress();
  }

  /**
   * The base class also preselects the first of these; an empty list sets the portfolio to null.
   */
  protected chargesOf(account: FpvProductAccount | null | undefined) {
    return account?.alternatives ?? [];
  }

  protected override findGroup(groups: ProductGroup[]) {
    return groups.find(isPension);
  }
}
