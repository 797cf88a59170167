import type { TransactionSlideFlags } from '@shared/services/causal/causal.service';
import { constants } from '@shared/utils/config/constants';

const { fic, fpv } = constants.endpoints.transactions;
const { transactions: icons } = constants.images;

/** A transaction that a client can start. */
export interface TransactionCard {
  /** The language key of its name. */
  title: string;
  /** The language keys of what it is for: in the sheet that explains the transactions, and in the one that offers them. */
  info: string;
  slide: string;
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
      title: 'transactions.cards.APERTURAS.TITLE',
      info: 'transactions.cards.APERTURAS.INFO',
      slide: 'transactions.cards.APERTURAS.SLIDE',
      id: 'transactionFIC_slide_Openings',
      icon: icons.apertura,
      route: fic.opening.home,
      isBlocked: ({ fic }) => fic.aperturas,
    },
    {
      title: 'transactions.cards.ADICIONES.TITLE',
      info: 'transactions.cards.ADICIONES.INFO',
      slide: 'transactions.cards.ADICIONES.SLIDE',
      id: 'transactionFIC_slide_Additions',
      icon: icons.adiciones,
      route: fic.additions.home,
      isBlocked: ({ fic }) => fic.adiciones,
    },
    {
      title: 'transactions.cards.RETIROS.TITLE',
      info: 'transactions.cards.RETIROS.INFO',
      slide: 'transactions.cards.RETIROS.SLIDE',
      id: 'transactionFIC_slide_Withdrawal',
      icon: icons.retiros,
      route: fic.withdrawals.home,
      isBlocked: ({ fic }) => fic.retiros,
    },
    {
      title: 'transactions.cards.CANCELACIONES.TITLE',
      info: 'transactions.cards.CANCELACIONES.INFO',
      slide: 'transactions.cards.CANCELACIONES.SLIDE',
      id: 'transactionFIC_slide_Cancellations',
      icon: icons.cancelaciones,
      route: fic.cancel.home,
      isBlocked: ({ fic }) => fic.cancelaciones,
    },
    {
      title: 'transactions.cards.TRASLADO.TITLE',
      info: 'transactions.cards.TRASLADO.INFO',
      slide: 'transactions.cards.TRASLADO.SLIDE',
      id: 'transactionFIC_slide_Transfers',
      icon: icons.traslado,
      route: fic.transfers.home,
      isBlocked: ({ fic }) => fic.traslados,
    },
  ],
  fvp: [
    {
      title: 'transactions.cards.APORTES.TITLE',
      info: 'transactions.cards.APORTES.INFO',
      slide: 'transactions.cards.APORTES.SLIDE',
      id: 'transactionFVP_slide_Contributions',
      icon: icons.adiciones,
      route: fpv.contributions.home,
      isBlocked: ({ fvp }) => fvp.aportes,
    },
    {
      title: 'transactions.cards.RETIROS_FVP.TITLE',
      info: 'transactions.cards.RETIROS_FVP.INFO',
      slide: 'transactions.cards.RETIROS_FVP.SLIDE',
      id: 'transactionFVP_slide_Withdrawal',
      icon: icons.retiros,
      route: fpv.withdrawals.home,
      isBlocked: ({ fvp }) => fvp.retiros,
    },
    {
      title: 'transactions.cards.RECOMPOSICIONES.TITLE',
      info: 'transactions.cards.RECOMPOSICIONES.INFO',
      slide: 'transactions.cards.RECOMPOSICIONES.SLIDE',
      id: 'transactionFVP_slide_Recompositions',
      icon: icons.traslado,
      route: fpv.recomposition.home,
      isBlocked: ({ fvp }) => fvp.recomposiciones,
    },
  ],
};
