import { Injectable } from '@angular/core';
import { topOverlay } from '@shared/utils/overlays';

/** What comes by itself and has to be heard: what went wrong, and that a list is empty. */
const MESSAGES = '[role="alert"], .blank[role="status"]';
/** How long the focus has to rest before a screen reader is told something else, in ms. */
const BREATH = 100;

/**
 * A refusal, or a choice from a sheet, brings a message and moves the focus, which would cut the message short: it is read
 * out when that is over.
 */
@Injectable({ providedIn: 'root' })
export class MessagesService {
  /** The messages that have been seen, and the roles of those among them that have yet to be heard. */
  private readonly seen = new WeakSet<Element>();
  private readonly untold = new Map<Element, string>();
  private breath?: ReturnType<typeof setTimeout>;

  constructor() {
    addEventListener('focusin', () => this.tellSoon());
  }

  /** Keeps the page's new messages from speaking until they can be heard. */
  hold(page: Element): void {
    for (const message of page.querySelectorAll(MESSAGES)) {
      if (this.seen.has(message)) continue;
      this.seen.add(message);
      this.untold.set(message, message.getAttribute('role')!);
      message.removeAttribute('role');
      this.tellSoon();
    }
  }

  tellSoon(): void {
    clearTimeout(this.breath);
    if (this.untold.size) this.breath = setTimeout(() => this.tell(), BREATH);
  }

  private tell(): void {
    // What lies above the page comes first.
    if (topOverlay()) return;
    for (const [message, role] of this.untold) {
      message.setAttribute('role', role);
      // Some screen readers hear only what changes within a message.
      if (!message.contains(document.activeElement)) message.append(...message.childNodes);
    }
    this.untold.clear();
  }
}
