import type { DocumentInput, DocumentMetadata, DocumentTypeEntry } from '@shared/services/documents/documents.service';
import { PeriodicityTable, setPeriodicidad } from '@shared/utils/lists';

/** The periods for which each issuer has statements; none where the bank didn't tell them. */
export interface IssuerPeriods {
  /** The trust company's. */
  fvp?: PeriodicityTable;
  /** The brokerage's: a year and single months. */
  anual?: string;
  months?: PeriodicityTable;
}

const statements = (documents: DocumentTypeEntry[] | undefined): DocumentInput | undefined =>
  documents?.find(({ description }) => description === 'Extractos')?.inputs?.[0];

/** Finds the periods in what the bank tells of its documents. */
export function periodsOf({ fpv, commissionAgent }: DocumentMetadata): IssuerPeriods {
  const fvp = statements(fpv);
  const part = (name: string) => statements(commissionAgent)?.inputs?.find(({ parentValue }) => parentValue === name);
  const months = part('mensual');
  return {
    fvp: fvp && setPeriodicidad(fvp),
    anual: part('anual')?.value,
    months: months && setPeriodicidad(months),
  };
}
