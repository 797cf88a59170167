import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { Router } from '@angular/router';
import { CausalService } from '@shared/services/causal/causal.service';
import { DynatraceInformationService } from '@shared/services/dynatrace/dynatrace-information.service';
import { modalCloser } from '@shared/services/modal/modal-closer';
import { ModalService } from '@shared/services/modal/modal.service';
import { LastPositionService } from '@shared/services/position/last-position.service';
import { UtilsService } from '@shared/services/utils/utils.service';
import { constants } from '@shared/utils/config/constants';
import { TransactionCard, transactionCards } from '../../transfers/transaction-cards';
import { ModalTransactionLockedComponent } from '../modal-transaction-locked/modal-transaction-locked.component';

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
  private readonly causal = inject(CausalService);
  private readonly modals = inject(ModalService);
  private readonly monitoring = inject(DynatraceInformationService);
  private readonly position = inject(LastPositionService);
  private readonly router = inject(Router);
  private readonly utils = inject(UtilsService);
  private readonly hasUserFIC = signal(false);

  readonly params = input.required<TransactionFamily>();
  protected readonly closeModal = modalCloser();
  protected readonly email = constants.mails.CONTACT;
  protected readonly apostesFPV = computed(() => this.params() === 'Aporte');
  /** Who has no collective fund yet can only open one. */
  protected readonly groups = computed(() => {
    const fic = this.hasUserFIC() ? transactionCards.fic : transactionCards.fic.slice(0, 1);
    return this.apostesFPV() ? [transactionCards.fvp, fic] : [fic];
  });

  constructor() {
    this.causal.slidesTransactionsState(this.causal.getStatusBlocking()?.causal);
    void this.findFunds();
  }

  ngOnInit(): void {
    if (this.apostesFPV()) this.report('transactions fpv');
  }

  protected blockingSlide({ isBlocked }: TransactionCard): boolean {
    return isBlocked(this.causal.slidesTrasactions);
  }

  protected async showTransfers(card: TransactionCard): Promise<void> {
    const { id, route } = card;
    if (id === 'transactionFVP_slide_Withdrawal' && this.monitoring.isMobileDevice()) this.report('retiros_fvp');
    // Of several quick taps the one that closes the sheet counts.
    if (!(await this.closeModal())) return;
    if (this.blockingSlide(card)) await this.openModalUserLocked();
    else await this.router.navigateByUrl(route);
  }

  protected onContact(): void {
    this.utils.mailTo();
  }

  /** While the position is missing, nobody is taken for a client without funds: each flow asks the bank itself. */
  private async findFunds(): Promise<void> {
    this.hasUserFIC.set((await this.position.isMissing()) || (await this.position.hasUserFIC()));
  }

  private async openModalUserLocked(): Promise<void> {
    await this.modals.presentModalTransactionLocked({
      component: ModalTransactionLockedComponent,
      cssClass: 'modal-cancellocked modal-qor-display',
      backdropDismiss: true,
    });
  }

  private report(action: string): void {
    this.monitoring.endAction(this.monitoring.createAction(action));
  }
}
