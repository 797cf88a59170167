import { Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import type { FicCharge, FicFund } from '@shared/utils/models/transactions/records';
import { PaymentFlow } from '@shared/utils/models/transactions/payment-flow';
import type { CatalogueItem } from '../catalogue/catalogue.service';

const { home, confirm, result } = constants.endpoints.transactions.fic.additions;

/** What a client chooses on the way to an addition. */
export interface AdditionData {
  fund: FicFund;
  charge: FicCharge;
  amount: number;
  /** The kind of bank account from which the money comes. */
  account: CatalogueItem;
}

/** Whether the charge is one of the fund's and open for additions, and the amount is large enough. */
export function hasAddition({ fund, charge, amount = 0, account }: Readonly<Partial<AdditionData>>): boolean {
  const known = fund?.chargeFICS.find(({ chargeNumber }) => chargeNumber === charge?.chargeNumber);
  return !!account && !!known && !known.bitCancelProcess && amount > 0 && amount >= (fund?.minimumAmount ?? 0);
}

/** Money from another bank into a charge of a fund. */
@Injectable({ providedIn: 'root' })
export class AdditionService extends PaymentFlow<AdditionData> {
  readonly home = home;
  protected readonly family = 'fic';
  protected readonly path = constants.servicePaths.apiAddAdditionsFIC;
  protected readonly result = result;
  protected readonly isReady = hasAddition;

  /** Starts an addition: so much into this charge. */
  async startAddition(addition: AdditionData): Promise<void> {
    this.start(addition);
    await this.router.navigateByUrl(confirm);
  }

  protected order({ fund, charge, amount, account }: Readonly<AdditionData>, accountVyk: string | null): object {
    return {
      accountContributionOrigin: account.id,
      charge: charge.chargeNumber,
      fatherFund: fund.fundFather,
      fundAccount: fund.fundAccount,
      value: amount,
      intCustomerAccount: accountVyk,
      portfolioCode: fund.vchPortfolioCode,
    };
  }
}
