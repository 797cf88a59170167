import { environment } from '@env/environment';
import { fillMonth } from './fpv-links';

/** The bank's pages and documents about one collective fund. */
export interface FicFundLinks {
  /** The fund's portfolio code. */
  fundName: string;
  websiteFund: string;
  brochure: string;
  /** With "[]" in the place of the month. */
  technical: string;
  regulation: string;
}

/** Codes under which the bank keeps a fund a second time. */
const ALIASES = new Map([['TAVELMORQX20', 'KTR-TAVELMOR']]);

/** The key of a fund's description among the managed texts. */
export const descriptionKey = (code: string): string => ALIASES.get(code) ?? code;

/** The fund's own links, where the deployment has any. */
export function linksOfFund(code: string, today = new Date()): FicFundLinks | undefined {
  const row = environment.LINKS_FIC_FUNDS.find(({ fundName }) => fundName === descriptionKey(code));
  return row && { ...row, technical: fillMonth(row.technical, today) };
}
