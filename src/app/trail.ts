import { isSignIn } from './pages';

/** The pages that led to the present one, each with the place where the client left it. */
export class Trail {
  private readonly behind: { url: string; top: number }[] = [];
  private here?: string;

  /** Nothing lies behind the present page. */
  get isAtStart(): boolean {
    return this.behind.length === 0;
  }

  /**
   * Goes on to a page, or back to one that lies behind, and gives the place at which it opens. `top` is the place on the
   * page that is left; a page that is replaced can't be gone back to.
   */
  open(url: string, top: number, isReplaced = false): number {
    const left = this.here;
    this.here = url;
    if (left === undefined) return 0;
    if (left === url) return top;
    if (isSignIn(left) !== isSignIn(url)) {
      // Nothing leads from a session back into the sign-in, nor the other way.
      this.behind.length = 0;
      return 0;
    }
    const known = this.behind.findIndex((page) => page.url === url);
    if (known < 0) {
      if (!isReplaced) this.behind.push({ url: left, top });
      return 0;
    }
    const [page, ...skipped] = this.behind.splice(known);
    return skipped.length === 0 ? page.top : 0;
  }
}
