/*
 * Keeps the marks of the page menu in step with the router and draws its rows. The two components
 * meet in the active signal that an entry carries: MenuComponent writes it after a navigation, and
 * a row given that entry reads it to set aria-current, which also drives its style.
 */
import { Component, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { MenuEntry, MenuService } from '@shared/services/unopened/menu/menu.service';

/** Marks the entry of the page menu whose page is open. It draws nothing itself. */
@Component({ selector: 'app-menu', standalone: false, template: '' })
export class MenuComponent {
  private readonly menu = inject(MenuService);
  protected readonly menuItems = this.menu.getItems();
  protected readonly menuItemsExtras = this.menu.getItemsExtras();

  constructor() {
    // Without an argument, takeUntilDestroyed works only in an injection context, so the
    // subscription has to be made in the constructor.
    inject(Router)
      .events.pipe(takeUntilDestroyed())
      .subscribe((event) => {
        // Every entry is set, not just the matching one, so the mark of the page just left goes
        // out in the same pass. Navigations that are cancelled or fail change no marks.
        if (event instanceof NavigationEnd) for (const { url, active } of this.menuItems) active.set(event.url === url);
      });
  }
}

/** A row of the page menu. */
@Component({
  selector: 'app-menu-item',
  standalone: false,
  template: `
    <button type="button" [attr.aria-current]="item().active() ? 'page' : null" (click)="onClick()">
      {{ item().title }}
    </button>
  `,
  styles: `
    button {
      width: 100%;
      min-height: 64px;
      padding: var(--space-2) var(--space-4);
      border: 0;
      border-inline-end: 3px solid transparent;
      background: none;
      text-align: start;
      cursor: pointer;
    }

    [aria-current] {
      border-color: var(--accent);
      font-weight: 700;
    }
  `,
})
export class MenuItemComponent {
  private readonly router = inject(Router);
  readonly item = input.required<MenuEntry>();

  protected onClick(): void {
    const { url, action } = this.item();
    // An entry may have an address, an action or both. With both, the action runs without waiting
    // for the navigation to end.
    if (url) void this.router.navigateByUrl(url);
    action?.();
  }
}
