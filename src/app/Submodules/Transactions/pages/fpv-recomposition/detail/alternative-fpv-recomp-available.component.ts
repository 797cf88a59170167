/*
 * Presents one portfolio that can be added to a recomposition and reports the client's wishes to
 * the parent. Choosing and investing leave as outputs; the tick's state comes back in as an input.
 * Only the folded part is managed here: opening it asks the flow for the portfolio's description,
 * while the risk text and links are derived from the portfolio.
 */
import { Component, computed, inject, input, output, signal } from '@angular/core';
import { PopRecomposicionComponent } from '@commons/components/popinfo/popinfo';
import type { RecompositionAlternative } from '@shared/services/transactions/recomposition-rules';
import { RecompositionService } from '@shared/services/transactions/recomposition.service';
import { constants } from '@shared/utils/config/constants';
import { linksOfAlternative } from '@shared/utils/config/fpv-links';
import { titleCase } from '@shared/utils/texts';

/** A portfolio that the account doesn't hold yet: a tick chooses it, "Información" tells what it is about. */
@Component({
  selector: 'app-alternative-fpv-recomp-available',
  standalone: false,
  templateUrl: './alternative-fpv-recomp-available.component.html',
  styleUrl: './alternative-fpv-recomp-available.component.scss',
  host: { class: 'card', role: 'group', '[attr.aria-label]': 'alternative().nombreAlternativaInversion' },
})
export class AlternativeFpvRecompAvailableComponent {
  private readonly flow = inject(RecompositionService);

  readonly alternative = input.required<RecompositionAlternative>();
  /** Whether the account has enough for it. */
  readonly enable = input.required<boolean>();
  /**
   * Owned by the parent: this component can't change it and only emits `tick`, so the mark moves
   * once the parent binds a new value.
   */
  readonly check = input(false);
  readonly tick = output<void>();
  /** The client wants this one at once, without a tick. */
  readonly investAlternative = output<RecompositionAlternative>();

  protected readonly isOpen = signal(false);
  /**
   * Empty until the first description arrives; closing the card keeps the last text.
   */
  protected readonly description = signal('');
  protected readonly risk = computed(() => titleCase(this.alternative().risk));
  protected readonly links = computed(() => linksOfAlternative(this.alternative().nombreAlternativaInversion));
  protected readonly unavailable = PopRecomposicionComponent;
  protected readonly icons = { arrow: constants.images.arrowDownBlue, lock: constants.images.lock };

  protected async openCard(): Promise<void> {
    // Toggled before the request, so the card opens at once and the text follows when it is there.
    this.isOpen.update((isOpen) => !isOpen);
    // Closing asks for nothing, but each new opening calls the flow again.
    if (this.isOpen())
      this.description.set(await this.flow.getDescription(this.alternative().nombreAlternativaInversion));
  }
}
