import { Component, computed, DestroyRef, inject, signal } from '@angular/core';
import { TransactionCard, transactionCards } from '@commons/components/transfers/transaction-cards';
import { CacheService } from '@shared/services/cache/cache.service';
import { HandleErrorsService } from '@shared/services/handle-errors/handle-errors.service';
import { LoadingService } from '@shared/services/loading/loading.service';
import { LastPositionService } from '@shared/services/position/last-position.service';
import { UserPermissions, UserService } from '@shared/services/user/user.service';
import { UtilsService } from '@shared/services/utils/utils.service';
import { constants } from '@shared/utils/config/constants';

/** A product family with the transactions that the client may start. */
interface TransactionGroup {
  title: string;
  cards: readonly TransactionCard[];
  /** Stands below the explanations of its transactions. */
  note?: string;
}

/** The tab "Transacciones": what the client can do with the money here. */
@Component({
  selector: 'app-transactions',
  standalone: false,
  templateUrl: './transactions.page.html',
  styleUrl: './transactions.page.scss',
})
export class TransactionsPage {
  private readonly errors = inject(HandleErrorsService);
  private readonly loading = inject(LoadingService);
  private readonly position = inject(LastPositionService);
  private readonly user = inject(UserService);
  private readonly utils = inject(UtilsService);
  private readonly view = inject(DestroyRef);

  protected readonly icons = constants.images.transactions;
  protected readonly email = constants.mails.CONTACT;
  /** The families whose transactions the client may use; nothing before that is known. */
  private readonly transactionOptions = signal<UserPermissions['globalFilter'] | undefined>(undefined);
  /** What the client holds. */
  private readonly isShowTx = signal({ fic: false, fvp: false });
  protected readonly groups = computed(() => {
    const rights = this.transactionOptions();
    const { fic, fvp } = this.isShowTx();
    if (!rights) return undefined;
    const groups: TransactionGroup[] = [];
    // Who has no collective fund yet can open one.
    if (rights.comisionista)
      groups.push({
        title: 'transactions.hub.FIC',
        cards: fic ? transactionCards.fic : transactionCards.fic.slice(0, 1),
      });
    if (rights.fiduciaria && fvp)
      groups.push({ title: 'transactions.hub.FVP', cards: transactionCards.fvp, note: 'transactions.hub.FVP_NOTE' });
    return groups;
  });
  /** The family that is being explained. */
  protected readonly modal = signal<TransactionGroup | undefined>(undefined);

  constructor() {
    const load = () => this.onChangeShowTx();
    void (this.permissions ? load() : this.loading.during(load));
  }

  private get permissions(): UserPermissions | undefined {
    return CacheService.getInstance().getCache(constants.cacheData.USER_PERMISSIONS);
  }

  protected onContact(): void {
    this.utils.mailTo();
  }

  /** After a reload nobody knows any more what the client may do: it is asked for again. */
  private async onChangeShowTx(): Promise<void> {
    const account = await this.user.getActualVykAccount();
    if (account) await this.user.keepPermissions(account);
    if (this.view.destroyed) return;
    if (!this.permissions || (await this.position.isMissing())) {
      await this.errors.openModalNoAnswer();
      return;
    }
    const [fic, fvp] = await Promise.all([this.position.hasUserFIC(), this.position.hasUserFPV()]);
    this.isShowTx.set({ fic, fvp });
    this.transactionOptions.set(this.permissions.globalFilter);
  }
}
