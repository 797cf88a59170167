import { Component, computed, inject, signal } from '@angular/core';
import type { MovementCard } from '@commons/components/card-movements/card-movements.component';
import { isBelowZero } from '@commons/components/movements-table/movement-value';
import { FpvAccount, FpvService } from '@shared/services/fpv/fpv.service';
import { answerOf } from '@shared/services/http/http-custom.service';
import { MovementsService, type Rows, rowsOf } from '@shared/services/movements/movements.service';
import type { FpvMovement, PendingFpvMovement } from '@shared/services/movements/records';
import { textMap } from '@shared/services/translate/texts';
import type { ProductGroup } from '@shared/services/position/records';
import { constants } from '@shared/utils/config/constants';
import { firstValueFrom, merge, reduce, takeWhile } from 'rxjs';
import { amount, FundMovements } from '../fund-movements';

/** An account, and the product to which it belongs. */
interface ProductAccount extends FpvAccount {
  productCode: string;
}

/** The rows of several answers, in the order in which these arrive; none as soon as one of them has failed. */
function joined<T>(answers: Promise<Rows<T>>[]): Promise<Rows<T>> {
  return firstValueFrom(
    merge(...answers).pipe(
      takeWhile((rows) => rows !== undefined, true),
      reduce<Rows<T>, Rows<T>>((all, rows) => rows && [...(all ?? []), ...rows], []),
    ),
  );
}

/** What happened in the client's voluntary pension, portfolio by portfolio. */
@Component({
  selector: 'app-fpv',
  standalone: false,
  templateUrl: './fpv.page.html',
})
export class FpvPage extends FundMovements<ProductAccount, { name: string }, PendingFpvMovement> {
  private readonly movements = inject(MovementsService);
  private readonly fpv = inject(FpvService);
  private readonly movents = signal<FpvMovement[]>([]);
  protected readonly accountTexts = textMap({ label_select: 'movements.fpv.labels.ACCOUNT' });
  protected readonly portfolioTexts = textMap({ label_select: 'movements.fpv.labels.PORTFOLIO' });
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
        digits: '1.0-6',
        title: 'movements.fpv.labels.WITHHOLDING',
        isRed: isBelowZero,
      },
    ],
  };

  protected readonly settled = computed(() => {
    const [account, portfolio] = [this.fund(), this.charge()];
    if (!account || !portfolio) return [];
    return this.movents().filter(
      ({ numeroCuenta, alternativa }) => numeroCuenta === account.accountCode && alternativa?.includes(portfolio.name),
    );
  });
  /** A movement that names the portfolio twice is there twice. */
  protected readonly inProcess = computed(() => {
    const account = this.fund();
    return this.movementsInProgress()
      ?.filter(
        ({ detailAccount }) =>
          detailAccount?.accountName === account?.accountName || detailAccount?.accountCode === account?.accountCode,
      )
      .flatMap((movement) =>
        (movement.detailList ?? [])
          .filter(({ alternativeName }) => alternativeName === this.charge()?.name)
          .map(() => ({ ...movement })),
      );
  });

  protected async ask(): Promise<Rows<ProductAccount>> {
    const reply = await answerOf(this.fpv.getAlternativesFPV());
    if (!reply || this.view.destroyed) return undefined;
    // Who has none may get an answer without its list, here and for the accounts.
    const products = rowsOf(reply.fundAlternatives?.data) ?? [];
    const accounts = await joined(products.map(({ productCode }) => this.accountsOf(productCode)));
    if (!accounts || this.view.destroyed) return undefined;
    const movements = await joined(
      accounts.map(({ accountCode, productCode }) => this.movements.getFPV(accountCode, productCode)),
    );
    this.movents.set(movements ?? []);
    return movements && accounts;
  }

  protected getMovementsInProgress() {
    return this.movements.getFFpvMovementsInProgress();
  }

  protected chargesOf(account: ProductAccount | null | undefined) {
    return account?.alternatives ?? [];
  }

  protected override findGroup(groups: ProductGroup[]) {
    return groups.find(({ producto }) => producto === constants.config.markets.names.FPV);
  }

  private async accountsOf(productCode: string): Promise<Rows<ProductAccount>> {
    const answer = await answerOf(this.fpv.getAccountsFPV(productCode));
    return answer && (rowsOf(answer) ?? []).map((account) => ({ ...account, productCode }));
  }
}
