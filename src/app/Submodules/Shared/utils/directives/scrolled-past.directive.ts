import {
  afterNextRender,
  DestroyRef,
  Directive,
  effect,
  inject,
  input,
  signal,
  TemplateRef,
  ViewContainerRef,
} from '@angular/core';

/**
 * Draws its element while the page is scrolled down by more than so many pixels: the compact headers.
 * `*appScrolledPast="228; until: 225"` takes it away again below 225.
 */
@Directive({ selector: '[appScrolledPast]', standalone: false })
export class ScrolledPastDirective {
  private readonly place = inject(ViewContainerRef);
  private readonly template = inject<TemplateRef<unknown>>(TemplateRef);
  private readonly isPast = signal(false);

  readonly appScrolledPast = input.required<number>();
  readonly appScrolledPastUntil = input<number>();

  constructor() {
    const scroller = document.getElementById('main');
    const follow = () => {
      const top = scroller?.scrollTop ?? 0;
      this.isPast.update(
        (was) => top > this.appScrolledPast() || (was && top >= (this.appScrolledPastUntil() ?? Infinity)),
      );
    };
    // A page that is being built may scroll before it has its limits.
    afterNextRender(() => scroller?.addEventListener('scroll', follow, { passive: true }));
    inject(DestroyRef).onDestroy(() => scroller?.removeEventListener('scroll', follow));
    effect(() => {
      if (this.isPast()) this.place.createEmbeddedView(this.template);
      else this.place.clear();
    });
  }
}
