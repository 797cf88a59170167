import { Component, input } from '@angular/core';
import type { PositionMarket } from '@shared/utils/models/position-market-simple';

/**
 * The screen of every page behind a product group: its title, the group's figures, and the failure of its request.
 * What the page shows of the bank's answer stands between its tags; figures of its own are marked with `figures`.
 */
@Component({
  selector: 'app-position-frame',
  standalone: false,
  template: `
    <app-headerLegends [titleHeader]="heading()" [compactFrom]="page().compactFrom">
      @if (balanceLabel() && page().dataBasicMarket(); as group) {
        <app-figure [value]="group.saldoActual | money" [label]="balanceLabel()" />
        <app-figure
          [value]="group.porcentajePortafolio | figure: 'percent' : '%'"
          [label]="'Consolidated.config.labels.SHARE' | translate"
          [isSecond]="true"
        />
      }
      <ng-content select="[figures]" />
    </app-headerLegends>
    <main [class]="'page-body ' + cssClass()">
      @if (page().showMessageError()) {
        <app-message-error
          [errorMessage]="page().texts.message_error.text"
          [labelButton]="page().texts.label_button_error.text"
          [onClickButton]="page().onClickErrorButton"
        />
      }
      <ng-content />
    </main>
  `,
})
export class PositionFrameComponent {
  readonly page = input.required<PositionMarket<unknown>>();
  readonly heading = input.required<string>();
  /** What the group's balance is called in the header; a page without it shows no figures there. */
  readonly balanceLabel = input('');
  /** Classes of the page's body, such as `page-body--list`. */
  readonly cssClass = input('');
}
