import { Location } from '@angular/common';
import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { StorageService } from '@shared/services/storage/storage.service';
import { UserService } from '@shared/services/user/user.service';
import { randomUUID } from '@shared/services/uuid/uuid.service';

interface Detail<T> {
  record: T;
  account: string | null;
}

/**
 * Hands a page the thing that it is about, such as a fund. The browser's history outlives the session, so it holds only a
 * key; the record stands in the store, which a log-out empties. The page gets it for the account in which it was opened.
 */
@Injectable({ providedIn: 'root' })
export class DetailService {
  private readonly location = inject(Location);
  private readonly router = inject(Router);
  private readonly storage = inject(StorageService);
  private readonly user = inject(UserService);

  async open(url: string, record: object): Promise<void> {
    const detail = `DETAIL_${randomUUID()}`;
    const account = await this.user.getActualVykAccount();
    await this.storage.set(detail, { record, account } satisfies Detail<object>);
    await this.router.navigateByUrl(url, { state: { detail } });
  }

  /** What the present page was opened with; nothing for who comes without it. */
  async opened<T extends object>(): Promise<T | undefined> {
    const { detail } = (this.location.getState() ?? {}) as { detail?: string };
    if (!detail) return undefined;
    const [found, account] = await Promise.all([this.storage.get<Detail<T>>(detail), this.user.getActualVykAccount()]);
    return found?.account === account ? found?.record : undefined;
  }
}
