/** How the download of one statement went. */
export interface PeriodRow {
  /** A month with its year, or "Año" with a year. */
  label: string;
  isDone: boolean;
}

const MONTHS = [
  'Enero',
  'Febrero',
  'Marzo',
  'Abril',
  'Mayo',
  'Junio',
  'Julio',
  'Agosto',
  'Septiembre',
  'Octubre',
  'Noviembre',
  'Diciembre',
  // A whole year stands above its months.
  'Año',
];

/** The statements of a download, the newest first, each once per outcome. What is no period comes last. */
export function periodRows(failed: string[], succeeded: string[]): PeriodRow[] {
  const rowsOf = (labels: string[], isDone: boolean) => [...new Set(labels)].map((label) => ({ label, isDone }));
  return [...rowsOf(failed, false), ...rowsOf(succeeded, true)].sort((a, b) => placeOf(b.label) - placeOf(a.label));
}

function placeOf(label: string): number {
  const [name, year] = label.split(' ');
  const month = MONTHS.indexOf(name);
  return month < 0 || !Number(year) ? 0 : Number(year) * MONTHS.length + month;
}
