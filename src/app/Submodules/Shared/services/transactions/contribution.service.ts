import { inject, Injectable } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { PaymentFlow } from '@shared/utils/models/transactions/payment-flow';
import type { Outcome } from '@shared/utils/models/transactions/transactions-fic';
import { judge } from '@shared/utils/models/transactions/verdict';
import { format } from 'date-fns';
import type { CatalogueItem } from '../catalogue/catalogue.service';
import { DateService } from '../date/date.service';
import { UserService } from '../user/user.service';
import { VisitService } from '../visit/visit.service';

const { home, certification, confirm, result } = constants.endpoints.transactions.fpv.contributions;
const { formats, transactions } = constants.config;
const { minAmmount } = transactions.PSE;

/** What a client chooses and declares on the way to a contribution. */
export interface ContributionData {
  /** The kind of bank account from which the money comes. */
  account: CatalogueItem;
  ammount: number;
  /** Until when a contribution counts as today's. */
  closingTime?: string | null;
  /** The money will count as exempt income. */
  check1: boolean;
  /** Tax was withheld from it. */
  check2: boolean;
  /** It has a lawful origin. */
  check3: boolean;
}

/** Where the money of contributions to come will have its origin, as the client certifies it. */
export interface OriginCertification {
  /** By the ids of the origins. */
  origins: Record<string, boolean>;
  /** What another origin is. */
  descriptionOther?: string;
}

type Data = Readonly<Partial<ContributionData>>;

export const hasAmount = ({ account, ammount = 0 }: Data): boolean => !!account && ammount >= minAmmount;
/** Without the declaration about its origin no money is taken. */
export const hasDeclaration = (data: Data): boolean => hasAmount(data) && data.check3 === true;

/** Money from another bank into the pension fund. */
@Injectable({ providedIn: 'root' })
export class ContributionService extends PaymentFlow<ContributionData> {
  readonly home = home;
  protected readonly family = 'fpv';
  protected readonly path = constants.servicePaths.apiAddV2ContributionFPV;
  protected readonly result = result;
  protected readonly isReady = hasDeclaration;
  private dataCertification?: OriginCertification;

  constructor() {
    super();
    const forget = () => this.setDataCertification(undefined);
    inject(VisitService).onEnd(forget);
    inject(UserService).changedActualAccount.subscribe(forget);
  }

  /** Keeps a certification for all contributions to come from this account of the client's. */
  setDataCertification(certification: OriginCertification | undefined): void {
    this.dataCertification = certification;
  }

  /** Starts a contribution: so much, from this kind of account. */
  async onInitStartContributionFPV(data: Pick<ContributionData, 'account' | 'ammount' | 'closingTime'>): Promise<void> {
    this.start(data);
    await this.router.navigateByUrl(certification);
  }

  /** Forgets what was declared: nobody pays past a screen that asks for it anew. */
  askDeclaration(): void {
    this.keep({ check1: undefined, check2: undefined, check3: undefined });
  }

  /** Keeps what the client declares about the money. */
  onCertify(data: Pick<ContributionData, 'check1' | 'check2' | 'check3'>): Promise<void> {
    return this.goOn(data, confirm);
  }

  protected order({ account, ammount, check1, check2, check3 }: Readonly<ContributionData>): object {
    return {
      accountContributionOrigin: account.id,
      declarationLegalResources: check3,
      depositValue: ammount,
      taxBenefit: check1,
      withholdingTax: check2,
      otherSources: false,
    };
  }

  // Nobody calls what follows.

  private readonly dates = inject(DateService);

  /** Whether the client has begun a contribution. */
  getStateContribution(): boolean {
    return this.getStateTransaction();
  }

  getDataCertification(): OriginCertification | undefined {
    return this.dataCertification;
  }

  /**
   * The older way to contribute, without the payment gateway: sends the amount, and gives how that ended. It waits for
   * other payments as they wait for it.
   */
  async onConfirmContribution(): Promise<Outcome | undefined> {
    const { ammount } = this.getDataTransaction();
    if (!this.mayOpen(hasAmount)) return undefined;
    const outcome = await this.send<{ codeStatus?: string }>(
      async () => {
        if (!(await this.pending.isFree(this.family))) return undefined;
        const order = {
          fechaDeposito: format(this.dates.today(), formats.dateComplete),
          valorDeposito: ammount,
          certificaAporte: this.dataCertification ? 'S' : 'N',
        };
        const url = `${this.base}${constants.servicePaths.apiAddContributionFPV}`;
        return this.http.post(url, order, undefined, { isOrder: true });
      },
      // Which other words mean that no money has moved, nobody has told.
      (answer) => judge(answer, answer.codeStatus === 'OK' ? 'done' : 'unknown'),
    );
    if (outcome) this.pending.note(this.family, outcome.state !== 'unknown');
    return outcome;
  }
}
