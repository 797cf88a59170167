import { Injectable } from '@angular/core';

/** What the analysis of the app's use would be told of a flow. */
export interface AnalyticsEvent {
  identificationNumber: string;
  name: string;
  /** "init" at the start of a flow, later its result. */
  action: string;
}

/** The analysis of the app's use. It sends nothing. */
@Injectable({ providedIn: 'root' })
export class AnalyticsService {
  readonly analyticsEnabled = true;

  logEvent(_event: AnalyticsEvent, _name: string): void {
    return;
  }
}
