import { Injectable } from '@angular/core';
import { format, subDays, subMonths } from 'date-fns';

/** How far Bogotá's clocks are behind universal time, all year round, in ms. */
const BEHIND = 5 * 60 * 60 * 1000;

/** Arithmetic with local days. */
@Injectable({ providedIn: 'root' })
export class DateService {
  /** The bank's day, wherever the client is: the local date that is written as Bogotá writes it now. */
  today(): Date {
    const there = new Date(Date.now() - BEHIND);
    return new Date(there.getUTCFullYear(), there.getUTCMonth(), there.getUTCDate());
  }

  formatToString(date: Date, pattern: string): string {
    return format(date, pattern);
  }

  subtractDays(date: Date, days: number): Date {
    return subDays(date, days);
  }

  /** In a shorter month the last day takes the place of a missing one. */
  subtractMonths(date: Date, months: number): Date {
    return subMonths(date, months);
  }

  // Nobody calls what follows.

  /** The months first, then the days. */
  subtractMonthsDays(date: Date, days: number, months: number): Date {
    return this.subtractDays(this.subtractMonths(date, months), days);
  }

  /** Sorts the given dates, the earliest first. */
  sortDates(dates: Date[]): Date[] {
    return dates.sort((a, b) => a.getTime() - b.getTime());
  }
}
