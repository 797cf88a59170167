import { constants } from '@shared/utils/config/constants';
import type { ProductGroup } from './records';

const { names } = constants.config.markets;

type Group = Pick<ProductGroup, 'producto'>;

/** The pension fund's group comes under one of two names. */
export const isPension = ({ producto }: Group): boolean => producto === names.FPV || producto === names.FPV_WITH_PLANS;

/** The client's group of that name; for the pension fund's, under either. */
export function groupOf<T extends Group>(groups: T[], name: string): T | undefined {
  return groups.find((group) => group.producto === name || (name === names.FPV && isPension(group)));
}
