const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Before money moves, the page goes back to its top and nods: the client sees once more what is about to happen. */
export async function lastLook(): Promise<void> {
  const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches;
  const page = document.getElementById('main');
  page?.scrollTo({ top: 0, behavior: isCalm ? 'instant' : 'smooth' });
  await wait(800);
  if (!isCalm) page?.querySelector('.page-body')?.animate({ translate: ['0', '0 -8px', '0', '0 -3px', '0'] }, 400);
  await wait(400);
}
