/**
 * Resolves while the page stays. One that is thrown away hears its requests fail first: that is no answer, and no timer runs
 * there any more.
 */
export const pageStays = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));
