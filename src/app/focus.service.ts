import { Injectable } from '@angular/core';
import { readOnAt } from '@shared/utils/read-on';

/** What can lie above a page. */
const OVERLAYS = ['modal', 'popover', 'loading'];
const selector = OVERLAYS.map((name) => `ion-${name}`).join();

/** Which way an arrow key leads. */
const STEPS: Record<string, number> = { ArrowLeft: -1, ArrowUp: -1, ArrowRight: 1, ArrowDown: 1 };
/** What comes by itself and has to be heard: what went wrong, and that a list is empty. */
const MESSAGES = '[role="alert"], .blank[role="status"]';
/** How long the focus has to rest before a screen reader is told something else, in ms. */
const BREATH = 100;

/**
 * Leads the focus, and with it a screen reader: to the heading of each page that opens, and back to what the client has
 * used when a dialog has gone. Dialogs are called by their headings, bubbles by what they say.
 */
@Injectable({ providedIn: 'root' })
export class FocusService {
  /** The heading that was announced last. */
  private heading?: Element;
  /** What the client used last, on the page and on each dialog. */
  private readonly used = new WeakMap<Element, HTMLElement>();
  /** The messages that have been seen, and the roles of those among them that have yet to be heard. */
  private readonly seen = new WeakSet<Element>();
  private readonly untold = new Map<Element, string>();
  private breath?: ReturnType<typeof setTimeout>;
  private readonly changes = new MutationObserver(() => {
    this.holdMessages();
    this.announce();
  });

  constructor() {
    for (const event of ['focusin', 'click']) addEventListener(event, ({ target }) => this.remember(target), true);
    addEventListener('focusin', () => this.tellSoon());
    addEventListener('keydown', (event) => this.step(event));
    addEventListener('ionModalDidPresent', ({ target }) => this.nameByHeading(target as Element));
    addEventListener('ionPopoverDidPresent', ({ target }) => {
      const bubble = target as Element;
      bubble.setAttribute('aria-label', bubble.textContent.trim());
    });
    for (const name of OVERLAYS) {
      // The interface kit gives the focus back first, where it knows to whom.
      addEventListener(`ion${name[0].toUpperCase()}${name.slice(1)}DidDismiss`, () => {
        setTimeout(() => this.comeBack());
        this.tellSoon();
      });
    }
  }

  /** A page has opened. Its heading may come later, with the bank's answer. */
  arrive(): void {
    this.heading = undefined;
    this.used.delete(document.body);
    this.changes.observe(this.page, { childList: true, characterData: true, subtree: true });
    if (!this.overlay) this.greet();
  }

  private get page(): HTMLElement {
    return document.getElementById('main')!;
  }

  /** What lies on top. */
  private get overlay(): Element | undefined {
    return [...document.querySelectorAll<Element & { presented?: boolean }>(selector)]
      .filter(({ presented }) => presented)
      .at(-1);
  }

  private get isNowhere(): boolean {
    return !document.activeElement || document.activeElement === document.body;
  }

  private remember(target: EventTarget | null): void {
    const control = target instanceof Element && target.closest<HTMLElement>('a, button, input, [tabindex="0"]');
    if (control) this.used.set(control.closest(selector) ?? document.body, control);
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
    if (!heading?.textContent.trim() || heading === this.heading || this.overlay) return;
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

  private comeBack(): void {
    const { overlay } = this;
    // Of two overlays that go together the kit leaves the page hidden.
    if (!overlay) this.page.parentElement!.removeAttribute('aria-hidden');
    // A page that has opened meanwhile comes first.
    if (!overlay && !this.heading) this.greet();
    if (!this.isNowhere) return;
    this.used.get(overlay ?? document.body)?.focus({ preventScroll: true });
    if (!this.isNowhere || overlay) return;
    this.heading = undefined;
    this.announce();
  }

  /**
   * A refusal, or a choice from a sheet, brings a message and moves the focus, which would cut the message short: it becomes
   * one when that is over.
   */
  private holdMessages(): void {
    for (const message of this.page.querySelectorAll(MESSAGES)) {
      if (this.seen.has(message)) continue;
      this.seen.add(message);
      this.untold.set(message, message.getAttribute('role')!);
      message.removeAttribute('role');
      this.tellSoon();
    }
  }

  private tellSoon(): void {
    clearTimeout(this.breath);
    if (this.untold.size) this.breath = setTimeout(() => this.tell(), BREATH);
  }

  private tell(): void {
    // What lies above the page comes first.
    if (this.overlay) return;
    for (const [message, role] of this.untold) {
      message.setAttribute('role', role);
      // Some screen readers hear only what changes within a message.
      if (!message.contains(document.activeElement)) message.append(...message.childNodes);
    }
    this.untold.clear();
  }

  /** Among tabs, and within a single choice, the arrow keys lead from one to the next. */
  private step(event: KeyboardEvent): void {
    const item = event.target as HTMLElement;
    const group = item.closest('[role="tablist"], [role="radiogroup"]');
    const items = [...(group?.querySelectorAll<HTMLElement>('[role="tab"], [role="radio"]') ?? [])];
    if (!(event.key in STEPS) || !items.includes(item)) return;
    event.preventDefault();
    items.at((items.indexOf(item) + STEPS[event.key]) % items.length)!.focus();
  }
}
