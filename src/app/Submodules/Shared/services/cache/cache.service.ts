/**
 * Keeps values in one tree of nested objects and reaches them by paths such as `a.b.c`, a level
 * for each part. Writing builds the levels that are missing, while reading and removing stop
 * quietly where one is absent. Values are held by reference, so changing a returned object changes
 * the cache.
 */
type Tree = Record<string, unknown>;

const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null;

/** What is costly to fetch again, kept for one run of the app and addressed by dotted paths. */
export class CacheService {
  private static instance?: CacheService;
  private root: Tree = {};

  static getInstance(): CacheService {
    return (CacheService.instance ??= new CacheService());
  }

  setCache(path: string, value: unknown): void {
    const fields = path.split('.');
    const last = fields.pop()!;
    let record = this.root;
    for (const field of fields) {
      // A plain value in the way is lost: after `a` was set to 5, setting `a.b` replaces the 5.
      if (!isTree(record[field])) record[field] = {};
      record = record[field] as Tree;
    }
    record[last] = value;
  }

  getCache<T>(path: string): T | undefined {
    return path.split('.').reduce<unknown>((value, field) => (isTree(value) ? value[field] : undefined), this.root) as
      T | undefined;
  }

  removeKeyCache(path: string): void {
    const cut = path.lastIndexOf('.');
    const record = cut < 0 ? this.root : this.getCache(path.slice(0, cut));
    if (isTree(record)) delete record[path.slice(cut + 1)];
  }

  // Nobody calls what follows.

  clear(): void {
    this.root = {};
  }
}
