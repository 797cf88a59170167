import { Component, input, model } from '@angular/core';

/** A question that is answered with yes or no. It stands between the tags. */
@Component({
  selector: 'app-switch',
  standalone: false,
  template: `
    <label>
      <strong><ng-content /></strong>
      <span class="state">
        <!-- The switch says it as well. -->
        <span aria-hidden="true">{{ (isOn() ? 'transactions.YES' : 'transactions.NO') | translate }}</span>
        <input
          #switch
          type="checkbox"
          role="switch"
          [id]="id()"
          [checked]="isOn()"
          (change)="isOn.set(switch.checked)"
        />
      </span>
    </label>
  `,
  styleUrl: './switch.component.scss',
  host: { '[attr.id]': 'null' },
})
export class SwitchComponent {
  readonly id = input.required<string>();
  readonly isOn = model(false);
}
