const picture = document.getElementById('start');

/** The picture in index.html that stands until the first screen is drawn. */
export const startPage = {
  remove(): void {
    picture?.remove();
  },

  /** Covers the screen again when a run ends. The next one begins with the same picture. */
  cover(): void {
    if (!picture) return;
    document.body.append(picture);
    document.getElementById('start-help')!.hidden = true;
  },

  /** Offers another try where the first screen could not be loaded. Gives false when the picture has gone already. */
  offerRetry(): boolean {
    const help = document.getElementById('start-help');
    if (!help) return false;
    // Without this, the picture would stand for good.
    help.hidden = false;
    return true;
  },
};
