import { Component, input } from '@angular/core';

/** The one paragraph of a bubble that explains something. */
@Component({
  selector: 'app-message-info',
  standalone: false,
  template: `<p>{{ message() }}</p>`,
  styles: `
    p {
      margin: 0;
      padding: var(--space-4);
      font-size: var(--text-xs);
    }
  `,
})
export class MessageInfoComponent {
  readonly message = input('');
}
