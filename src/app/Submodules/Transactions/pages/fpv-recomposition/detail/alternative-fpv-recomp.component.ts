import { Component, effect, input, output } from '@angular/core';
import { FormControl } from '@angular/forms';
import { PopRecomposicionComponent } from '@commons/components/popinfo/popinfo';
import { hundredths, Position } from '@shared/services/transactions/recomposition-rules';
import { constants } from '@shared/utils/config/constants';

/** A portfolio with what it holds now, and the field for what it shall hold. */
@Component({
  selector: 'app-alternative-fpv-recomp',
  standalone: false,
  templateUrl: './alternative-fpv-recomp.component.html',
  styleUrl: './alternative-fpv-recomp.component.scss',
  host: {
    role: 'group',
    '[attr.aria-label]': 'position().alternative.nombreAlternativaInversion',
    '[class.edited]': 'position().amount !== position().before',
    '[class.locked]': 'isLocked()',
  },
})
export class AlternativeFpvRecompComponent {
  readonly position = input.required<Position>();
  /** The field holds a share in percent; otherwise an amount. */
  readonly isShare = input.required<boolean>();
  /** What the account holds. The position already counts with it. */
  readonly total = input(0);
  /** What the client has typed, in hundredths. */
  readonly typed = output<number>();

  protected readonly control = new FormControl<number | null>(null);
  protected readonly unavailable = PopRecomposicionComponent;
  protected readonly lock = constants.images.lock;
  /** What stands in the field. The client's own typing is not written back. */
  private shown?: number;

  constructor() {
    effect(() => {
      const { share, amount } = this.position();
      const value = this.isShare() ? share : amount;
      if (value === this.shown) return;
      this.shown = value;
      this.control.setValue(value / 100);
    });
    effect(() => (this.isLocked() ? this.control.disable() : this.control.enable()));
  }

  protected isLocked(): boolean {
    const { isNew, alternative } = this.position();
    return !isNew && !alternative.enable;
  }

  protected onInput(): void {
    this.shown = hundredths(this.control.value);
    this.typed.emit(this.shown);
  }
}
