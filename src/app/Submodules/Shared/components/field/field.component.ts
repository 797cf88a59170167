import { afterNextRender, Component, ElementRef, inject, input } from '@angular/core';

/** The frame of every form field: the label above it, what is wrong and what is good to know below. */
@Component({
  selector: 'app-field',
  standalone: false,
  template: `
    <div class="field" [class.field--wrong]="isWrong()">
      <!-- eslint-disable-next-line @angular-eslint/template/label-has-associated-control -- it comes with the content -->
      <label>
        @if (label()) {
          <span class="label">{{ label() }}</span>
        }
        <span class="field__box"><ng-content /></span>
      </label>
      <div class="field__error" aria-live="polite" [id]="id + '-error'">
        <ng-content select="[errors]" />
        @if (isWrong() && error()) {
          <p>{{ error() }}</p>
        }
      </div>
      @if (help()) {
        <p class="field__help" [id]="id + '-help'">{{ help() }}</p>
      }
    </div>
  `,
})
export class FieldComponent {
  private static count = 0;
  protected readonly id = `field-${FieldComponent.count++}`;
  readonly label = input<string>();
  readonly isWrong = input(false);
  /** What is wrong, for as long as it is. */
  readonly error = input<string>();
  readonly help = input<string>();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // Who comes back to the field hears again what is wrong with it.
    afterNextRender(() =>
      host.querySelector('input')?.setAttribute('aria-describedby', `${this.id}-error ${this.id}-help`),
    );
  }
}
