import { Component, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';

/** How many dots a flow has, and which of them a step's address marks. */
const FLOWS: Record<string, { dots: number; steps: Record<string, number> }> = {
  fpv: { dots: 5, steps: { ammount: 0, certification: 1, confirm: 3 } },
  fic: { dots: 3, steps: { fic: 0, 'fic-retiros': 1, 'fic-retiros-confirm': 2 } },
};

/** Dots for the steps of a flow. Those that the client has passed stay marked. */
@Component({
  selector: 'app-pagination',
  standalone: false,
  template: `
    <ol class="steps">
      @for (isMarked of dots(); track $index) {
        <li [class.done]="isMarked">
          <i></i><span class="name">{{ $index + 1 }}</span>
        </li>
      }
    </ol>
  `,
})
export class PaginationComponent {
  readonly validate = input<string>('');
  /** The third part of each address on the way. */
  private readonly passed = signal<readonly string[]>([]);
  protected readonly dots = computed(() => {
    const { dots, steps } = FLOWS[this.validate()] ?? { dots: 0, steps: {} };
    const marked = this.passed().map((step) => steps[step]);
    return Array.from({ length: dots }, (_, index) => marked.includes(index));
  });

  constructor() {
    const router = inject(Router);
    const pass = () => this.passed.update((steps) => [...steps, router.url.split(/[/?#]/)[3] ?? '']);
    pass();
    router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (event instanceof NavigationEnd) pass();
    });
  }
}
