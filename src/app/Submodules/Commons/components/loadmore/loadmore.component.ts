import { afterNextRender, Component, ElementRef, inject, Injector, input } from '@angular/core';
import { readOnAt } from '@shared/utils/read-on';

/** Shows the next rows of the list above it, while there are any. Whoever asks for them goes on at the first of them. */
@Component({
  selector: 'app-loadmore',
  standalone: false,
  template: `
    @if (dataListNext()?.length) {
      <app-button-generic fill="clear" [action]="showNext">
        {{ 'general.config.LABEL_LOADMORE' | translate }}
      </app-button-generic>
    }
  `,
  styles: `
    :host {
      display: grid;
    }
  `,
})
export class LoadmoreComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  readonly dataListNext = input<readonly unknown[] | null>();
  readonly loadMoreData = input.required<() => void>();

  protected readonly showNext = (): void => {
    const list = this.host.previousElementSibling;
    const last = (list?.querySelector('tbody') ?? list)?.lastElementChild;
    this.loadMoreData()();
    const readOn = () => {
      const next = last?.nextElementSibling as HTMLElement | null | undefined;
      if (next) readOnAt(next.querySelector<HTMLElement>('h2, p') ?? next);
    };
    afterNextRender({ read: readOn }, { injector: this.injector });
  };
}
