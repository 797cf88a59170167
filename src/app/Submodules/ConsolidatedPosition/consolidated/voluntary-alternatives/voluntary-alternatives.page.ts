/*
 * Loads the pension accounts of the product found in the store and shows the first of them. The
 * product must be stored before the page opens; without its code the client is sent to the
 * voluntary pension page. The account found is stored in turn, under the key from which the
 * portfolio page reads. One load starts on construction, and each emission of alternativesAccounts
 * starts another.
 */
import { Component, DestroyRef, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import type { FpvAccount } from '@shared/services/fpv/fpv.service';
import { withLabels } from '@shared/services/fpv/pension-names';
import { answerOf } from '@shared/services/http/http-custom.service';
import type { FpvProduct } from '@shared/services/position/position.service';
import { StorageService } from '@shared/services/storage/storage.service';
import { constants } from '@shared/utils/config/constants';
import { PositionMarketSimple } from '@shared/utils/models/position-market-simple';

const { config, endpoints } = constants;

/** The first account of the pension product that the client opened, with its portfolios. */
@Component({
  selector: 'app-voluntary-alternatives',
  standalone: false,
  templateUrl: './voluntary-alternatives.page.html',
  // The name of the account stands above both columns.
  styles: 'h2 { grid-column: 1 / -1; }',
})
export class VoluntaryAlternativesPage extends PositionMarketSimple {
  private readonly router = inject(Router);
  private readonly storage = inject(StorageService);
  private readonly view = inject(DestroyRef);
  readonly account = signal<(FpvAccount & { label: string }) | undefined>(undefined);

  constructor() {
    super();
    void this.getDataMarket();
    // These loads go past loadingService, unlike the one above. Without an argument,
    // takeUntilDestroyed needs the injection context that the constructor gives.
    this.user.alternativesAccounts.pipe(takeUntilDestroyed()).subscribe(() => void this.getAlternatives());
  }

  override getDataMarket(): Promise<void> {
    return this.loadingService.during(() => this.getAlternatives());
  }

  private async getAlternatives(): Promise<void> {
    // Cleared first, so that the old account doesn't stay in view while the new one loads.
    this.account.set(undefined);
    const product = await this.storage.get<FpvProduct>(config.NAME_DETAILED_POSITION_ALTERNATIVES);
    if (!product?.productCode) {
      await this.router.navigateByUrl(endpoints.consolidated_position_voluntary, { replaceUrl: true });
      return;
    }
    this.dataDate.set(await this.positionService.getDataDate());
    const accounts = await answerOf(this.positionService.getAlternativesFPVAccounts<FpvAccount>(product.productCode));
    // Who has gone on may have chosen another account.
    if (this.view.destroyed) return;
    // An empty list, an answer that is no list or a first account without alternatives gives
    // undefined, and with it the error message. An empty alternatives array passes, as it is
    // truthy.
    const account = Array.isArray(accounts) && accounts[0]?.alternatives ? withLabels(accounts)[0] : undefined;
    // The page of a portfolio reads its account there.
    if (account) await this.storage.set(config.NAME_DETAILED_POSITION_ALTERNATIVES_DETAILS, account);
    this.account.set(account);
    this.showMessageError.set(!account);
  }
}
