import { Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { constants } from '@shared/utils/config/constants';
import type { ChoiceRow } from '../choice-card/choice-card.component';
import type { Outcome } from '@shared/utils/models/transactions/transactions-fic';

/**
 * The last page of a flow: how the order ended, what comes next, the details, and one way on. Between its tags stands what
 * else there is to say; marked with `details`, what else there is to know; marked with `beside`, a second button. Without
 * a state, as after a reload, it gives no verdict, and says where to find one.
 */
@Component({
  selector: 'app-outcome',
  standalone: false,
  templateUrl: './outcome.component.html',
})
export class OutcomeComponent {
  private readonly router = inject(Router);

  /** The title of the page, where the flow has one of its own. */
  readonly title = input('');
  readonly state = input<Outcome['state']>();
  /** What has happened; an unknown outcome has its own words. */
  readonly heading = input('');
  readonly text = input('');
  /** The language key of where to look for a verdict that the page doesn't have. */
  readonly elsewhere = input('transactions.result.NO_STATE');
  readonly rows = input<ChoiceRow[]>([]);
  readonly step = input(4);
  /** How many steps the flow has, where it ends before the last one. */
  readonly steps = input<number>();
  /** Where the way back leads: to the portfolio. Without a text a page with a verdict has none. */
  readonly back = input('');
  readonly button = input.required<string>();
  readonly idButton = input('');
  /** Where the button leads. */
  readonly route = input<string>(constants.endpoints.transactions.home);
  /** Opens that page, for a flow that has something to settle first. */
  readonly leave = input((route: string): Promise<unknown> => this.router.navigateByUrl(route));

  protected readonly isOpen = computed(() => this.state() === 'unknown' || this.state() === 'pending');
  protected readonly goOn = () => this.leave()(this.route());

  protected goBack(): void {
    void this.router.navigateByUrl(constants.endpoints.consolidated);
  }
}
