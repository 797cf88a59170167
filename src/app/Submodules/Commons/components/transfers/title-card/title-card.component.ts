import { Component, input, output } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import type { ChoiceRow } from '../choice-card/choice-card.component';

/** A thing of which only the title leads on. What stands below it is to be read. */
@Component({
  selector: 'app-title-card',
  standalone: false,
  template: `
    <div class="body">
      <button type="button" [id]="id()" (click)="choose.emit()">
        <strong>{{ heading() }}</strong>
        <span class="more">{{ more() }}</span>
        <img [src]="arrow" alt="" />
      </button>
      <dl class="facts">
        @for (row of rows(); track row.label) {
          @if (row.value) {
            <div>
              <dt>{{ row.label }}</dt>
              <dd [class.strong]="row.isMain">{{ row.value }}</dd>
            </div>
          }
        }
      </dl>
    </div>
  `,
  styleUrl: './title-card.component.scss',
  host: { class: 'card', '[attr.id]': 'null' },
})
export class TitleCardComponent {
  readonly id = input.required<string>();
  readonly heading = input.required<string>();
  /** What the title leads to, where that is not plain. */
  readonly more = input('');
  readonly rows = input.required<ChoiceRow[]>();
  readonly choose = output<void>();
  protected readonly arrow = constants.images.arrowRight;
}
