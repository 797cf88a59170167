import { inject, Injectable } from '@angular/core';
import { LONGEST_WORK } from '../idle/idle.service';
import { StorageService } from '../storage/storage.service';

/** A payment that the client is making at the gateway, or whose outcome nobody has told them yet. */
export interface StartedPayment {
  requestId: string | number;
  referenceCode: string;
  /** When its page was opened, in ms. */
  time: number;
  /** The page that tells its outcome. */
  result: string;
}

const STARTED_PAYMENT = 'startedPayment';

const report = (error: unknown) => console.error('The store refused an operation.', error);

/**
 * Remembers the payment that is under way. Phones throw the page of a hidden app away and load it afresh: the payment goes
 * on all the same, and its outcome has to be told.
 */
@Injectable({ providedIn: 'root' })
export class StartedPaymentService {
  private readonly storage = inject(StorageService);
  /** This run of the app looks after the payment, or has told its outcome. */
  private isCared = false;

  /** A store that refuses keeps nobody from paying. */
  async keep(payment: StartedPayment): Promise<void> {
    this.isCared = true;
    await this.storage.set(STARTED_PAYMENT, payment).catch(report);
  }

  /** The outcome is told, or there is none. */
  forget(): void {
    this.isCared = true;
    // A page that is thrown away hears its requests fail first. That is no outcome, and there no timer runs any more.
    setTimeout(() => void this.storage.remove(STARTED_PAYMENT).catch(report));
  }

  /** The payment that an earlier run of the app has left. */
  async getLeft(): Promise<StartedPayment | null> {
    return this.isCared ? null : this.storage.get(STARTED_PAYMENT);
  }

  /** Whether the client is paying, perhaps since before a reload. That counts as a sign of life, half an hour at most. */
  async isUnderWay(): Promise<boolean> {
    const payment = await this.storage.get<StartedPayment>(STARTED_PAYMENT);
    return !!payment && Math.abs(Date.now() - payment.time) < LONGEST_WORK;
  }
}
