/*
 * Checks the order of periodRows, the merging of repeated labels and the place of a label that is
 * no period.
 */
import { periodRows } from './period-rows';

it('lists the statements of every year, the newest first, each once per outcome', () => {
  const rows = periodRows(
    ['Marzo 2023', 'Diciembre 2022', 'sin periodo', 'Abril 2019', 'Marzo 2023'],
    ['Enero 2026', 'Año 2023', 'Marzo 2023'],
  );
  // Año 2023 ranks 2023 * 13 + 12 = 26311, above Marzo 2023 with 26301. The two Marzo rows tie,
  // and the stable sort keeps the failed one first.
  expect(rows.map(({ label, isDone }) => `${label} ${isDone}`)).toEqual([
    'Enero 2026 true',
    'Año 2023 true',
    'Marzo 2023 false',
    'Marzo 2023 true',
    'Diciembre 2022 false',
    'Abril 2019 false',
    'sin periodo false',
  ]);
});
