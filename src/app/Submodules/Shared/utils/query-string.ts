import { format } from 'date-fns';
import { constants } from './config/constants';

/** A query string from a record's fields, in their order. Dates are written as days; absent values are left out. */
export function buildQueryStringByObject(record: object): string {
  const pairs = Object.entries(record)
    .filter(([, value]) => value !== undefined && value !== null && value !== '')
    .map(([name, value]) => {
      const text = value instanceof Date ? format(value, constants.config.formats.dateFNServicesSecond) : String(value);
      return `${encodeURIComponent(name)}=${encodeURIComponent(text)}`;
    });
  return pairs.length > 0 ? `?${pairs.join('&')}` : '';
}
