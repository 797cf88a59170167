import { Component, input, output } from '@angular/core';
import { constants } from '@shared/utils/config/constants';

/** A line of a card: a label and its value; no line without one. The value that the client looks for first is the main one. */
export interface ChoiceRow {
  label: string;
  value: string;
  isMain?: boolean;
  /** The amount of a receipt. */
  isAmount?: boolean;
}

/** One of several things, such as funds or bank accounts: a tap chooses it and goes on. */
@Component({
  selector: 'app-choice-card',
  standalone: false,
  template: `
    <button
      type="button"
      class="choice"
      [attr.id]="id() || null"
      [attr.aria-disabled]="!!reason() || null"
      (click)="reason() || choose.emit()"
    >
      <span>
        @if (heading()) {
          <strong>{{ heading() }}</strong>
        }
        <dl class="facts facts--fit" [class.facts--two]="isWide()">
          @for (row of rows(); track row.label) {
            @if (row.value) {
              <div>
                <dt>{{ row.label }}</dt>
                <dd [class.strong]="row.isMain">{{ row.value }}</dd>
              </div>
            }
          }
        </dl>
        @if (reason()) {
          <span class="choice__reason">{{ reason() }}</span>
        }
      </span>
      @if (!reason()) {
        <img [src]="arrow" alt="" />
      }
    </button>
  `,
  host: { '[attr.id]': 'null' },
})
export class ChoiceCardComponent {
  readonly id = input<string>();
  readonly heading = input('');
  readonly rows = input.required<ChoiceRow[]>();
  /** Has two columns on wide screens. */
  readonly isWide = input(false);
  /** Why it can't be chosen. */
  readonly reason = input('');
  readonly choose = output<void>();
  protected readonly arrow = constants.images.arrowRight;
}
