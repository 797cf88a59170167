import { Component, computed, input } from '@angular/core';
import type { TaxedBalance } from '@shared/services/fpv/fpv.service';
import { taxBar } from './tax-bar';

/** How a pension balance is taxed: the amounts, and a bar of their shares. */
@Component({
  selector: 'app-tax-position',
  standalone: false,
  templateUrl: './tax-position.component.html',
  styleUrl: './tax-position.component.scss',
})
export class TaxPositionComponent {
  readonly taxed = input.required<TaxedBalance>();
  readonly isPortfolio = input(false);
  protected readonly bar = computed(() => taxBar(this.taxed(), this.isPortfolio()));
}
