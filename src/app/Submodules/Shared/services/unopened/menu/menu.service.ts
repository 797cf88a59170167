import { inject, Injectable, signal, WritableSignal } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { AuthService } from '../../auth/auth.service';
import { TranslateCustomService } from '../../translate/translate-custom.service';

/** An entry of the page menu. Every menu shows the same records, so a mark on one is seen in all. */
export interface MenuEntry {
  title: string;
  codeTitle: string;
  /** None for an entry that only acts. */
  url: string | null;
  active: WritableSignal<boolean>;
  action?: () => unknown;
}

const entry = (codeTitle: string, url: string | null, action?: () => unknown): MenuEntry => ({
  title: '',
  codeTitle,
  url,
  active: signal(false),
  action,
});

/** The entries of the page menu. */
@Injectable({ providedIn: 'root' })
export class MenuService {
  private readonly auth = inject(AuthService);
  private readonly texts = inject(TranslateCustomService);
  private readonly menuItems = [
    entry('menu.items.titles.PORTFOLIO', constants.endpoints.consolidated_position),
    entry('menu.items.titles.DOCUMENTS', constants.endpoints.documents),
  ];
  private readonly menuItemsExtras = [entry('menu.items.titles.LOGOUT', null, () => this.logout())];

  getItems(): MenuEntry[] {
    return this.getTitles(this.menuItems);
  }

  getItemsExtras(): MenuEntry[] {
    return this.getTitles(this.menuItemsExtras);
  }

  getTitles(items: MenuEntry[]): MenuEntry[] {
    for (const item of items) item.title = this.texts.instant(item.codeTitle);
    return items;
  }

  logout(): Promise<void> {
    return this.auth.logout();
  }
}
