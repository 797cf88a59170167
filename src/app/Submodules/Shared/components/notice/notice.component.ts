import { Component, input } from '@angular/core';
import { constants } from '@shared/utils/config/constants';

const { images } = constants;
const ICONS = { info: images.infoBlue, warning: images.auth.icon_triangle_alert, bad: images.infoContrastRed };

/** Something to know about this page: its paragraphs beside the icon of their kind. */
@Component({
  selector: 'app-notice',
  standalone: false,
  template: `
    <img [src]="icon() || icons[kind()]" alt="" />
    <ng-content />
  `,
  host: { '[class]': "'notice notice--' + kind()" },
})
export class NoticeComponent {
  readonly kind = input<keyof typeof ICONS>('info');
  readonly icon = input('');
  protected readonly icons = ICONS;
}
