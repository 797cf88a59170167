import { Component, computed, inject, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { DocumentsService } from '@shared/services/documents/documents.service';
import type { TextMap } from '@shared/services/translate/texts';
import { distinctUntilChanged } from 'rxjs';

/** What the client can choose from: an issuer, or an account of the pension fund. */
export interface SelectorOption {
  text: string;
}

/** Lets the client choose one option. The only one is chosen already. */
@Component({
  selector: 'app-selector',
  standalone: false,
  template: `
    <app-input-select [texts]="texts()" [selectedInput]="selectedEntityInput" [initialValue]="only()">
      @for (option of entitiesProducts(); track option) {
        <ion-select-option [value]="option">{{ option.text }}</ion-select-option>
      }
    </app-input-select>
  `,
})
export class SelectorComponent<T extends SelectorOption> {
  private readonly documents = inject(DocumentsService);
  readonly entitiesProducts = input.required<readonly T[]>();
  /** Reads `label_select` and `placeholder_select`. */
  readonly texts = input.required<TextMap>();
  /** Another option than before. */
  readonly valueEvent = output<T>();

  protected readonly selectedEntityInput = new FormControl<T | null>(null);
  protected readonly only = computed(() => {
    const [option, ...others] = this.entitiesProducts();
    return others.length === 0 ? option : undefined;
  });

  constructor() {
    this.selectedEntityInput.valueChanges.pipe(distinctUntilChanged(), takeUntilDestroyed()).subscribe((option) => {
      if (!option) return;
      this.documents.setEntityOrProduct(option);
      this.valueEvent.emit(option);
    });
  }
}
