/*
 * Offers four funds in a select box and keeps the choice in a form control of its own, with no
 * output to a parent.
 */
import { Component } from '@angular/core';
import { FormControl } from '@angular/forms';
import { textMap } from '@shared/services/translate/texts';

/** A choice of a fund that stays where it is made. */
@Component({
  selector: 'app-select',
  standalone: false,
  template: `
    <app-input-select [texts]="texts" [selectedInput]="fund" [heading]="'general.config.choose.FUND' | translate">
      @for (value of funds; track value) {
        <ion-select-option [value]="value"
          >{{ 'transactions.fic.labels.opening.ammount.FUND' | translate }} {{ $index + 1 }}</ion-select-option
        >
      }
    </app-input-select>
  `,
})
export class SelectComponent {
  /**
   * Null means that nothing is chosen yet.
   */
  protected readonly fund = new FormControl<string | null>(null);
  /**
   * The client sees a number by position and the control gets the word: 'brown' shows as 1, 'red'
   * as 4. A new order here renumbers the funds.
   */
  protected readonly funds = ['brown', 'blonde', 'black', 'red'];
  protected readonly texts = textMap({ label_select: 'transactions.steps.FUND' });
}
