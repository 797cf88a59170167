import { Component, computed, input } from '@angular/core';

/** How far a flow has come: a dot for each step, the current one with its number. */
@Component({
  selector: 'app-qor-steps',
  standalone: false,
  template: `
    <ol>
      @for (step of total(); track step) {
        <li [attr.aria-current]="step === current() ? 'step' : null">{{ step }}</li>
      }
    </ol>
    <h2>{{ title() }}</h2>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
      justify-content: center;
      justify-items: center;
      text-align: center;
    }

    ol {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3);
      align-items: center;
      justify-content: center;
      list-style: none;
    }

    li {
      width: 0.75rem;
      height: 0.75rem;
      border-radius: 50%;
      background: var(--line);
      font-size: 0;
    }

    [aria-current] {
      display: grid;
      place-items: center;
      width: 1.5rem;
      height: 1.5rem;
      background: var(--ink);
      color: var(--paper);
      font-size: var(--text-xs);
    }

    h2 {
      font-size: var(--text-sm);
    }
  `,
})
export class QorStepsComponent {
  readonly steps = input.required<number>();
  /** Counted from 1. */
  readonly current = input.required<number>();
  readonly title = input('');
  protected readonly total = computed(() => Array.from({ length: this.steps() }, (_, index) => index + 1));
}
