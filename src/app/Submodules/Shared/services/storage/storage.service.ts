import { inject, Injectable } from '@angular/core';
import { Drivers, Storage } from '@ionic/storage';
import { constants } from '@shared/utils/config/constants';
import { SecureStore } from '../platform/platform';

/** Name of the secure store's part that holds the session's credentials. */
const SESSION_STORE = 'qor_session';

/** Entries that hold tokens: they never enter the key-value store. */
const CREDENTIALS: readonly string[] = [constants.config.NAME_ACCESS_TOKEN, constants.config.ACCESS_RESULT];

/** What outlives a page or a restart. Operations wait until the store is open and take effect in their order. */
@Injectable({ providedIn: 'root' })
export class StorageService {
  private readonly secure = inject(SecureStore);
  private readonly store = new Storage({ name: '__qor', driverOrder: [Drivers.IndexedDB, Drivers.LocalStorage] });
  private last: Promise<unknown> = this.store.create();

  set(key: string, value: unknown): Promise<void> {
    return this.inOrder(async () => {
      if (CREDENTIALS.includes(key)) await this.secure.write(SESSION_STORE, key, JSON.stringify(value ?? null));
      else await this.store.set(key, value);
    });
  }

  /** The entry's value, or null when there is none. */
  get<T>(key: string): Promise<T | null> {
    return this.inOrder(async () => {
      if (!CREDENTIALS.includes(key)) return ((await this.store.get(key)) as T | undefined) ?? null;
      const text = await this.secure.read(SESSION_STORE, key);
      return text === null ? null : (JSON.parse(text) as T | null);
    });
  }

  remove(key: string): Promise<void> {
    return this.inOrder(async () => {
      if (CREDENTIALS.includes(key)) await this.secure.remove(SESSION_STORE, key);
      else await this.store.remove(key);
    });
  }

  /** Deletes every entry and the session's credentials; whatever else the secure store holds stays. */
  clear(): Promise<void> {
    return this.inOrder(async () => {
      await this.store.clear();
      for (const key of CREDENTIALS) await this.secure.remove(SESSION_STORE, key);
    });
  }

  private inOrder<T>(operation: () => Promise<T>): Promise<T> {
    const result = this.last.then(operation);
    this.last = result.catch(() => undefined);
    return result;
  }
}
