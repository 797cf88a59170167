import { inject, Injectable, signal } from '@angular/core';
import { constants } from '@shared/utils/config/constants';
import { Observable, Subject } from 'rxjs';
import { Answer, answerOf, HttpCustomService } from '../http/http-custom.service';
import { UserService } from '../user/user.service';
import { UtilsService } from '../utils/utils.service';

/** Whether and how the bank restricts the client. */
export interface CausalBlockingStatus {
  components: unknown;
  operations: unknown;
  enabled: boolean;
  portal: string;
  causal: string;
}

/** The transactions that are blocked. */
export interface TransactionSlideFlags {
  fic: Record<'aperturas' | 'adiciones' | 'retiros' | 'cancelaciones' | 'traslados', boolean>;
  fvp: Record<'aportes' | 'retiros' | 'recomposiciones', boolean>;
}

/** The tabs that are open. */
export type TabFlags = Record<'account' | 'consolidated' | 'extracts' | 'movements' | 'transactions', boolean>;

/** The status of a client whom nothing restricts. */
export const NO_RESTRICTION: Readonly<CausalBlockingStatus> = {
  components: null,
  operations: null,
  enabled: true,
  portal: 'mobile',
  causal: 'CL000',
};

const allSlides = (blocked: boolean): TransactionSlideFlags => ({
  fic: { aperturas: blocked, adiciones: blocked, retiros: blocked, cancelaciones: blocked, traslados: blocked },
  fvp: { aportes: blocked, retiros: blocked, recomposiciones: blocked },
});

/** The client's restriction, on which the tab bar and the transactions depend. */
@Injectable({ providedIn: 'root' })
export class CausalService {
  private readonly statusBlocking = signal<CausalBlockingStatus | undefined>(undefined);

  slidesTrasactions = allSlides(false);

  setStatusBlocking(status: CausalBlockingStatus): void {
    this.statusBlocking.set(status);
  }

  getStatusBlocking(): CausalBlockingStatus | undefined {
    return this.statusBlocking();
  }

  /** Opens or blocks the transactions by a causal code; other codes leave them as they are. */
  slidesTransactionsState(causal: string | undefined): TransactionSlideFlags | undefined {
    if (causal !== 'CL000' && causal !== 'CL002') return undefined;
    this.slidesTrasactions = allSlides(causal === 'CL002');
    return this.slidesTrasactions;
  }

  // Nobody calls what follows.

  private readonly http = inject(HttpCustomService);
  private readonly user = inject(UserService);
  private readonly utils = inject(UtilsService);

  private tabsBlocking?: TabFlags;
  // One for each page that can ask for the restriction: false while it asks, true when it has done so.
  readonly statusTabs$ = new Subject<boolean>();
  readonly statusTabAccount$ = new Subject<boolean>();
  readonly statusMovementsFic$ = new Subject<boolean>();
  readonly statusMovementsFvp$ = new Subject<boolean>();
  readonly statusAperturasFic$ = new Subject<boolean>();
  readonly statusAditionsFic$ = new Subject<boolean>();
  readonly statusRetirosFic$ = new Subject<boolean>();
  readonly statusCancelacionessFic$ = new Subject<boolean>();
  readonly statusTransladosFic$ = new Subject<boolean>();
  readonly statusAportesFvp$ = new Subject<boolean>();
  readonly statusRetirosFvp$ = new Subject<boolean>();
  readonly statusRecomposicionesFvp$ = new Subject<boolean>();

  getCausalBlocking(page: string, accountVyk: string): Observable<Answer<{ data?: CausalBlockingStatus }>> {
    const url = `${this.utils.getBaseUrl('portal')}${constants.servicePaths.apiCausalRestriction}`;
    return this.http.post(url, { page, accountVyk }, null);
  }

  /**
   * Asks for the client's restriction on behalf of a page. An answer without one, or for an account that the client has
   * left meanwhile, changes nothing.
   */
  async getCausal(status: Subject<boolean>, page: string, accountVyk: string): Promise<void> {
    status.next(false);
    const answer = await answerOf(this.getCausalBlocking(page, accountVyk));
    const isActual = accountVyk === (await this.user.getActualVykAccount());
    if (answer?.data && isActual) this.setStatusBlocking(answer.data);
    status.next(true);
  }

  setTabsBlocking(tabs: TabFlags): void {
    this.tabsBlocking = tabs;
  }

  getTabsBlocking(): TabFlags | undefined {
    return this.tabsBlocking;
  }
}
