import { inject } from '@angular/core';
import { CacheService } from '@shared/services/cache/cache.service';
import { Catalogue, CatalogueItem, CatalogueService } from '@shared/services/catalogue/catalogue.service';
import { Answer, failed } from '@shared/services/http/http-custom.service';
import { TransactionsService } from '@shared/services/transactions/transactions.service';
import { firstValueFrom, Observable } from 'rxjs';
import type { AccountBanks, FicFund, FicRegisteredAccount } from './records';
import { TransactionsFIC } from './transactions-fic';

/** Base of the flows that pay out to a bank account: it has the lists of the step in which the client names that account. */
export abstract class TransactionsWithFICService<
  T extends { fund?: FicFund; destination?: CatalogueItem },
> extends TransactionsFIC<T> {
  private readonly cache = CacheService.getInstance();
  protected readonly catalogues = inject(CatalogueService);
  protected readonly transactions = inject(TransactionsService);

  /** A fund of which the client wants to see the charges. What was chosen for another one goes. */
  onSelectFund(fund: FicFund): void {
    if (fund.vchPortfolioCode !== this.dataTransaction.fund?.vchPortfolioCode) this.dataTransaction = {};
    this.keep({ fund } as Partial<T>);
  }

  /** The client's inscribed accounts. */
  getAccountsBank(): Promise<Answer<AccountBanks<FicRegisteredAccount>>> {
    return firstValueFrom(this.transactions.getAccountBanks());
  }

  /** The ways to be paid. */
  getOptionsDestination(): Promise<Answer<Catalogue>> {
    return this.once('DigitalMedioRetiro', () => this.catalogues.getCatalogs('DigitalMedioRetiro'));
  }

  getDocumentType(): Promise<Answer<Catalogue>> {
    return this.once('TipoDocumentoFIC', () => this.catalogues.getCatalogWithDigital('TipoDocumento'));
  }

  /** Whose a bank account can be. */
  getHolderType(): Promise<Answer<Catalogue>> {
    return this.once('DigitalOrigenCuentaAporte', () => this.catalogues.getCatalogs('DigitalOrigenCuentaAporte'));
  }

  getAccountTypes(): Promise<Answer<Catalogue>> {
    return this.once('TipoCuenta', () => this.catalogues.getCatalogs('TipoCuenta'));
  }

  getBanks(): Promise<Answer<Catalogue>> {
    return this.once('Banco', () => this.catalogues.getCatalogWithDigital('Banco'));
  }

  /** A catalogue is kept for the rest of the run once it has come. */
  protected async once(key: string, ask: () => Observable<Answer<Catalogue>>): Promise<Answer<Catalogue>> {
    const known = this.cache.getCache<Catalogue>(key);
    if (known) return known;
    const answer = await firstValueFrom(ask());
    if (!failed(answer) && answer.items?.length) this.cache.setCache(key, answer);
    return answer;
  }

  // Nobody calls what follows.

  /** Leaves the step with the bank accounts. */
  async goBackListAccount(route: string): Promise<void> {
    await this.router.navigateByUrl(route);
  }
}
