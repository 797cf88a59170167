import { Drivers, Storage } from '@ionic/storage';

/** Longest wait for an answer of the device's store, in ms. */
const PATIENCE = 3000;

/**
 * The device's key-value store. Some systems lose it for the rest of a run, mostly while the app lies in the background:
 * then it fails, or never answers. The app goes on with what this run knows of it, and waits for it no more.
 */
export class KeyValueStore {
  private readonly opened = new Storage({
    name: '__qor',
    driverOrder: [Drivers.IndexedDB, Drivers.LocalStorage],
  }).create();
  /** What this run has read and written. */
  private readonly known = new Map<string, unknown>();
  private isLost = false;

  /** The entry's value, or null when there is none. */
  async get(key: string): Promise<unknown> {
    const found = await this.ask((store) => store.get(key));
    if (found) this.known.set(key, found.value);
    return this.known.get(key) ?? null;
  }

  async set(key: string, value: unknown): Promise<void> {
    this.known.set(key, value);
    await this.ask((store) => store.set(key, value));
  }

  async remove(key: string): Promise<void> {
    this.known.delete(key);
    await this.ask((store) => store.remove(key));
  }

  /** Removes all entries but these. Also a store that seemed lost gets the time for it. */
  async clear(kept: readonly string[]): Promise<void> {
    const others = (keys: Iterable<string>) => [...keys].filter((key) => !kept.includes(key));
    for (const key of others(this.known.keys())) this.known.delete(key);
    this.isLost = false;
    await this.ask(async (store) => {
      for (const key of others(await store.keys())) await store.remove(key);
    });
  }

  /** What the store gives; nothing once it is lost. It is told of every change all the same: a reload may find it again. */
  private async ask<T>(operation: (store: Storage) => Promise<T>): Promise<{ value: T } | undefined> {
    const answer = this.opened.then(operation).then(
      (value) => ({ value }),
      () => undefined,
    );
    if (this.isLost) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const patience = new Promise<undefined>((resolve) => (timer = setTimeout(() => resolve(undefined), PATIENCE)));
    const found = await Promise.race([answer, patience]);
    clearTimeout(timer);
    if (!found) {
      this.isLost = true;
      console.error('The device’s store is lost for this run.');
    }
    return found;
  }
}
