import { Component, computed, inject } from '@angular/core';
import type { MovementCard } from '@commons/components/card-movements/card-movements.component';
import { isBelowZero } from '@commons/components/movements-table/movement-value';
import { MovementsService } from '@shared/services/movements/movements.service';
import type {
  FicChargeMovement,
  FicMovementsCharge,
  FicMovementsFund,
  PendingFicMovement,
} from '@shared/services/movements/records';
import { textMap } from '@shared/services/translate/texts';
import { amount, FundMovements } from '../fund-movements';

/** The bank writes its most frequent kinds of movement without their accent. */
const ACCENTS: Readonly<Record<string, string>> = { ADICION: 'ADICIÓN', CANCELACION: 'CANCELACIÓN' };
const withAccent = <M extends { transaction?: string }>(movement: M): M => ({
  ...movement,
  transaction: ACCENTS[movement.transaction ?? ''] ?? movement.transaction,
});

/** What happened in the client's collective funds, charge by charge. */
@Component({
  selector: 'app-fics',
  standalone: false,
  templateUrl: './fics.page.html',
})
export class FicsPage extends FundMovements<FicMovementsFund, FicMovementsCharge, PendingFicMovement> {
  private readonly movements = inject(MovementsService);
  private vykAccount = '';
  protected readonly fundTexts = textMap({ label_select: 'movements.fics.movements.labels.table.FUND' });
  protected readonly chargeTexts = textMap({ label_select: 'movements.fics.movements.labels.table.CHARGE' });
  protected readonly tabs = [
    { labelCode: 'movements.fics.movements.labels.SETTLED', value: 'settled', text: '' },
    { labelCode: 'movements.funds.IN_PROCESS', value: 'inProcess', text: '' },
  ];
  protected readonly settledCard: MovementCard<FicChargeMovement> = {
    date: 'date',
    kind: { field: 'transaction', type: 'capitals' },
    details: [
      { field: 'value', ...amount },
      {
        field: 'unitValue',
        type: 'money',
        digits: 'number',
        title: 'movements.fics.movements.labels.table.UNIT_VALUE',
        isRed: isBelowZero,
      },
      { field: 'unitsNumber', type: 'number', title: 'movements.fics.movements.labels.table.NUMBER_UNITS' },
    ],
  };
  protected readonly inProcessCard: MovementCard<PendingFicMovement> = {
    date: 'date',
    kind: { field: 'transaction', type: 'capitals' },
    details: [
      { field: 'value', ...amount },
      { field: 'fund', type: 'capitals', title: 'movements.fics.movements.labels.table.FUND' },
      { field: 'charge', type: 'text', title: 'movements.fics.movements.labels.table.CHARGE' },
      { field: 'status', type: 'capitals', title: 'movements.fics.movements.labels.table.STATUS' },
      { field: 'effectiveDate', type: 'date', title: 'movements.fics.movements.labels.table.EFFECTIVE_DATE' },
    ],
  };

  /** The movements of the chosen charge. */
  protected readonly settled = computed(() => (this.charge()?.movementsCharges ?? []).map(withAccent));
  protected readonly inProcess = computed(() =>
    this.movementsInProgress()
      ?.filter(({ charge }) => charge === this.charge()?.chargeId)
      .map(withAccent),
  );

  protected ask(account: string) {
    this.vykAccount = account;
    return this.movements.getInvestmentFundMovements(account);
  }

  protected getMovementsInProgress() {
    return this.movements.getFicMovementsInProgress(this.vykAccount);
  }

  protected chargesOf(fund: FicMovementsFund | null | undefined): FicMovementsCharge[] {
    return fund?.charges ?? [];
  }
}
