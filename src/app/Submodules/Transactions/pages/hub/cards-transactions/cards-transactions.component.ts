/*
 * Draws a button for each card it is given and opens the card's route on a tap. The parent chooses
 * the cards, so no rights are checked here.
 */
import { Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import type { TransactionCard } from '@commons/components/transfers/transaction-cards';

/** Transactions as cards: a picture and a name. A tap starts the transaction. */
@Component({
  selector: 'app-cards-transactions',
  standalone: false,
  template: `
    @for (card of dataTransacctions(); track card.id) {
      <button type="button" class="card" [id]="card.id" (click)="redirectTransaction(card)">
        <img [src]="card.icon" alt="" />
        {{ card.title | translate }}
        @if (card.isNew) {
          <span class="status">{{ 'transactions.hub.NEW' | translate }}</span>
        }
      </button>
    }
  `,
  styleUrl: './cards-transactions.component.scss',
})
export class TransactionsQORComponent {
  private readonly router = inject(Router);
  /**
   * The id of a card tracks its row and becomes the button's DOM id, so it must be unique in the
   * list.
   */
  readonly dataTransacctions = input.required<readonly TransactionCard[]>();

  protected redirectTransaction({ route }: TransactionCard): void {
    // The route is read from the root, not relative to the current page.
    void this.router.navigateByUrl(route);
  }
}
