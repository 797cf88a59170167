/** What a client does who wants to be somewhere else on the page. */
const MOVES = ['pointerdown', 'wheel', 'keydown'];

/** The client's place on the present page. All pages scroll in one element. */
export class Place {
  private waiting?: AbortController;

  get top(): number {
    return Math.round(this.scroller.scrollTop);
  }

  /**
   * Opens a page at a place. One that still waits for the bank may be too short for it: there the client arrives once it
   * is long enough, unless they move first.
   */
  open(top: number): void {
    this.waiting?.abort();
    if (this.reach(top)) return;
    const waiting = (this.waiting = new AbortController());
    const growth = new MutationObserver(() => this.reach(top) && waiting.abort());
    growth.observe(this.scroller, { childList: true, characterData: true, subtree: true });
    waiting.signal.addEventListener('abort', () => growth.disconnect());
    for (const move of MOVES) addEventListener(move, () => waiting.abort(), { signal: waiting.signal, passive: true });
  }

  private get scroller(): HTMLElement {
    return document.getElementById('main')!;
  }

  private reach(top: number): boolean {
    const { scrollHeight, clientHeight } = this.scroller;
    const isLongEnough = scrollHeight - clientHeight + 1 >= top;
    this.scroller.scrollTop = isLongEnough ? top : 0;
    return isLongEnough;
  }
}
