import type { ProductGroup } from '@shared/services/user/user.service';
import { arc, pie, PieArcDatum } from 'd3-shape';

export type Slice = PieArcDatum<ProductGroup>;

/** Units of the drawing; it scales with its place on the page. */
export const SIZE = 500;
const OUTER = 225;

/** The slices in the order of the list, clockwise from the top. A group without a positive balance takes no angle. */
export const slicesOf = pie<ProductGroup>()
  .sort(null)
  .value(({ saldoActual }) => Math.max(0, Number(saldoActual) || 0));

/** The shape of a slice. The ring is thicker on wide screens. */
export const ring = (isWide: boolean) =>
  arc<Slice>()
    .outerRadius(OUTER)
    .innerRadius(isWide ? 165 : 175);

/** The group with the largest share, the first one among equals. */
export function getMainMarket(markets: ProductGroup[]): ProductGroup | undefined {
  return markets.reduce<ProductGroup | undefined>(
    (main, group) => (main && main.porcentajePortafolio >= group.porcentajePortafolio ? main : group),
    undefined,
  );
}
