import { Component, inject, input, model, OnInit, signal } from '@angular/core';
import { CatalogueService, CmsContent } from '@shared/services/catalogue/catalogue.service';
import { answerOf } from '@shared/services/http/http-custom.service';
import { DevicePlatform } from '@shared/services/platform/platform';
import { OpeningService } from '@shared/services/transactions/opening.service';
import { descriptionKey, FicFundLinks, linksOfFund } from '@shared/utils/config/fic-links';
import type { FicOpeningFund } from '@shared/utils/models/transactions/records';

/** What a fund is about, its documents, and the regulation that a client accepts before money goes into it. */
@Component({
  selector: 'app-fund-description',
  standalone: false,
  templateUrl: './fund-description.component.html',
  styleUrl: './fund-description.component.scss',
})
export class FundDescriptionComponent implements OnInit {
  private readonly catalogues = inject(CatalogueService);
  private readonly device = inject(DevicePlatform);
  private readonly opening = inject(OpeningService);

  readonly fund = input.required<FicOpeningFund>();
  readonly idButton = input<string>();
  /** What the button does, once the regulation is accepted. */
  readonly action = input.required<() => unknown>();
  readonly hasAccepted = model(false);
  protected readonly description = signal('');
  protected readonly links = signal<FicFundLinks | undefined>(undefined);
  /** The regulation's address; empty when nobody knows it, and nothing before the bank has told. */
  protected readonly urlConditions = signal<string | undefined>(undefined);

  ngOnInit(): void {
    const { vchPortfolioCode } = this.fund();
    this.links.set(linksOfFund(vchPortfolioCode));
    void this.describe(descriptionKey(vchPortfolioCode));
    void this.getUrlCondition();
  }

  protected open(url: string): void {
    void this.device.openPage(url);
  }

  protected readonly getUrlCondition = async (): Promise<void> => {
    this.urlConditions.set(undefined);
    this.urlConditions.set(await this.opening.getConditionsUrl(this.fund()));
  };

  private async describe(key: string): Promise<void> {
    const content = await answerOf(this.catalogues.getTexts<Partial<CmsContent>>(key));
    this.description.set(content?.body ?? '');
  }
}
