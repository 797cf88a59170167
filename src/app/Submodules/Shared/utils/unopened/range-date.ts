import { constants } from '@shared/utils/config/constants';
import { format } from 'date-fns';

/** From one day to another. */
export class RangeDate {
  constructor(
    readonly startDate: Date,
    readonly endDate: Date,
  ) {}

  /** The day as the bank's queries take it. */
  static formatToString(date: Date): string {
    return format(date, constants.config.formats.dateFNServicesSecond);
  }
}
