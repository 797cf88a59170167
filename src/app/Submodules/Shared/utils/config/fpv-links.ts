import { environment } from '@env/environment';

/** The bank's pages and documents about one portfolio of the voluntary pension fund. */
export interface FpvAlternativeLinks {
  /** The portfolio's name exactly as the bank reports it. */
  name: string;
  /** Empty when the portfolio has no prospectus. */
  brochure: string;
  website: string;
  manual: string;
  /** With "[]" in the place of the month, and an optional "[year]" beside it. */
  technicalLink: string;
}

export const LINKS_FVP_ALTERNATIVES: readonly FpvAlternativeLinks[] = environment.LINKS_FVP_ALTERNATIVES;

/** The bank's pages that the app links to. */
export const qorLinks = { webSite: { CUSTOMER_SERVICE: environment.CUSTOMER_SERVICE } };

const MONTHS = [
  'ENERO',
  'FEBRERO',
  'MARZO',
  'ABRIL',
  'MAYO',
  'JUNIO',
  'JULIO',
  'AGOSTO',
  'SEPTIEMBRE',
  'OCTUBRE',
  'NOVIEMBRE',
  'DICIEMBRE',
];

/** The links of a portfolio. Its technical sheet is last month's, until the fifth day that of the month before. */
export function linksOfAlternative(name: string, today = new Date()): FpvAlternativeLinks | undefined {
  const row = LINKS_FVP_ALTERNATIVES.find((links) => links.name === name);
  return row && { ...row, technicalLink: fillMonth(row.technicalLink, today) };
}

export function fillMonth(link: string, today: Date): string {
  const month = new Date(today.getFullYear(), today.getMonth() - (today.getDate() >= 5 ? 1 : 2), 1);
  return link.replace('[]', `20${MONTHS[month.getMonth()]}`).replace('[year]', String(month.getFullYear()));
}
