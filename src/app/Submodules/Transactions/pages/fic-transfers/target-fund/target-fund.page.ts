import { Component, computed, inject, signal } from '@angular/core';
import type { SegmentTab } from '@commons/components/tabbar/tabbar';
import {
  ModalOpeningDescriptionComponent,
  OpeningDescription,
} from '@commons/components/transfers/fund-opening/modal-opening-description.component';
import { answerOf } from '@shared/services/http/http-custom.service';
import { ModalService } from '@shared/services/modal/modal.service';
import { openingTarget } from '@shared/services/transactions/transfer-order';
import { TransfersService } from '@shared/services/transactions/transfers.service';
import { constants } from '@shared/utils/config/constants';
import { FundTransactionFic } from '@shared/utils/models/transactions/fund-transaction-fic';
import type { FicFund, FicOpeningFund } from '@shared/utils/models/transactions/records';
import { titleCase } from '@shared/utils/texts';
import { ModalFundsChargeComponent } from './modal-funds-charge.component';

const OPEN_FUND = 'FONDO ABIERTO';

/** The first step of a transfer: into which fund, held or new. */
@Component({
  selector: 'app-target-fund',
  standalone: false,
  templateUrl: './target-fund.page.html',
})
export class TargetFundPage extends FundTransactionFic {
  private readonly modals = inject(ModalService);
  protected readonly transfers = inject(TransfersService);
  protected readonly transactionType = constants.transactionType.TRANSFER_ADDITIONS;

  protected readonly tabs: SegmentTab[] = [
    { labelCode: 'transactions.fic.labels.transfers.targetFund.LABEL_TAB_OWN', text: '', value: 'own' },
    { labelCode: 'transactions.fic.labels.transfers.targetFund.LABEL_TAB_OPENING', text: '', value: 'opening' },
  ];
  protected readonly selectedTab = signal(this.tabs[0]);
  /** Closed funds take no transfers. */
  protected readonly openFunds = computed(() => this.funds().filter(({ fundType }) => fundType === OPEN_FUND));
  /** From a single charge nothing can go into another one. */
  protected readonly isLocked = computed(() => this.funds().length === 1 && this.funds()[0].chargeFICS.length === 1);
  /** The funds that the client could enter; nothing before the bank has told. */
  protected readonly fundsOpening = signal<FicOpeningFund[] | undefined>(undefined);
  protected readonly hasNoOpening = signal(false);
  /** The client's own funds could not be loaded. The others can still be chosen. */
  protected readonly hasNoOwn = signal(false);
  protected override readonly mayHaveNone = true;

  override ngOnInit(): void {
    super.ngOnInit();
    void this.getOpeningFunds();
  }

  protected override async load(): Promise<unknown[]> {
    this.hasNoOwn.set(false);
    this.hasNoOwn.set((await super.load()).length > 0);
    return [];
  }

  protected readonly getOpeningFunds = async (): Promise<void> => {
    this.hasNoOpening.set(false);
    const answer = await answerOf(this.transactions.getFundsAvailable(constants.transactionType.TRANSFER_OPENING));
    this.fundsOpening.set(answer?.openingFundList);
    this.hasNoOpening.set(!answer?.openingFundList);
  };

  protected async onSelectFund(fund: FicFund): Promise<void> {
    await this.modals.openSheet(ModalFundsChargeComponent, fund);
  }

  protected async onDescribe(fund: FicOpeningFund): Promise<void> {
    const params: OpeningDescription = {
      fund,
      title: titleCase(fund.fundName),
      idButton: 'btn-investing',
      startTransaction: () => this.startTransaction(fund),
    };
    await this.modals.openSheet(ModalOpeningDescriptionComponent, params);
  }

  /** Starts a transfer that opens the fund. */
  protected startTransaction(fund: FicOpeningFund): Promise<void> {
    return this.transfers.initTransaction(openingTarget(fund));
  }
}
