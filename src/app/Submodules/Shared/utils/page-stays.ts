/**
 * Resolves while the page stays. One that is thrown away hears its requests fail first: that is no answer, and no timer runs
 * there any more.
 */
export const pageStays = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));

/** Resolves once the page is on screen: what it says in a phone that was put away, or in a hidden tab, nobody has read. */
export async function pageIsSeen(): Promise<void> {
  await pageStays();
  while (document.hidden) {
    await new Promise((resolve) => document.addEventListener('visibilitychange', resolve, { once: true }));
  }
}
