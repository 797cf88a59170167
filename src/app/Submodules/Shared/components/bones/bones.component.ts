import { Component, inject } from '@angular/core';
import { TranslateCustomService } from '@shared/services/translate/translate-custom.service';

/** Stands where a list will be, until the bank has answered. */
@Component({
  selector: 'app-bones',
  standalone: false,
  template: `
    @for (line of [1, 2, 3, 4]; track line) {
      <span class="bone"></span>
    }
  `,
  host: { class: 'card list', role: 'status', '[attr.aria-label]': 'name' },
})
export class BonesComponent {
  protected readonly name = inject(TranslateCustomService).instant('general.config.labels.LOADING');
}
