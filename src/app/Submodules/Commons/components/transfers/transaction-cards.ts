import type { TransactionSlideFlags } from '@shared/services/causal/causal.service';
import { constants } from '@shared/utils/config/constants';

const { fic, fpv } = constants.endpoints.transactions;
const { transactions: icons } = constants.images;

/** A transaction that a client can start. */
export interface TransactionCard {
  /** The end of its language keys: of its name, and of what it is for. */
  key: string;
  /** The element's id. */
  id: string;
  icon: string;
  route: string;
  /** Whether the bank has blocked it for the client. */
  isBlocked: (flags: TransactionSlideFlags) => boolean;
  /** Draws attention to it. */
  isNew?: boolean;
}

/** The transactions of the collective funds and of the pension fund, in the order of the screens. */
export const transactionCards: Record<'fic' | 'fvp', readonly TransactionCard[]> = {
  fic: [
    {
      key: 'APERTURAS',
      id: 'transactionFIC_slide_Openings',
      icon: icons.apertura,
      route: fic.opening.home,
      isBlocked: ({ fic }) => fic.aperturas,
    },
    {
      key: 'ADICIONES',
      id: 'transactionFIC_slide_Additions',
      icon: icons.adiciones,
      route: fic.additions.home,
      isBlocked: ({ fic }) => fic.adiciones,
    },
    {
      key: 'RETIROS',
      id: 'transactionFIC_slide_Withdrawal',
      icon: icons.retiros,
      route: fic.withdrawals.home,
      isBlocked: ({ fic }) => fic.retiros,
    },
    {
      key: 'CANCELACIONES',
      id: 'transactionFIC_slide_Cancellations',
      icon: icons.cancelaciones,
      route: fic.cancel.home,
      isBlocked: ({ fic }) => fic.cancelaciones,
    },
    {
      key: 'TRASLADO',
      id: 'transactionFIC_slide_Transfers',
      icon: icons.traslado,
      route: fic.transfers.home,
      isBlocked: ({ fic }) => fic.traslados,
    },
  ],
  fvp: [
    {
      key: 'APORTES',
      id: 'transactionFVP_slide_Contributions',
      icon: icons.adiciones,
      route: fpv.contributions.home,
      isBlocked: ({ fvp }) => fvp.aportes,
    },
    {
      key: 'RETIROS_FVP',
      id: 'transactionFVP_slide_Withdrawal',
      icon: icons.retiros,
      route: fpv.withdrawals.home,
      isBlocked: ({ fvp }) => fvp.retiros,
    },
    {
      key: 'RECOMPOSICIONES',
      id: 'transactionFVP_slide_Recompositions',
      icon: icons.traslado,
      route: fpv.recomposition.home,
      isBlocked: ({ fvp }) => fvp.recomposiciones,
    },
  ],
};
