import type { StorageService } from '../storage/storage.service';
import { TimeService } from '../time/time.service';

/** Whether the client has to wait for another mail for a new password: an hour after the last one that is to be had. */
export async function isResetLocked(storage: StorageService): Promise<boolean> {
  const then = await storage.get<number>('LastTimeChangePassword');
  return !!then && !TimeService.getInstance().anHourHasPassed(Date.now(), then);
}
