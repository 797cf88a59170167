import { Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { linksOfFund } from '@shared/utils/config/fic-links';
import { PaymentFlow } from '@shared/utils/models/transactions/payment-flow';
import type { FicOpeningFund } from '@shared/utils/models/transactions/records';
import { buildQueryStringByObject } from '@shared/utils/query-string';
import { firstValueFrom } from 'rxjs';
import type { CatalogueItem } from '../catalogue/catalogue.service';
import { answerOf, failed } from '../http/http-custom.service';

const { endpoints, servicePaths } = constants;
const { home, ammount, confirm, result } = endpoints.transactions.fic.opening;

/** What a client chooses on the way into a new fund. */
export interface OpeningData {
  fund: FicOpeningFund;
  amount: number;
  /** The kind of bank account from which the money comes. */
  account: CatalogueItem;
}

type Data = Readonly<Partial<OpeningData>>;

/** Whether the client has accepted a fund's regulation. */
export const hasFund = ({ fund }: Data): boolean => !!fund;

/** Whether the amount is large enough for the fund, and nothing else is missing. */
export function hasOpening({ fund, amount = 0, account }: Data): boolean {
  return !!fund && !!account && amount > 0 && amount >= (fund.minimumAmount ?? 0);
}

/** Money from another bank into a fund that the client doesn't have yet. */
@Injectable({ providedIn: 'root' })
export class OpeningService extends PaymentFlow<OpeningData> {
  readonly home = home;
  protected readonly family = 'fic';
  protected readonly path = servicePaths.apiTransactionOpeningFIC;
  protected readonly result = result;
  protected readonly isReady = hasOpening;

  /** The address of the fund's regulation: the deployment's, or else the bank's. Empty when neither has one. */
  async getConditionsUrl({ vchPortfolioCode, fatherFund }: FicOpeningFund): Promise<string> {
    const own = linksOfFund(vchPortfolioCode)?.regulation;
    if (own) return own;
    const query = buildQueryStringByObject({ documentType: 'Reglamento', fatherFund });
    const url = `${this.base}${servicePaths.apiGetConditionFunds}${query}`;
    return (await answerOf(this.http.get<{ urlDocument?: string }>(url)))?.urlDocument ?? '';
  }

  /** Tells the bank that the client accepts the fund's regulation, and starts the opening. */
  async acceptRegulationFund(fund: FicOpeningFund): Promise<void> {
    const acceptance = { decision: 'ACEPTADO', requirement: 'Reglamento del Fondo', version: '1.0' };
    const request = this.http.post(`${this.base}${servicePaths.apiAcceptRequirement}`, acceptance, null);
    const answer = await this.atTap(() => this.loading.during(() => firstValueFrom(request)));
    if (!answer) return;
    if (failed(answer)) {
      await this.errors.openErrorServicesModal();
      return;
    }
    this.start({ fund });
    await this.router.navigateByUrl(ammount);
  }

  /** Keeps how much the client wants to pay, and shows what is about to happen. */
  onSelectAmount(amount: number, account: CatalogueItem): Promise<void> {
    return this.goOn({ amount, account }, confirm);
  }

  protected order({ fund, amount, account }: Readonly<OpeningData>, accountVyk: string | null): object {
    return {
      accountContributionOrigin: account.id,
      // A new fund has no charge yet.
      charge: 0,
      fatherFund: fund.fatherFund,
      fundAccount: fund.fundAccount,
      fundName: fund.fundName,
      intCustomerAccount: accountVyk,
      portfolioCode: fund.vchPortfolioCode,
      value: amount,
    };
  }
}
