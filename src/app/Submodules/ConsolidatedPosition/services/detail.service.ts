import { Location } from '@angular/common';
import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { StorageService } from '@shared/services/storage/storage.service';
import { UserService } from '@shared/services/user/user.service';
import { randomUUID } from '@shared/services/uuid/uuid.service';

/** The mark of the session; it goes with everything else that is stored of the client. */
const SESSION_MARK = 'DETAIL_SESSION';

interface Opened {
  openedIn?: string;
  openedFor?: string | null;
}

/**
 * Hands a page the thing that it is about, such as a fund. It travels in the browser's history, which outlives the
 * session: the page gets it only in the session and for the account in which it was opened.
 */
@Injectable({ providedIn: 'root' })
export class DetailService {
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  private readonly storage = inject(StorageService);
  private readonly user = inject(UserService);

  async open(url: string, record: object): Promise<void> {
    const openedIn = (await this.storage.get<string>(SESSION_MARK)) ?? randomUUID();
    await this.storage.set(SESSION_MARK, openedIn);
    const opened: Opened = { openedIn, openedFor: await this.user.getActualVykAccount() };
    await this.router.navigateByUrl(url, { state: { ...record, ...opened } });
  }

  /** What the present page was opened with; nothing for who comes without it. */
  async opened<T extends object>(): Promise<Partial<T> | undefined> {
    const state = this.location.getState() as (Partial<T> & Opened) | null;
    const [mark, account] = await Promise.all([
      this.storage.get<string>(SESSION_MARK),
      this.user.getActualVykAccount(),
    ]);
    return state?.openedIn && state.openedIn === mark && state.openedFor === account ? state : undefined;
  }
}
