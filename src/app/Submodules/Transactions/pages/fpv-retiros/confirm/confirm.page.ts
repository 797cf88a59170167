import { Component, inject } from '@angular/core';
import { Payee, typedPayee } from '@commons/components/transfers/payee/payee.component';
import { DynatraceInformationService } from '@shared/services/dynatrace/dynatrace-information.service';
import { ContributionsModalsService } from '@shared/services/transactions/contributions-modals.service';
import { hasJoined } from '@shared/services/transactions/pension-withdrawal-order';
import { hundredths } from '@shared/services/transactions/recomposition-rules';
import { WithdrawfpvService } from '@shared/services/transactions/withdrawfpv.service';
import { constants } from '@shared/utils/config/constants';
import { DayPipe } from '@shared/utils/pipes/figures.pipe';
import { titleCase } from '@shared/utils/texts';

const { withdrawals } = constants.endpoints.transactions.fpv;

/** The fourth step of a withdrawal from the pension fund: what arrives, where and when, and the tap that makes it happen. */
@Component({
  selector: 'app-confirm',
  standalone: false,
  templateUrl: './confirm.page.html',
})
export class ConfirmPage {
  private readonly dialogs = inject(ContributionsModalsService);
  private readonly monitoring = inject(DynatraceInformationService);
  protected readonly flow = inject(WithdrawfpvService);
  protected readonly data = this.flow.getDataTransaction();
  protected readonly portfolios = this.data.responseLiquidation?.alternativesClaimLiquidation ?? [];
  protected readonly net = this.sumOf('liquidatedNetValue');
  /** When the money arrives: each day once. */
  protected readonly days = [...new Set(this.portfolios.map(({ paymentDate }) => new DayPipe().transform(paymentDate)))]
    .filter((day) => day)
    .join(', ');
  private readonly typed = this.data.typed;
  protected readonly payee = this.readPayee();
  protected readonly icon = constants.images.infoBlue;

  protected readonly goBack = (): void => this.flow.goToBack(withdrawals.bank);

  protected readonly onConfirmWithdraw = async (): Promise<void> => {
    if (this.monitoring.isMobileDevice()) {
      this.monitoring.setAmmount(this.sumOf('liquidatedGrossValue'));
      this.monitoring.enterAction('Confirm');
    }
    const outcome = await this.flow.onWithdraw();
    if (!this.typed?.check || !outcome?.answer || outcome.state === 'unknown') return;
    const isInscribed = hasJoined(outcome.answer);
    if (isInscribed !== undefined) await this.dialogs.displayModalInscription(isInscribed);
  };

  private readPayee(): Payee {
    if (this.typed) {
      const payee = typedPayee(this.typed);
      return { ...payee, type: titleCase(payee.type) };
    }
    const { titular, numeroCuenta, nombre, tipoCuenta } = this.data.accountBank!;
    return { holder: titular ?? '', number: numeroCuenta, bank: nombre, type: titleCase(tipoCuenta) };
  }

  private sumOf(value: 'liquidatedNetValue' | 'liquidatedGrossValue'): number {
    return this.portfolios.reduce((sum, portfolio) => sum + hundredths(portfolio[value]), 0) / 100;
  }
}
