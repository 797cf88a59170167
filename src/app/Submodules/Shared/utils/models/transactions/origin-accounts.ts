import { inject, signal } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { CatalogueItem, CatalogueService } from '@shared/services/catalogue/catalogue.service';
import { failed } from '@shared/services/http/http-custom.service';
import { followControl } from '@shared/utils/follow-control';
import { firstValueFrom } from 'rxjs';

/** From which kind of bank account a payment comes: part of a `StepPage` that asks for it. */
export class OriginAccounts {
  private readonly catalogues = inject(CatalogueService);

  readonly items = signal<CatalogueItem[]>([]);
  readonly control = new FormControl<CatalogueItem | null>(null, Validators.required);
  readonly chosen = followControl(signal(this.control), ({ value }) => value, null);

  /** Asks for the list unless it is there, and gives an answer that is of no use. */
  async load(): Promise<unknown[]> {
    if (this.items().length > 0) return [];
    const answer = await firstValueFrom(this.catalogues.getCatalogs('DigitalOrigenCuentaAporte'));
    if (failed(answer) || !answer.items?.length) return [answer];
    this.items.set(answer.items);
    return [];
  }
}
