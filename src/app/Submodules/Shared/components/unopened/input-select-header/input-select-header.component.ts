import { Component } from '@angular/core';
import { InputSelectComponent } from '../../input-select/input-select.component';

/** The choice in a page's header, which says itself what it is about. */
@Component({
  selector: 'app-input-select-header',
  standalone: false,
  templateUrl: '../../input-select/select-field.html',
  host: { '[attr.id]': 'null' },
})
export class InputSelectHeaderComponent extends InputSelectComponent {
  protected override readonly isBare = true;
}
