/** What has to be closed before its page can be left. Who waits for the bank may leave. */
export const CLOSABLE = 'ion-modal, ion-popover, ion-action-sheet, ion-alert';
/** What can lie above a page. */
export const OVERLAYS = `${CLOSABLE}, ion-loading`;

/** A dialog, a sheet or a bubble of the interface kit, or what covers the page while the client waits. */
export interface Overlay extends HTMLElement {
  /** It is on screen, and not on its way out. */
  presented: boolean;
  backdropDismiss: boolean;
  dismiss: (data?: unknown, role?: string) => Promise<boolean>;
}

/** What lies on top of the page. */
export const topOverlay = (kinds = OVERLAYS): Overlay | undefined =>
  [...document.querySelectorAll<Overlay>(kinds)].filter(({ presented }) => presented).at(-1);
