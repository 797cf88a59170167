import { Component, computed, input, linkedSignal, signal } from '@angular/core';

/** The main action of a page is solid, the way back framed, what only adds to a list plain. */
const LOOKS = {
  solid: 'button--solid',
  solid2: 'button--solid',
  outline: '',
  cancel: '',
  default: '',
  clear: 'button--plain',
};

/** The push button of dialogs and transaction pages. Its caption is the content between its tags. */
@Component({
  selector: 'app-button-generic',
  standalone: false,
  template: `
    <button
      type="button"
      [attr.id]="id() || null"
      [class]="classes()"
      [disabled]="isDisabled()"
      [attr.aria-busy]="isBusy() || null"
      (click)="onClick()"
    >
      <ng-content />
    </button>
  `,
  // The button itself stands in the caller's layout.
  styles: ':host { display: contents; }',
  host: { '[attr.id]': 'null' },
})
export class ButtonGenericComponent {
  readonly action = input<() => unknown>();
  /** "disabled" disables the button; any other text leaves it enabled. */
  readonly status = input<string>();
  readonly fill = input<keyof typeof LOOKS>('default');
  readonly cssClass = input<string | string[]>('');
  readonly id = input<string>();
  /** Starts disabled and follows `status` from its next change on. */
  readonly isBtnClick = input(false);

  protected readonly isBusy = signal(false);
  private readonly held = linkedSignal<string | undefined, boolean>({
    source: this.status,
    computation: (_status, previous) => previous === undefined && this.isBtnClick(),
  });
  protected readonly isDisabled = computed(() => this.held() || this.status() === 'disabled');
  protected readonly classes = computed(() => ['button', LOOKS[this.fill()], ...[this.cssClass()].flat()].join(' '));

  /** Only one tap counts: further ones wait until what the first has started is done. */
  protected async onClick(): Promise<void> {
    if (this.isBusy()) return;
    this.isBusy.set(true);
    try {
      await this.action()?.();
    } finally {
      this.isBusy.set(false);
    }
  }
}
