import { Component, inject, input, OnInit, signal } from '@angular/core';
import { CatalogueService, CmsContent } from '@shared/services/catalogue/catalogue.service';
import { answerOf } from '@shared/services/http/http-custom.service';
import { DevicePlatform } from '@shared/services/platform/platform';
import { descriptionKey, FicFundLinks, linksOfFund } from '@shared/utils/config/fic-links';
import type { FicOpeningFund } from '@shared/utils/models/transactions/records';

/** What the sheet shows, and what follows when the client wants to enter the fund. */
export interface OpeningDescription {
  fund: FicOpeningFund;
  /** The fund's name as the flow writes it. */
  title: string;
  idButton: string;
  invest: () => unknown;
}

/** The sheet about a fund that the client could enter: figures, description, documents, and the regulation to accept. */
@Component({
  selector: 'app-modal-opening-description',
  standalone: false,
  templateUrl: './modal-opening-description.component.html',
  styleUrl: './modal-opening-description.component.scss',
})
export class ModalOpeningDescriptionComponent implements OnInit {
  private readonly catalogues = inject(CatalogueService);
  private readonly device = inject(DevicePlatform);

  readonly params = input.required<OpeningDescription>();
  protected readonly description = signal('');
  protected readonly links = signal<Partial<FicFundLinks>>({});
  protected readonly hasAccepted = signal(false);

  ngOnInit(): void {
    const { vchPortfolioCode } = this.params().fund;
    this.links.set(linksOfFund(vchPortfolioCode));
    void this.describe(descriptionKey(vchPortfolioCode));
  }

  protected open(url: string | undefined): void {
    if (url) void this.device.openPage(url);
  }

  private async describe(key: string): Promise<void> {
    const content = await answerOf(this.catalogues.getTexts<Partial<CmsContent>>(key));
    this.description.set(content?.body ?? '');
  }
}
