import { Component, Directive, input, output } from '@angular/core';
import type { TransactionsFIC } from '@shared/utils/models/transactions/transactions-fic';
import { constants } from '@shared/utils/config/constants';

/** What the two headers of a step share: the way back, and "Cancelar". */
@Directive()
abstract class FlowHeader {
  /** The step that the way back leads to; without it there is none. */
  readonly backLabel = input('');
  /** The flow that "Cancelar" leaves; without it there is no "Cancelar". */
  readonly flow = input<Pick<TransactionsFIC<object>, 'cancelTransaction'>>();
  readonly idBack = input('');
  readonly idCancel = input('');
  readonly goBack = output<void>();

  protected onCancel(): void {
    this.flow()?.cancelTransaction();
  }
}

/** The header of a step. What stands between its tags goes below the title. */
@Component({
  selector: 'app-header-transfer',
  standalone: false,
  template: `
    <app-page-header [back]="backLabel()" [idBack]="idBack()" [heading]="title()" (goBack)="goBack.emit()">
      <ng-container ngProjectAs="[bar]">
        @if (flow()) {
          <button type="button" [id]="idCancel()" (click)="onCancel()">
            {{ 'general.config.labels.CANCEL' | translate }}
          </button>
        }
      </ng-container>
      <ng-content />
    </app-page-header>
  `,
})
export class HeaderTransferComponent extends FlowHeader {
  readonly title = input.required<string>();
}

/** Takes the header's place once that has scrolled away. */
@Component({
  selector: 'app-header-simple-transfer',
  standalone: false,
  template: `
    <button type="button" [id]="idBack()" (click)="goBack.emit()">
      <img [src]="arrow" alt="" /> {{ backLabel() }}
    </button>
    @if (flow()) {
      <button type="button" [id]="idCancel()" (click)="onCancel()">
        {{ 'general.config.labels.CANCEL' | translate }}
      </button>
    }
  `,
  host: { class: 'compact-bar' },
})
export class HeaderSimpleTransferComponent extends FlowHeader {
  protected readonly arrow = constants.images.arrowLeftBlue;
}
