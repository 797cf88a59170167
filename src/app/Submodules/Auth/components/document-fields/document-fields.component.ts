import { Component, computed, DestroyRef, inject, input, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { CacheService } from '@shared/services/cache/cache.service';
import { Catalogue, CatalogueItem, CatalogueService } from '@shared/services/catalogue/catalogue.service';
import { failed } from '@shared/services/http/http-custom.service';
import { NOBODY } from '@shared/services/visit/visit.service';
import { constants } from '@shared/utils/config/constants';
import { filterDocument } from '@shared/utils/documents';
import { DocumentForm } from './document-form';

/** Type and number of the client's document, with the types that the bank knows. */
@Component({
  selector: 'app-document-fields',
  standalone: false,
  templateUrl: './document-fields.component.html',
})
export class DocumentFieldsComponent {
  private readonly catalogue = inject(CatalogueService);
  private readonly destroyed = inject(DestroyRef);
  private readonly cache = CacheService.getInstance();

  readonly form = input.required<DocumentForm>();
  /** The first part of the fields' element ids. */
  readonly name = input.required<string>();
  /** The bank has refused what the fields say. */
  readonly isRefused = input(false);
  readonly readOnly = input(false);
  readonly typeChanged = output<CatalogueItem>();

  protected readonly typeDocs = signal<CatalogueItem[]>([]);
  /** The form's type. One of which a page knows the letter alone has its name from the list. */
  protected readonly type = computed(() => {
    const type = this.form().type();
    if (!type || type.strDescripcion) return type;
    return this.typeDocs().find(({ strAbreviatura }) => strAbreviatura === type.strAbreviatura);
  });
  protected readonly icon = constants.images.auth.icon_document;

  constructor() {
    this.getCatalogue();
  }

  /** Asked for once in a run, and again when the client opens an empty list. */
  protected getCatalogue(): void {
    if (this.typeDocs().length > 0) return;
    const known = this.cache.getCache<CatalogueItem[]>('TipoDocumento.items');
    if (known) {
      this.typeDocs.set(known);
      return;
    }
    this.catalogue
      .getNewCatalogWithDigital({ flow: 'auth' }, null, { visit: NOBODY })
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe((answer) => {
        if (failed(answer) || !answer.data?.items?.length) return;
        const catalogue: Catalogue = { catalogName: answer.data.catalogName, items: filterDocument(answer.data.items) };
        this.typeDocs.set(catalogue.items);
        this.cache.setCache('TipoDocumento', catalogue);
      });
  }

  protected choose(item: CatalogueItem): void {
    this.form().changeType(item);
    this.typeChanged.emit(item);
  }
}
