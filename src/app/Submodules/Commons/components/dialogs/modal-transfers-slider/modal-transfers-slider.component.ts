import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { Router } from '@angular/router';
import { DynatraceInformationService } from '@shared/services/dynatrace/dynatrace-information.service';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { UserService } from '@shared/services/user/user.service';
import { UtilsService } from '@shared/services/utils/utils.service';
import { constants } from '@shared/utils/config/constants';
import { TransactionCard, transactionCards } from '../../transfers/transaction-cards';

/** The product family for which a client looks for a transaction. "Aporte" shows the pension fund's before the others. */
export type TransactionFamily = 'Aporte' | 'Colectiva';

/** The sheet in which a client chooses another transaction. */
@Component({
  selector: 'app-modal-transfers-slider',
  standalone: false,
  templateUrl: './modal-transfers-slider.component.html',
  styleUrl: './modal-transfers-slider.component.scss',
})
export class ModalTransfersSliderComponent implements OnInit {
  private readonly closeModal = modalCloser();
  private readonly monitoring = inject(DynatraceInformationService);
  private readonly router = inject(Router);
  private readonly utils = inject(UtilsService);
  private readonly hasUserFIC = signal(false);

  readonly params = input.required<TransactionFamily>();
  protected readonly email = constants.mails.CONTACT;
  protected readonly apostesFPV = computed(() => this.params() === 'Aporte');
  /** Who has no collective fund yet can only open one. */
  protected readonly groups = computed(() => {
    const fic = this.hasUserFIC() ? transactionCards.fic : transactionCards.fic.slice(0, 1);
    return this.apostesFPV() ? [transactionCards.fvp, fic] : [fic];
  });

  constructor() {
    inject(UserService)
      .hasUserFIC()
      .then(
        (has) => this.hasUserFIC.set(has),
        () => undefined,
      );
  }

  ngOnInit(): void {
    if (this.apostesFPV()) this.report('transactions fpv');
  }

  protected async showTransfers({ id, route }: TransactionCard): Promise<void> {
    if (id === 'transactionFVP_slide_Withdrawal' && this.monitoring.isMobileDevice()) this.report('retiros_fvp');
    await this.closeModal();
    await this.router.navigateByUrl(route);
  }

  protected onContact(): void {
    this.utils.mailTo();
  }

  private report(action: string): void {
    this.monitoring.endAction(this.monitoring.createAction(action));
  }
}
