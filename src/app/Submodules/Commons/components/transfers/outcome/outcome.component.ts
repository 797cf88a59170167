import { Component, computed, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { UtilsService } from '@shared/services/utils/utils.service';
import { constants } from '@shared/utils/config/constants';
import type { ChoiceRow } from '../choice-card/choice-card.component';
import type { Outcome } from '@shared/utils/models/transactions/transactions-fic';

/** What to say where nobody knows yet whether an order was carried out, by language keys. */
export interface Doubt {
  title: string;
  heading: string;
  text: string;
}

const DOUBT: Doubt = {
  title: 'transactions.result.UNKNOWN_TITLE',
  heading: 'transactions.result.UNKNOWN',
  text: 'transactions.result.UNKNOWN_TEXT',
};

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
  private readonly utils = inject(UtilsService);

  /** The title of the page, where the flow has one of its own. */
  readonly title = input('');
  readonly state = input<Outcome['state']>();
  /** What has happened. */
  readonly heading = input('');
  readonly text = input('');
  /** Takes the place of title, heading and text where nobody knows yet what has happened. */
  readonly doubt = input(DOUBT);
  /** The language key of where to look for a verdict that the page doesn't have. */
  readonly elsewhere = input('transactions.result.NO_STATE');
  /** Whether the bank's address stands below the text. Where nobody knows what has happened, it always does. */
  readonly hasContact = input(false);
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

  protected readonly isUnknown = computed(() => this.state() === 'unknown');
  /** Beside an outcome that nobody knows only what is known: an empty row would raise one more doubt. */
  protected readonly known = computed(() => this.rows().filter(({ value }) => value || !this.isUnknown()));
  protected readonly isOpen = computed(() => this.isUnknown() || this.state() === 'pending');
  protected readonly email = constants.mails.CONTACT;
  protected readonly goOn = () => this.leave()(this.route());

  protected onContact(): void {
    this.utils.mailTo();
  }

  protected goBack(): void {
    void this.router.navigateByUrl(constants.endpoints.consolidated);
  }
}
