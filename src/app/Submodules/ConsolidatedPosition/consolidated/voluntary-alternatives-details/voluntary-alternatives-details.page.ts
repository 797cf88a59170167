/*
 * Shows one portfolio of a pension account and lets the client switch to another without leaving
 * the page. On construction it reads the account from the store and the opened portfolio from
 * DetailService, matches the two, and only then asks for the yields. The answer is kept for the
 * whole account, so a switch merely picks another row by name and sends no request. When no match
 * is found, the client is sent to the voluntary pension page.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { Router } from '@angular/router';
import { rate } from '@commons/components/detail-card/card-rows';
import type { FpvAccountAlternative, FpvProductAccount } from '@shared/services/fpv/fpv.service';
import { answerOf } from '@shared/services/http/http-custom.service';
import { StorageService } from '@shared/services/storage/storage.service';
import { textMap } from '@shared/services/translate/texts';
import { constants } from '@shared/utils/config/constants';
import { PositionMarketSimple } from '@shared/utils/models/position-market-simple';
import { titleCase } from '@shared/utils/texts';
import { DetailService } from '../../services/detail.service';

const { config, endpoints } = constants;

/** What a portfolio has yielded, in percent a year. */
type FpvProfitabilityRow = { name: string } & Partial<Record<(typeof periods)[number]['field'], number | null>>;

/**
 * The order here is the order of the lines in the table. The literal field names also give
 * FpvProfitabilityRow its keys, so as const must stay.
 */
const periods = [
  { label: 'fpv.config.labels.rates.WEEK', field: 'last7Days' },
  { label: 'fpv.config.labels.rates.MONTH', field: 'lastMonth' },
  { label: 'fpv.config.labels.rates.HALF_YEAR', field: 'lastSixMonths' },
  { label: 'fpv.config.labels.rates.RUNNING_YEAR', field: 'runningYear' },
  { label: 'fpv.config.labels.rates.YEAR', field: 'lastYear' },
] as const;
const yieldOf = rate();

/** One portfolio of a pension account: its share, its yields and its taxes. The client can go on to its neighbours. */
@Component({
  selector: 'app-voluntary-alternatives-details',
  standalone: false,
  templateUrl: './voluntary-alternatives-details.page.html',
})
export class VoluntaryAlternativesDetailsPage extends PositionMarketSimple {
  private readonly router = inject(Router);
  private readonly details = inject(DetailService);
  private readonly storage = inject(StorageService);

  readonly detailedAlternativeData = signal<FpvProductAccount | undefined>(undefined);
  readonly alternative = signal<FpvAccountAlternative | undefined>(undefined);
  protected readonly selectedAlternativeInput = new FormControl<FpvAccountAlternative | null>(null);
  protected readonly portfolioTexts = textMap({ label_select: 'fpv.config.labels.PORTFOLIO' });
  protected readonly titleCase = titleCase;
  /** The yields of all portfolios of the account. */
  protected readonly dataTableResult = signal<FpvProfitabilityRow[] | undefined>(undefined);
  /**
   * Follows both the yields and the chosen portfolio. Without a row of the same name it is
   * undefined; a row that lacks a field still gives a line for each period.
   */
  protected readonly dataTable = computed(() => {
    const row = this.dataTableResult()?.find(({ name }) => name === this.alternative()?.name);
    return row && periods.map(({ label, field }) => ({ label, value: yieldOf(row[field]) }));
  });

  constructor() {
    super();
    void this.getAlternativeData();
  }

  override getDataMarket(): Promise<void> {
    return this.loadingService.during(async () => {
      // Needs the account to be set already, hence the order of the steps in getAlternativeData;
      // destructuring undefined would throw.
      const { accountCode } = this.detailedAlternativeData()!;
      const request = this.positionService.getAlternativesRentability<FpvProfitabilityRow>(accountCode);
      const rows = await answerOf(request);
      // An answer without a body says nothing of the yields.
      this.dataTableResult.set(Array.isArray(rows) ? rows : undefined);
      // An empty list counts as an answer: no message appears, and no row is found for the table
      // either.
      this.showMessageError.set(!this.dataTableResult());
    });
  }

  protected onChange(alternative: unknown): void {
    this.alternative.set(alternative as FpvAccountAlternative);
  }

  private async getAlternativeData(): Promise<void> {
    const [account, opened] = await Promise.all([
      this.storage.get<FpvProductAccount>(config.NAME_DETAILED_POSITION_ALTERNATIVES_DETAILS),
      this.details.opened<FpvAccountAlternative>(),
    ]);
    // What was opened is a copy, and may come from an account that is not the chosen one any more.
    const alternative = account?.alternatives?.find(
      ({ name, balance }) => name === opened?.name && balance === opened.balance,
    );
    // A portfolio whose balance went from 100 to 120 since it was opened finds no match and leads
    // away too. With replaceUrl this address leaves the history, so going back doesn't land here
    // and redirect again.
    if (!account || !alternative) {
      await this.router.navigateByUrl(endpoints.consolidated_position_voluntary, { replaceUrl: true });
      return;
    }
    // The control gets the object out of the account's own list, not the opened copy, which would
    // be a different object to a comparison by identity.
    this.selectedAlternativeInput.setValue(alternative);
    this.alternative.set(alternative);
    this.detailedAlternativeData.set(account);
    await this.getDataMarket();
  }
}
