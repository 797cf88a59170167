/** The picture in index.html that stands until the first screen is drawn. */
export const startPage = {
  remove(): void {
    document.getElementById('start')?.remove();
  },

  /** The first screen could not be loaded: without this, the picture would stand for good. */
  offerRetry(): void {
    const retry = document.querySelector<HTMLButtonElement>('#start button');
    if (!retry) return;
    retry.hidden = false;
    retry.onclick = () => location.reload();
  },
};
