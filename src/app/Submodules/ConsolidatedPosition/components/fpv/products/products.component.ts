import { Component, inject, input, OnInit, signal } from '@angular/core';
import { FpvAccount, FpvService } from '@shared/services/fpv/fpv.service';
import { answerOf } from '@shared/services/http/http-custom.service';
import type { FpvProduct } from '@shared/services/position/position.service';
import { PositionMarketSimple } from '@shared/utils/models/position-market-simple';

/** The accounts of a pension product, and the portfolios of the chosen one. */
@Component({
  selector: 'app-products',
  standalone: false,
  template: `
    @if (accountData(); as accounts) {
      <app-fpv-consolidated [accountsData]="accounts" (selectAccount)="accountSelected.set($event)" />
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
  readonly account = input.required<FpvProduct>();
  readonly accountData = signal<FpvAccount[] | undefined>(undefined);
  readonly accountSelected = signal<FpvAccount | undefined>(undefined);

  ngOnInit(): void {
    void this.getDataMarket();
  }

  /** A product without accounts is as good as none: it counts as a failure. */
  override getDataMarket(): Promise<void> {
    return this.loadingService.during(async () => {
      const accounts = await answerOf(this.fpv.getAccountsFPV(this.account().productCode));
      this.accountData.set(Array.isArray(accounts) && accounts.length ? accounts : undefined);
      this.showMessageError.set(!this.accountData());
    });
  }
}
