/** The picture in index.html that stands until the first screen is drawn. */
export const startPage = {
  remove(): void {
    document.getElementById('start')?.remove();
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
