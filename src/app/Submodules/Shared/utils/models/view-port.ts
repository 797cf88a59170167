import { DestroyRef, Directive, inject, signal } from '@angular/core';

/** Base of screens that lay themselves out for a phone or for a desktop, and follow a window that changes. */
@Directive()
export abstract class ViewPort {
  protected readonly breakpointDesktop: number = 768;
  private readonly destroyed = inject(DestroyRef);
  private readonly desktop = signal(false);

  get isDesktop(): boolean {
    return this.desktop();
  }

  onInitViewport(): void {
    this.onResize();
    const follow = () => this.onResize();
    window.addEventListener('resize', follow);
    this.destroyed.onDestroy(() => window.removeEventListener('resize', follow));
  }

  onResize(): void {
    this.desktop.set(window.innerWidth >= this.breakpointDesktop);
  }
}
