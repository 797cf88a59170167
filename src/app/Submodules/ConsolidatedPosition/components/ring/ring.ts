import { arc, pie, PieArcDatum } from 'd3-shape';

/** One slice of a ring, and the row of the page that has the same colour. */
export interface RingSlice {
  name: string;
  amount: number;
  /** In percent. */
  share: number;
  color: string | undefined;
}

/** A value for narrow and one for wide screens. */
type PerWidth = readonly [narrow: number, wide: number];

/** In what the rings of the app differ: units of the square drawing, and milliseconds. */
export interface RingMeasures {
  size: number;
  outer: number;
  inner: PerWidth;
  sizedBy: 'amount' | 'share';
  /** The opening: the first slice's wait, the further wait of each next one, and the sweep of each. */
  delay: number;
  step: number;
  sweep: number;
  /** The largest slice stands out after this time for each slice; without it, only a tapped one does. */
  highlight?: number;
  /** The outline, half of it on either side, of the slice that stands out and of the others. */
  chosen: PerWidth;
  others: number;
}

/** The colours of funds and pension portfolios, by their place in the list. */
const COLORS = [
  '#6919B9',
  '#D22D4B',
  '#F0642D',
  '#C6922D',
  '#00965E',
  '#D7CBEB',
  '#FFD2D2',
  '#FFE1BE',
  '#F8E08E',
  '#7AE1BF',
  '#915ADC',
  '#F55F73',
  '#FF8C46',
  '#FFC85F',
  '#00C389',
  '#3C0582',
  '#8C0019',
];
/** The colours begin anew within this many places, and after them. */
const PLACES = 24;

const WIDE = 768;
/** The space between two slices, in units. */
const GAP = 3;
/** More slices than these share their time: nobody waits longer for a ring of many. */
const PATIENCE = 3;

export function placeColor(index: number): string {
  return COLORS[(index % PLACES) % COLORS.length];
}

/** The slices with their angles, in the order of the list, clockwise from the top. What isn't positive takes no angle. */
export function anglesOf(slices: RingSlice[], sizedBy: RingMeasures['sizedBy']): PieArcDatum<RingSlice>[] {
  return pie<RingSlice>()
    .sort(null)
    .value((slice) => Math.max(0, Number(slice[sizedBy]) || 0))(slices);
}

/** The index of the slice with the largest share: the first among equals, none without slices. A share may be a text. */
export function mainIndex(slices: Pick<RingSlice, 'share'>[]): number {
  const shares = slices.map(({ share }) => Number(share) || 0);
  return shares.indexOf(Math.max(...shares));
}

/** When a slice of a ring begins to open, in milliseconds. */
export function startOf(index: number, count: number, { delay, step }: RingMeasures): number {
  return delay + index * step * Math.min(1, (PATIENCE - 1) / (count - 1));
}

/** When the largest slice stands out, in milliseconds; never in a ring where only a tap does that. */
export function highlightOf(count: number, { highlight }: RingMeasures): number | undefined {
  return highlight && highlight * Math.min(count, PATIENCE);
}

/** The shape of a slice with an outline of that width. */
export function shapeOf(angles: PieArcDatum<RingSlice>, { outer, inner }: RingMeasures, outline: number): string {
  const shape = arc<PieArcDatum<RingSlice>>()
    .outerRadius(outer + outline / 2)
    .innerRadius(perWidth(inner) - outline / 2)
    .padRadius(outer)
    // A tiny slice keeps most of its little room.
    .padAngle(({ startAngle, endAngle }) => Math.min(GAP / outer, (endAngle - startAngle) / 3));
  return shape(angles) ?? '';
}

/** The value for the present width of the screen. */
export function perWidth([narrow, wide]: PerWidth): number {
  return window.innerWidth >= WIDE ? wide : narrow;
}
