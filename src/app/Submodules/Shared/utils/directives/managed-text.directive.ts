import { Directive, inject, input } from '@angular/core';
import { DevicePlatform } from '@shared/services/platform/platform';

/**
 * Shows a text that the bank manages. Its links open beside the app: in the app's place, they would take the client's flow
 * away.
 */
@Directive({
  selector: '[appManagedText]',
  standalone: false,
  host: { '[innerHTML]': 'appManagedText()', '(click)': 'onClick($event)' },
})
export class ManagedTextDirective {
  private readonly device = inject(DevicePlatform);
  readonly appManagedText = input.required<string | undefined>();

  protected onClick(event: Event): void {
    const link = (event.target as Element).closest('a');
    if (!link?.protocol.startsWith('http')) return;
    event.preventDefault();
    void this.device.openPage(link.href);
  }
}
