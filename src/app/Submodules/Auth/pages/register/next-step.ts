import { DestroyRef, inject } from '@angular/core';
import { Router } from '@angular/router';

/** Opens the next step in the place of this one, unless the client has left it meanwhile. */
export function nextStep(url: string): () => Promise<unknown> {
  const router = inject(Router);
  const view = inject(DestroyRef);
  return async () => view.destroyed || router.navigateByUrl(url, { replaceUrl: true });
}
