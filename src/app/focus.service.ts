import { inject, Injectable } from '@angular/core';
import { OVERLAYS, topOverlay } from '@shared/utils/overlays';
import { readOnAt } from '@shared/utils/read-on';
import { followArrowKey } from './arrow-keys';
import { MessagesService } from './messages.service';

/** Something that lay above the page has gone. */
const GONE = ['ionModalDidDismiss', 'ionPopoverDidDismiss', 'ionLoadingDidDismiss'];

/**
 * Leads the focus, and with it a screen reader: to the heading of each page that opens, and back to what the client has
 * used when a dialog has gone. Dialogs are called by their headings, bubbles by what they say.
 */
@Injectable({ providedIn: 'root' })
export class FocusService {
  private readonly messages = inject(MessagesService);
  /** The heading that was announced last. */
  private heading?: Element;
  /** What the client used last, on the page and on each dialog. */
  private readonly used = new WeakMap<Element, HTMLElement>();
  private readonly changes = new MutationObserver(() => {
    this.messages.hold(this.page);
    this.announce();
  });

  constructor() {
    for (const event of ['focusin', 'click']) addEventListener(event, ({ target }) => this.remember(target), true);
    addEventListener('keydown', followArrowKey);
    addEventListener('ionModalDidPresent', ({ target }) => this.nameByHeading(target as Element));
    addEventListener('ionPopoverDidPresent', ({ target }) => {
      const bubble = target as Element;
      bubble.setAttribute('aria-label', bubble.textContent.trim());
    });
    for (const event of GONE) {
      // Ahead of the interface kit, which would scroll the page under the client's eyes.
      addEventListener(event, () => queueMicrotask(() => this.giveBack()), true);
      addEventListener(event, () => {
        // By now the interface kit has given the focus back too, where it knows to whom.
        setTimeout(() => this.comeBack());
        this.messages.tellSoon();
      });
    }
  }

  /** A page has opened. Its heading may come later, with the bank's answer. */
  arrive(): void {
    this.heading = undefined;
    this.used.delete(document.body);
    this.changes.observe(this.page, { childList: true, characterData: true, subtree: true });
    if (!topOverlay()) this.greet();
  }

  private get page(): HTMLElement {
    return document.getElementById('main')!;
  }

  private get isNowhere(): boolean {
    return !document.activeElement || document.activeElement === document.body;
  }

  private remember(target: EventTarget | null): void {
    const control = target instanceof Element && target.closest<HTMLElement>('a, button, input, [tabindex="0"]');
    if (control) this.used.set(control.closest(OVERLAYS) ?? document.body, control);
  }

  /**
   * Speaks of a heading once, and only while the client, or the page itself, is not busy elsewhere; once more when what the
   * client has used is gone from the page.
   */
  private announce(): void {
    if (!this.isNowhere && document.activeElement !== this.heading) return;
    if (this.used.get(document.body)?.isConnected === false) this.heading = undefined;
    const heading = this.page.querySelector('.result h2') ?? this.page.querySelector('h1');
    // A page stands a moment before its texts do.
    if (!heading?.textContent.trim() || heading === this.heading || topOverlay()) return;
    this.heading = heading;
    // From here the client goes on, also after what covers the page next.
    this.used.delete(document.body);
    readOnAt(heading as HTMLElement);
  }

  /** Screen readers call a dialog by its heading. The kit takes a name only before there is one. */
  private nameByHeading(modal: Element): void {
    const heading = modal.querySelector('h1, h2')?.textContent.trim();
    if (heading) modal.shadowRoot?.querySelector('[role="dialog"]')?.setAttribute('aria-label', heading);
  }

  /** What the client used on the page before, or in the tab bar, has done its work. */
  private greet(): void {
    if (!this.page.contains(document.activeElement)) (document.activeElement as HTMLElement | null)?.blur();
    this.announce();
  }

  /** What lay on top has gone, and the focus with it: it goes back to what the client used last below. */
  private giveBack(): void {
    if (this.isNowhere) this.used.get(topOverlay() ?? document.body)?.focus({ preventScroll: true });
  }

  private comeBack(): void {
    const overlay = topOverlay();
    // Of two overlays that go together the kit leaves the page hidden.
    if (!overlay) this.page.parentElement!.removeAttribute('aria-hidden');
    // A page that has opened meanwhile comes first.
    if (!overlay && !this.heading) this.greet();
    this.giveBack();
    if (!this.isNowhere || overlay) return;
    this.heading = undefined;
    this.announce();
  }
}
