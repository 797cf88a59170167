import { Component, computed, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { figure } from '@commons/components/detail-card/card-rows';
import { PopFicDetalladaComponent } from '@commons/components/popinfo/popinfo';
import { constants } from '@shared/utils/config/constants';
import { titleCase } from '@shared/utils/texts';
import { DetailService } from '../../services/detail.service';
import type { FicPositionFund, FundRate } from '../../services/fund-position';

const { endpoints } = constants;

/** Funds that the client can leave on any day: their charges don't expire. */
const OPEN_FUND = 'FONDO ABIERTO';

const periods = [
  { label: 'fics.config.labels.rates.MONTH', name: 'UltMes' },
  { label: 'fics.config.labels.rates.HALF_YEAR', name: 'Ult6Mes' },
  { label: 'fics.config.labels.rates.YEAR', name: 'Ult12Mes' },
  { label: 'fics.config.labels.rates.RUNNING_YEAR', name: 'ACorrido' },
] as const;
const kinds = ['efectiva', 'nominal'] as const;

/** One of the client's funds: what it is worth, what it yields, and the charges in it. */
@Component({
  selector: 'app-fic-charges',
  standalone: false,
  templateUrl: './fic-charges.page.html',
  styleUrl: './fic-charges.page.scss',
})
export class FicChargesPage {
  private readonly router = inject(Router);
  readonly dataFicsCharges = signal<FicPositionFund | undefined>(undefined);
  protected readonly showExpirationDate = computed(() => this.dataFicsCharges()?.fundType !== OPEN_FUND);
  protected readonly rates = computed(() =>
    periods.map(({ label, name }) => ({
      label,
      values: kinds.map((kind) => {
        const field: FundRate = `${kind}${name}`;
        // A cell whose yield is not known keeps its sign, so that the table stands in line.
        return `${figure('percent')(this.dataFicsCharges()?.profitabilityInvestmentFund?.[field])} %`;
      }),
    })),
  );
  protected readonly marketValue = PopFicDetalladaComponent;
  protected readonly titleCase = titleCase;

  constructor() {
    void this.read(inject(DetailService));
  }

  protected popApp(): void {
    void this.router.navigateByUrl(endpoints.consolidated_position_fic);
  }

  private async read(details: DetailService): Promise<void> {
    const fund = await details.opened<FicPositionFund>();
    if (fund) this.dataFicsCharges.set(fund);
    else await this.router.navigateByUrl(endpoints.consolidated_position_fic, { replaceUrl: true });
  }
}
