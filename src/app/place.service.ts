import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { Trail } from './trail';

/** What a client does who wants to be somewhere else on the page. */
const MOVES = ['pointerdown', 'wheel', 'keydown'];

/** Opens each page at its top, or, on the way back, where the client left it. All pages scroll in one element. */
@Injectable({ providedIn: 'root' })
export class PlaceService {
  private readonly trail = new Trail();
  private waiting?: AbortController;

  constructor() {
    const router = inject(Router);
    let left = 0;
    router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      if (event instanceof NavigationStart) left = Math.round(this.scroller.scrollTop);
      if (!(event instanceof NavigationEnd)) return;
      // The browser's own steps replace nothing, though the router calls it so.
      const { trigger, extras } = router.currentNavigation()!;
      const isReplaced = trigger === 'imperative' && extras.replaceUrl;
      this.open(this.trail.open(event.urlAfterRedirects, left, isReplaced));
    });
  }

  /** No page lies behind the present one. */
  get isFirstPage(): boolean {
    return this.trail.isAtStart;
  }

  private get scroller(): HTMLElement {
    return document.getElementById('main')!;
  }

  /**
   * A page that still waits for the bank may be too short for its place: there the client arrives once it is long enough,
   * unless they move first.
   */
  private open(top: number): void {
    this.waiting?.abort();
    if (this.reach(top)) return;
    const waiting = (this.waiting = new AbortController());
    const growth = new MutationObserver(() => this.reach(top) && waiting.abort());
    growth.observe(this.scroller, { childList: true, characterData: true, subtree: true });
    waiting.signal.addEventListener('abort', () => growth.disconnect());
    for (const move of MOVES) addEventListener(move, () => waiting.abort(), { signal: waiting.signal, passive: true });
  }

  private reach(top: number): boolean {
    const { scrollHeight, clientHeight } = this.scroller;
    const isLongEnough = scrollHeight - clientHeight + 1 >= top;
    this.scroller.scrollTop = isLongEnough ? top : 0;
    return isLongEnough;
  }
}
