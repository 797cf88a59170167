const HOUR = 3_600_000;

/** The clock of the password-reset lock. All times are milliseconds since 1970. */
export class TimeService {
  private static instance?: TimeService;

  static getInstance(): TimeService {
    return (TimeService.instance ??= new TimeService());
  }

  /** What lies in the future was noted by a clock that ran ahead: it is over, too. */
  anHourHasPassed(now: number, then: number): boolean {
    return now < then || now - then >= HOUR;
  }

  /** From now to one hour after then. */
  timeLeft(now: number, then: number): number {
    return then + HOUR - now;
  }

  /** Minutes and seconds, MM:SS. */
  convertMsToHHMMSS(ms: number): string {
    const part = (unit: number) => String(((Math.floor(ms / unit) % 60) + 60) % 60).padStart(2, '0');
    return `${part(60_000)}:${part(1000)}`;
  }
}
