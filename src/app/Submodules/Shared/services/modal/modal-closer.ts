import { ElementRef, inject } from '@angular/core';

/** Closes the dialog or sheet that shows this component. What has opened above it stays. */
export function modalCloser(): () => Promise<unknown> {
  const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  return async () => host.closest('ion-modal')?.dismiss();
}
