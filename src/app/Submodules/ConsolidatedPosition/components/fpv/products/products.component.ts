import { Component, inject, input, OnInit, signal } from '@angular/core';
import { Router } from '@angular/router';
import { FpvProductAccount, FpvService } from '@shared/services/fpv/fpv.service';
import type { FpvProduct } from '@shared/services/position/position.service';
import { StorageService } from '@shared/services/storage/storage.service';
import { constants } from '@shared/utils/config/constants';
import { PositionMarketSimple } from '@shared/utils/models/position-market-simple';

/** The accounts of the pension products, and the portfolios of the chosen one. */
@Component({
  selector: 'app-products',
  standalone: false,
  template: `
    @if (accountData(); as accounts) {
      <app-fpv-consolidated [accountsData]="accounts" [start]="start" (selectAccount)="accountSelected.set($event)" />
    } @else if (showMessageError()) {
      <app-message-error
        [errorMessage]="texts.message_error.text"
        [labelButton]="texts.label_button_error.text"
        [onClickButton]="onClickErrorButton"
      />
    }
    @if (accountSelected(); as chosen) {
      <app-fpv-alternatives [alternatives]="chosen.alternatives" />
    }
  `,
  // Its parts stand in the columns of the page.
  styles: ':host { display: contents; }',
})
export class ProductsPage extends PositionMarketSimple implements OnInit {
  private readonly fpv = inject(FpvService);
  private readonly router = inject(Router);
  private readonly storage = inject(StorageService);
  readonly products = input.required<FpvProduct[]>();
  readonly accountData = signal<FpvProductAccount[] | undefined>(undefined);
  readonly accountSelected = signal<FpvProductAccount | undefined>(undefined);
  /** The account that is chosen at first, where it is not the first one. */
  protected start?: FpvProductAccount;

  ngOnInit(): void {
    void this.getDataMarket();
  }

  /** Products without any account are as good as none: that counts as a failure. */
  override getDataMarket(): Promise<void> {
    return this.loadingService.during(async () => {
      const accounts = await this.fpv.getAccountsOf(this.products());
      const last = await this.lastSeen();
      this.start = accounts?.find(({ accountCode }) => accountCode === last?.accountCode);
      this.accountData.set(accounts?.length ? accounts : undefined);
      this.showMessageError.set(!this.accountData());
    });
  }

  /** Who comes back, as from a portfolio, finds the account that was chosen there. */
  private async lastSeen(): Promise<FpvProductAccount | null> {
    if (this.router.lastSuccessfulNavigation()?.trigger !== 'popstate') return null;
    return this.storage.get(constants.config.NAME_DETAILED_POSITION_ALTERNATIVES_DETAILS);
  }
}
